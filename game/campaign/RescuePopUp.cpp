#include "game/campaign/RescuePopUp.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/campaign/MapDesign.h"
#include "game/data/DBProductInfo.h"
#include "game/data/MapData.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Pulse.h"

namespace {

// Relative to the window's centre.
constexpr PicturePlace messageBar{{0, 145}, 530}, cagePlace{{0, -45}, 205};
constexpr TextPlace messageText{{0, 145}, 25, {490, 125}};
constexpr Vec2 dragonFoot{0, -140}, fightPlace{0, -205};
constexpr float dragonScale = 1.4f, fightTitleSize = 35;
constexpr TextPlace thisRescueText{{-132, -208}, 26, {232, 0}}, nextRescueText{{132, -208}, 26, {232, 0}},
    lastRescueText{{0, -208}, 26, {464, 0}};
// The inserted name already ends with "Dragon".
constexpr const char* message =
    "%@ is in trouble and needs your help!\n Let's complete battle %@ and get this\n Dragon as your pet.";
constexpr Color4B titleColor{255, 235, 90};

}  // namespace

bool RescuePopUp::init(int kind, int battleId, std::function<void()> fight) {
    if (!initWindow(fightMapDesignPath + "bg-rescue-mission.png", "Rescue Mission")) return false;
    setName("RescuePopUp");
    titleLabel->setTextColor(titleColor);
    loadMessage(kind, battleId);
    loadDragon(kind);
    const MapData::Pointer map = MapData::getCurrentMapData(false);
    if (MapDesign::canShowRescueProductInMap(map && map->myBattle ? map->currentBattleId() : battleId))
        loadFightButton(std::move(fight));
    else
        loadRescueInfo(battleId);
    return true;
}

void RescuePopUp::loadMessage(int kind, int battleId) {
    canvas->picture(fightMapDesignPath + "bar-msg.png", messageBar);
    canvas
        ->text(localized(message, localized(DBProductInfo::getProductInfo(kind).name), battleId), messageText)
        ->setName("lblPopUp");
}

void RescuePopUp::loadDragon(int kind) {
    ProductBody* body = canvas->add(ProductBody::create(kind, 1, false), dragonFoot);
    body->setScale(dragonScale);
    body->startNewAnimation(DragonSequence::standing);
    canvas->picture(fightMapDesignPath + "rescue-cage.png", cagePlace);
}

void RescuePopUp::loadFightButton(std::function<void()> fight) {
    pulse(*canvas->button(
        {"rescue-fight", buttonPath + "btn-rect-cir-green-nor.png", "Fight", fightTitleSize, fightPlace},
        [this, fight = std::move(fight)] {
            if (fight) fight();
            close();
        }));
}

void RescuePopUp::loadRescueInfo(int battleId) {
    const int next = battleId + MapDesign::getRescueLevel();
    const bool isLast = !DBBattleInfo::find(next);
    canvas->text(localized("Rescue me: Battle %@", battleId), isLast ? lastRescueText : thisRescueText);
    if (!isLast) canvas->text(localized("Next Rescue: Battle %@", next), nextRescueText);
}
