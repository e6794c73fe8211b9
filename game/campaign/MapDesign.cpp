#include "game/campaign/MapDesign.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "game/PanelList.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/campaign/NewChooseTeam.h"
#include "game/campaign/NextPuzzlePanel.h"
#include "game/campaign/RescuePopUp.h"
#include "game/campaign/TowerOblivion.h"
#include "game/goals/Goal.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/PointingHand.h"
#include "game/ui/ProductBody.h"
#include "game/ui/RisingNotice.h"

namespace {

constexpr int cagedKinds[] = {2317, 2813, 2809, 2802, 2338, 2806, 2818, 2869, 2988, 5933};
constexpr int battlesWithChest[] = {0, 2, 6, 10, 12, 16};  // indices on the map
constexpr int chestPopUpZ = 11;
constexpr Vec2 handPlace{105, 0};  // relative to the centre of the Fight button
constexpr float goalStartSeconds = 0.02f;

// Tutorial steps at which a hand points to the Fight button.
struct Lesson {
    int battleIndex, tutorialStep, guidedBattle;
    bool operator==(const Lesson&) const = default;
};
constexpr Lesson lessons[] = {{0, 2, 1}, {1, 5, 1}, {2, 7, 2}};

// Figures stand beside their battle, on the side away from the road.
constexpr float figureDistance = 135, figureDrop = 50;
constexpr float bossScale = 0.6f, cagedScale = 0.65f;
constexpr float youngShare = 0.6f;  // share of an adult dragon's size
constexpr float cageScale = 0.75f, cryPause = 1.5f, cryStep = 0.1f, cryTilt = 10;
// The cage and its "Rescue me" sign, relative to the dragon's feet.
constexpr Vec2 cagePlace{0, 52}, cryPlace{78, 85};

constexpr const char* tips[] = {"More exciting levels are waiting after this map",
                                "Cave of Evolution unlocks at level 15",
                                "Watch ads after battles to get free gems",
                                "Purchase powerful Dragons in packs",
                                "Win battles to unlock new Dragons",
                                "Play tournaments to beat heroic Dragons",
                                "Play tournaments to get free powerful Dragons",
                                "A third tournament unlocks at level 15",
                                "Level up and evolve your Dragons to fight harder"};
constexpr float tipSize = 26, tipHeight = 16, tipMargin = 16;
constexpr RisingNotice::Look lockedNotice{white, 30, 150, 50, 1};

}  // namespace

bool MapDesign::init(Opening opening) {
    const Look look{storePath + "bg-store-panel-large-top.png", std::string(crossPicture),
                    std::string(fightMapDesignPath), std::string(fightMapDesignLowResulationPath)};
    if (!initWithCampaign(BattleType::Campaign, look)) return false;
    setName("MapDesign");
    if (land) loadFigures();
    loadHealthBar();
    if (land && opening == Opening::followGoal && Goal::sharedManager()->leadsToBattle()) {
        setVisible(false);
        run(sequence(delay(goalStartSeconds), show(), call([this] { startBattle(); })));
    }
    PLOMFirebaseManager::sendAnalyticsEvent("gaeMapDesign");
    PLOMFirebaseManager::setCurrentScreen("Battle", "MapDesign");
    return true;
}

int MapDesign::getRescueProduct(int battleId) {
    return cagedKinds[std::abs(getRescueStageNumber(battleId) - 1) % std::size(cagedKinds)];
}

std::string MapDesign::buttonTextOf(const DBBattleInfo& battle) const {
    return std::to_string(battle.battle_id);
}

void MapDesign::decorateCurrent(int index, Node& fightButton) {
    loadChestAdsBtn(
        {"chestAdsClaimStatus", "gaeChestAds_Campaign_Show", ChestAdsPopUp::CallFrom::campaign, chestPopUpZ},
        placeOf(index), std::ranges::count(battlesWithChest, index) > 0, RewardedVideo::isReady());
    if (std::ranges::count(
            lessons, Lesson{index, Settings::getInt(tutorialStepKey), Settings::getInt(guidedBattleKey)}))
        addPointingHand(fightButton, handPlace);
}

