#include "game/store/VIPPointsShowPanel.h"

#include "engine/action/Action.h"
#include "engine/files/Settings.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/SettingKeys.h"
#include "game/data/Resources.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr uint8_t dimOpacity = 242;
constexpr int fireworksFigure = 7734;
constexpr float fireworksScale = 0.5f, staySeconds = 4, leaveSeconds = 0.5f, fillSeconds = 0.5f,
                leavingScale = 0.1f;
// `leavingInset` is from the upper right corner, where the texts disappear.
constexpr Vec2 fireworksAt{0, -100}, shieldAt{0, 85}, barAt{0, -125}, leavingInset{200, 200};
constexpr TextPlace title{{0, 270}, 36, {600, 0}}, vipWord{{0, 112}, 36}, levelNumber{{0, 50}, 100};
constexpr TextPlace earned{{0, -65}, 32, {600, 0}}, barText{barAt, 26, {280, 0}},
    nextGoal{{0, -185}, 30, {600, 0}};
constexpr float okRise = 60;
constexpr PicturePlace gemIcon{{180, -125}, 56};

}  // namespace

bool VIPPointsShowPanel::init() {
    if (!initWithTouch()) return false;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    playSound("vip-points-added");
    // The reveal has stored the previous and the added points.
    const auto stored = ResourceList(Settings::getText(vipPointsShowKey));
    const auto [before, added] = stored.empty() ? std::pair{0, 0} : stored.front();
    loadPointsInfo(before, added);
    run(sequence(delay(staySeconds + leaveSeconds), removeSelf()));
    backgroundColorLayer->run(sequence(delay(staySeconds), fadeTo(leaveSeconds, 0)));
    return true;
}

void VIPPointsShowPanel::loadPointsInfo(int before, int added) {
    const int total = before + added, level = VIPStatus::vipLevelCalculate(total);
    const DBVIPInfo* next = VIPStatus::getVIPInfoForLevel(level + 1);
    DesignCanvas& canvas = DesignCanvas::addTo(*this, panelSize.middle());
    canvas.add(loadSkeletonAnimation(fireworksFigure, "b", "1"), fireworksAt)->setScale(fireworksScale);
    canvas.text("Congratulations! You have reached level", title);
    canvas.picture(imagesVIPPath + "vip-points-status-bar.png", {shieldAt});
    canvas.text("VIP", vipWord);
    canvas.text(std::to_string(level + 1), levelNumber)
        ->run(forever(sequence(delay(0.2f), scaleTo(0.4f, 1.25f), scaleTo(0.4f, 1))));
    canvas.text(localized("Gems earned: %@", added), earned);

    ProgressBar* fill = canvas.bar(imagesVIPPath + "vip-points-progress-bar-back.png",
                                   imagesVIPPath + "vip-points-progress-bar.png", barAt, 0);
    canvas.text(std::to_string(total) + (next ? "/" + std::to_string(next->vip_reach_points) : ""), barText);
    canvas.picture(pictureOf(ResourceId::bucks), gemIcon);
    if (next) {
        fill->run(progressTo(fillSeconds, percentageOf(total, next->vip_reach_points)));
        canvas.text(localized("Gems to reach next VIP: %@", next->vip_reach_points - total), nextGoal);
    }

    const Vec2 corner = Vec2{panelSize.width, panelSize.height} - leavingInset * deviceScale();
    canvas.run(sequence(delay(staySeconds),
                        together(moveTo(leaveSeconds, corner), scaleTo(leaveSeconds, scaled(leavingScale)))));
}

void VIPPointsShowPanel::loadOkButton() {
    addButton(*this,
              {.name = "ok",
               .picture = buttonPath + "btn-rect-green.png",
               .title = "OK",
               .at = {panelSize.width / 2, scaled(okRise)}},
              [this] { close(); });
}
