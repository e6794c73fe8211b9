#include "game/goals/DailyBonusRewardPanel.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/Resources.h"
#include "game/goals/GoalWidgets.h"
#include "game/park/PLOMScoreBar.h"
#include "game/ui/ResourceClaimAnimation.h"
#include "game/ui/RewardQueue.h"

using namespace GoalWidgets;

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr TextPlace heading{{0, 230}, 45, {540, 0}}, message{{0, 160}, 30, {580, 0}},
    amountText{{0, -115}, 40};
constexpr PicturePlace icon{{0, -20}, 116};
constexpr Vec2 okPlace{0, -240};
constexpr float okScale = 1.25f;
constexpr int flyingIcons = 10;

}  // namespace

bool DailyBonusRewardPanel::init(int resource, int amount) {
    if (!RewardQueue::takeForPanel(resource, amount) || !initWithSmallWindow()) return false;
    playSound("auto-reward-collect.mp3");
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);

    DesignCanvas& stage = DesignCanvas::fitWholeDesign(*this);
    addTurningLight(stage, storeDailyBonusPath + "daily-bonus-glowback.png", {icon.at});
    stage.picture(storeDailyBonusPath + "line.png", {heading.at});
    stage.text(localized("Congratulations") + "!", heading);
    stage.text(localized("You got %@!", inWords(resource, amount)), message);
    stage.picture(pictureOf(resource), icon);
    stage.text(std::to_string(amount), amountText);
    const ButtonLook ok{.name = "ok",
                        .picture = buttonPath + "btn-rect-cir-green-nor.png",
                        .title = "OK",
                        .at = okPlace,
                        .scale = okScale};
    addButton(stage, ok, [this] { crossCallBack(nullptr); });

    if (resource >= ResourceId::experience && resource <= ResourceId::bucks)
        showOnHud(ResourceClaimAnimation::create(resource, flyingIcons, middle(),
                                                 PLOMScoreBar::placeOfResource(resource)),
                  PanelZ::overEverything);
    PLOMFirebaseManager::setCurrentScreen("DailyBonus", "DailyBonusRewardPanel");
    return true;
}
