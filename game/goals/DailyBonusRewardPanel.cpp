#include "game/goals/DailyBonusRewardPanel.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/Resources.h"
#include "game/goals/GoalWidgets.h"
#include "game/ui/PLOMScoreBar.h"
#include "game/ui/ResourceClaimAnimation.h"

using namespace GoalWidgets;

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr Vec2 titlePlace{0, 230}, messagePlace{0, 160}, iconPlace{0, -20}, amountPlace{0, -115},
    okPlace{0, -240};
constexpr float room = 580, iconScale = 2.2f, okScale = 1.25f;
constexpr int flyingIcons = 10;

}  // namespace

bool DailyBonusRewardPanel::init(int resource, int amount) {
    if (!initWithSmallWindow()) return false;
    playSound("auto-reward-collect.mp3");
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);

    Node& stage = *addStage(*this);
    addTurningLight(stage, storeDailyBonusPath + "daily-bonus-glowback.png", iconPlace);
    addPicture(stage, storeDailyBonusPath + "line.png", titlePlace);
    addText(stage, localized("Congratulation") + "!", 45, titlePlace, room);
    addText(stage, localized("You got %@!", std::to_string(amount) + " " + nameOfResource(resource)), 30,
            messagePlace, room);
    addPicture(stage, pictureOf(resource), iconPlace, iconScale);
    addText(stage, std::to_string(amount), 40, amountPlace, room);
    const ButtonLook ok{.name = "ok",
                        .picture = buttonPath + "btn-rect-cir-green-nor.png",
                        .title = "OK",
                        .at = okPlace,
                        .scale = okScale};
    addButton(stage, ok, [this] { crossCallBack(nullptr); });

    if (resource >= ResourceId::experience && resource <= ResourceId::bucks)
        showOnHud(ResourceClaimAnimation::create(resource, flyingIcons, middle(),
                                                 PLOMScoreBar::placeOfResource(resource)),
                  PanelZ::gate);
    PLOMFirebaseManager::setCurrentScreen("DailyBonus", "DailyBonusRewardPanel");
    return true;
}