void MapDesign::loadFigures() {
    for (int index = 0; index < static_cast<int>(mapData->battleInfos.size()); ++index) {
        const DBBattleInfo& battle = mapData->battleInfos[index];
        const Vec2 place = placeOf(index);
        const float side = place.x < landWidth / 2 ? -1 : 1;
        const Vec2 foot = place + Vec2{side * figureDistance, -figureDrop};
        if (TagManager::getRescueMeEnable()) {
            if (canShowRescueProductInMap(battle.battle_id) && mapData->myBattles[index].is_claim == 0)
                addCage(battle.battle_id, foot);
        } else if (battle.isBoss()) {
            for (const auto& leader : DBBattleInfo::readOpponents(battle.currentOpponents(), 1)) {
                Node* boss = addDragon(leader.kind, DragonAge::adult, bossScale, foot);
                boss->setScale(side * boss->scale(), boss->scale());  // faces the road
            }
        }
    }
}

Node* MapDesign::addDragon(int kind, int ageLevel, float scale, Vec2 foot) {
    if (application->isLowDevice) {
        Sprite* portrait =
            Sprite::create(skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(kind) + "b.png");
        portrait->setAnchor(0.5f, 0);
        // Young dragons have no portrait of their own.
        portrait->setScale(ageLevel == DragonAge::young ? scale * youngShare : scale);
        return land->add(portrait, foot, dotZ);
    }
    ProductBody* body = ProductBody::create(kind, ageLevel, false);
    body->setScale(scale);
    body->startNewAnimation(DragonSequence::standing);
    return land->add(body, foot, dotZ);
}

void MapDesign::addCage(int battleId, Vec2 foot) {
    addDragon(getRescueProduct(battleId), DragonAge::young, cagedScale, foot);
    const auto pressed = [this, battleId] { rescueCallBack(battleId); };
    const std::string number = std::to_string(battleId);
    addLandButton("cage-" + number, fightMapDesignPath + "rescue-cage.png", foot + cagePlace, pressed)
        ->setScale(cageScale);
    ScrollableButton* cry =
        addLandButton("cry-" + number, fightMapDesignPath + "rescue-me-icon.png", foot + cryPlace, pressed);
    cry->getImage()->run(
        forever(sequence(delay(cryPause), rotateTo(cryStep, -cryTilt), rotateTo(cryStep, 0),
                         rotateTo(cryStep, cryTilt), rotateTo(cryStep, 0), delay(cryPause))));
}

void MapDesign::rescueCallBack(int battleId) {
    showOnHud(RescuePopUp::create(getRescueProduct(battleId), battleId,
                                  whileAlive(this, [this] { rescueDelegateCallBack(); })));
}

void MapDesign::startBattle() {
    if (!NextPuzzlePanel::checkStamina()) return;
    mapData->prepareBattle();
    close();
    NewChooseTeam::openForFight(BattleType::Campaign);
}

void MapDesign::startAnyBattle(int index) {
    MapData::create(mapData->mapId, mapData->battleInfos[index].battle_id)->prepareBattle();
    close();
    NewChooseTeam::openForFight(BattleType::Campaign);
}

void MapDesign::loadTipsLabel() {
    if (!tipsLabel) {
        tipsLabel = add(createLabel("", scaled(tipSize)), {panelSize.width / 2, scaled(tipHeight)}, 1);
        addLabelOutline(tipsLabel.get());
        tipsLabel->shrinkToFit({panelSize.width - 2 * scaled(tipMargin), 0});
    }
    tipsLabel->setText(localized("Tips: %@", localized(tips[Random::system() % std::size(tips)])));
}

void MapDesign::loadOblivion() {
    if (!TowerOblivion::isUnlocked()) {
        RisingNotice::show(this,
                           localized("Unlock at battle %@", TowerOblivion::towerOblivionUnlockBattleLevel()),
                           lockedNotice);
        return;
    }
    playSound("click");
    TowerOblivion::sharedManager()->loadTowerOblivionPanel();
}

void MapDesign::loadAutoRewardPanel() {
    const PanelEntry& idleReward = *findPanel(Panel::idleReward);
    if (Node* panel = idleReward.create ? idleReward.create() : nullptr) addChild(panel, 1);
}

void MapDesign::crossCallBack(MenuItem* sender) {
    StorePanel::crossCallBack(sender);
    loadStorePanel(Panel::battleHub);
}
