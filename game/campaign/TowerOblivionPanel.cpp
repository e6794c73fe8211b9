#include "game/campaign/TowerOblivionPanel.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/campaign/NewChooseTeam.h"
#include "game/campaign/NextPuzzlePanel.h"
#include "game/campaign/TowerOblivion.h"
#include "game/ui/AlertView.h"
#include "game/ui/Pulse.h"

namespace {

// The levels of a page, relative to the lower left corner of the land.
constexpr Vec2 mapPosition[] = {{470, 1460}, {155, 1255}, {450, 1050}, {170, 830},
                                {480, 650},  {165, 440},  {455, 220}};
constexpr int levelsOnAPage = std::size(mapPosition);
constexpr const char* chestStateKey = "TOchestAdsClaimStatus";
constexpr float scrollSpeed = 2000, scrollDrop = 40;
constexpr float chestHintScale = 0.75f, chestHintRise = 68, ringTurnSeconds = 0.4f;

std::string levelName(int level) {
    return "level-" + std::to_string(level + 1);
}

// All levels of a page except the first.
bool hasChest(int level) {
    return level % levelsOnAPage != 0;
}

}  // namespace

bool TowerOblivionPanel::init() {
    if (!initWithTouch()) return false;
    setName("TowerOblivionPanel");
    loadBackground();
    loadTopBar();
    loadCrossButton();
    loadBarTitle("Cave of Evolution");
    loadLand(fightTowerOblivionPath + "bg-tower-oblivion-map-1.png",
             fightTowerOblivionPath + "bg-tower-oblivion-map-2.png");
    loadBattles();
    loadHealthBar();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeTowerOblivionPanel");
    PLOMFirebaseManager::setCurrentScreen("Battle", "TowerOblivionPanel");
    return true;
}

void TowerOblivionPanel::loadBattles() {
    const int current = TowerOblivion::getOblivionLevel(), currentIndex = current % levelsOnAPage;
    addCurrentLevel(current, mapPosition[currentIndex]);  // first, because a new page has a new chest
    for (int index = 0; index < levelsOnAPage; ++index)
        if (index != currentIndex) addLevel(current - currentIndex + index, mapPosition[index]);
    scrollTo(mapPosition[currentIndex].y - scrollDrop, scrollSpeed);
}

void TowerOblivionPanel::addLevel(int level, Vec2 place) {
    const bool isLocked = level > TowerOblivion::getOblivionLevel();
    const std::string picture = isLocked ? fightTowerOblivionPath + "tower-oblivion-locked.png"
                                         : fightMapDesignPath + "btn-map-design-play-selected.png";
    Node* button = addLandButton(levelName(level), picture, place, [this, level] { battleCallBack(level); });
    if (!isLocked)
        addNumber(*button, std::to_string(level + 1));
    else if (hasChest(level) && !isChestTaken(chestStateKey) && TagManager::getBattleMapChestAdsType() != 0)
        land->add(Sprite::create(fightMapDesignPath + "chest-ads-icon.png"), place + Vec2{0, chestHintRise},
                  dotZ)
            ->setScale(chestHintScale);
}

void TowerOblivionPanel::addCurrentLevel(int level, Vec2 place) {
    const auto pressed = [this, level] { battleCallBack(level); };
    addLandButton("ring", fightTowerOblivionPath + "tower-oblivion-open.png", place, pressed)
        ->getImage()
        ->run(forever(rotateBy(ringTurnSeconds, 360)));
    ScrollableButton* button =
        addLandButton(levelName(level), fightMapDesignPath + "btn-map-design-play-normal.png", place, pressed,
                      fightMapDesignPath + "btn-map-design-play-selected.png");
    addNumber(*button, std::to_string(level + 1));
    pulse(*button->getImage());
    addFightButton(fightTowerOblivionPath + "bg-tower-oblivion-play.png", place, pressed);
    loadChestAdsBtn({chestStateKey, "gaeChestAds_TO_Show", ChestAdsPopUp::CallFrom::tower, PanelZ::popUp},
                    place, hasChest(level), true);
}

void TowerOblivionPanel::battleCallBack(int level) {
    const int current = TowerOblivion::getOblivionLevel();
    if (level < current) {
        showAlert("Completed!", "You have already completed this Battle.");
    } else if (level > current) {
        showAlert("Locked!", "Win previous levels to unlock this Battle.");
    } else if (NextPuzzlePanel::checkStamina()) {
        application->battleType = BattleType::Tower;
        close();
        NewChooseTeam::openForFight(BattleType::Tower);
    }
}
