#include "game/battle/BttleDetails.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/TowerOblivion.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/Pulse.h"

namespace {

constexpr TextPlace titleText{{0, 3}, 32, {220, 0}};  // relative to the centre of the title's plate
// Relative to the banner's lower left corner.
constexpr float titleY = 58, lockedTitleY = 40;
constexpr PicturePlace lockStrip{{300, 88}, 380};
constexpr TextPlace lockText{{300, 89}, 26, {340, 0}};
constexpr Color4B lockOutline{150, 20, 25};
constexpr float badgeX = 150;

constexpr float badgeWidth = 72, badgeTextSize = 34, badgeTextWidth = 52, ribbonWidth = 110;
constexpr float lockedScale = 0.84f;

constexpr int battlesAnnounced = 3;  // a locked mode is announced this many battles before it opens
constexpr int battlesAsNew = 3;      // an unlocked mode is marked as new for this many battles
// The remote setting for the order and number of the banners. With `towerLater`, the third one appears only
// when the War opens. With any other value the tower is second, and at first only the campaign has a banner.
enum Design { towerSecond = 1, warSecond = 2, towerLater = 3 };

size_t bannerCountAt(int battle) {
    const int warStart = TagManager::battle3EnableLevel();
    switch (TagManager::getVRNMapDesignType()) {
        case towerSecond:
        case warSecond:
            return 3;
        case towerLater:
            return battle >= warStart ? 3 : 2;
        default:
            return battle + battlesAnnounced >=
                           std::min(warStart, TowerOblivion::towerOblivionUnlockBattleLevel())
                       ? 3
                       : 1;
    }
}

}  // namespace

std::vector<BttleDetails> BttleDetails::availableAt(int currentBattle) {
    std::vector<BattleType> types{BattleType::Campaign, BattleType::Tower, BattleType::Campaign2};
    const int design = TagManager::getVRNMapDesignType();
    if (design == warSecond || design == towerLater) std::swap(types[1], types[2]);
    types.resize(bannerCountAt(currentBattle));
    std::vector<BttleDetails> banners;
    for (const BattleType each : types) banners.push_back(loadBttleDetails(each, types.size()));
    return banners;
}

BttleDetails BttleDetails::loadBttleDetails(BattleType type, size_t bannerCount) {
    switch (type) {
        case BattleType::Campaign:
            return {type, "next-battle",
                    bannerCount == 1 ? "btn-map-auto-battle-banner-large.png"
                                     : "btn-map-auto-battle-banner-small.png",
                    "Next Battle"};
        case BattleType::Campaign2:
            return {type, "war", "btn-colosseum-tournament-banner-small.png", "War",
                    TagManager::battle3EnableLevel()};
        case BattleType::Tower:
            return {type, "cave", "btn-tower-of-oblivion-banner-small.png", "Cave of Evolution",
                    TowerOblivion::towerOblivionUnlockBattleLevel()};
        default:
            return {};
    }
}

ImageItem* BttleDetails::addBanner(DesignCanvas& canvas, int currentBattle,
                                   std::function<void()> pressed) const {
    ImageItem* button = canvas.button({.name = name, .picture = vrnMapPath + picture}, std::move(pressed));
    const bool isLocked = currentBattle < unlockBattle;
    DesignCanvas& face = DesignCanvas::within(*button, {}, 1);
    const Vec2 titlePlace{button->middle().x, isLocked ? lockedTitleY : titleY};
    Sprite* plate = face.picture(vrnMapPath + "btn-vrn-banner-title.png", {titlePlace});
    DesignCanvas::within(face, titlePlace).text(title, titleText)->setName("lblNextBattle");

    if (type == BattleType::Campaign) {
        pulse(*plate);
        const Vec2 badge{badgeX, titleY};
        face.picture(vrnMapPath + "bg-map-auto-battle-level.png", {badge, badgeWidth});
        face.text(std::to_string(currentBattle - 1), {badge, badgeTextSize, {badgeTextWidth, 0}});
    } else if (isLocked) {
        button->setScale(lockedScale);
        for (Sprite* part : {dynamic_cast<Sprite*>(button->normalPicture()), plate})
            PanelWidgets::addShader(part);
        face.picture(vrnMapPath + "bg-map-auto-battle-comming-soon.png", lockStrip);
        PanelTexts::addLabelOutline(face.text(localized("Coming at Battle %@", unlockBattle), lockText),
                                    lockOutline);
    } else if (currentBattle < unlockBattle + battlesAsNew) {
        face.picture(fightMapDesignPath + "tower-of-oblivion-banner-unlocked.png",
                     {{0, button->size().height}, ribbonWidth})
            ->setAnchor(0, 1);
    }
    return button;
}
