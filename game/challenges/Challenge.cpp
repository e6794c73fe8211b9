#include "game/challenges/Challenge.h"

#include <algorithm>
#include <set>

#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/challenges/Challenge3ComponentView.h"
#include "game/challenges/Challenge9FightManager.h"
#include "game/challenges/ChallengeData.h"
#include "game/challenges/ChallengeTokens.h"
#include "game/challenges/ChallengeWindow.h"
#include "game/challenges/ComponentProgress.h"
#include "game/challenges/NumberList.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Trade.h"
#include "game/park/GameHud.h"
#include "game/park/GameNode.h"
#include "game/park/ShowCoinCut.h"
#include "game/ui/AlertMark.h"
#include "game/ui/HudColumns.h"
#include "game/ui/NamePlate.h"

namespace {

// The islands of challenges, in cells of the grid.
constexpr int islandSize = 16, markerZ = 999999;
constexpr Cell islandPlaces[] = {{152, 87}, {171, 86}, {160, 106}, {171, 106}, {0, 0}, {152, 87}};
constexpr Cell offTheGrid{-100, -100};

}  // namespace

bool Challenge::init(int index) {
    if (!Objects::init()) return false;
    updateUserInfo("Challenge");
    objectIndex = index;
    objectType = challengeIsland;
    loadData();
    setName(challengeRow.challenge_name);
    tileRect = ground();
    if (!isFight()) finishInit(challengeIsland, tileRect, imageOf("challange-island.png"));
    if (PlayerState::currentUser->level >= TagManager::challengeEnableLevel()) loadChallengeHudButton();
    return true;
}

void Challenge::loadData() {
    challengeRow =
        DBChallenge::create(GameApplication::sharedApplication()->challenges[objectIndex]->challengeId);
    components = DBChallengeComponent::getAllChallengeComponent(id());
    for (const DBChallengeComponent& component : components)
        for (DBChallengeUnit& unit : DBChallengeUnit::getAllChallengeUnit(component.challenge_component_id))
            units.push_back(std::move(unit));
}

Footprint Challenge::ground() const {
    if (isFight()) return {offTheGrid, islandSize, islandSize};
    bool followsFight = false;
    for (int i = 0; i < objectIndex; ++i)
        if (const Challenge* earlier = ChallengeData::objectAt(i)) followsFight |= earlier->isFight();
    const int place = objectIndex - (followsFight ? 1 : 0);
    return {place < std::ssize(islandPlaces) ? islandPlaces[place] : Cell{0, 0}, islandSize, islandSize};
}

void Challenge::loadChallengeHudButton() {
    ImageItem* button = PanelTexts::createButton(imageOf("icon-challange.png"));
    button->setName(ChallengeData::packName(id()));
    button->setScale(deviceScale());
    button->setCallback(whileAlive(this, [this](MenuItem*) { hudeCallBack(); }));
    addNamePlate(*button, "EVENTS")->setName("lblChallenge9");
    if (challengeRow.challenge_type == DBChallenge::tokens) {
        Sprite* mark = addAlertMark(*button, "challengeMark");
        const auto updateMark = [this, mark](float) {
            mark->setVisible(ComponentProgress(*this).hasDragonToClaim());
        };
        button->schedule("mark", whileAlive(this, updateMark), 1);
    }
    hudMenu = HudColumns::add(HudPlace::challenges, button);
}

void Challenge::hudeCallBack() {
    playSound("events-button.mp3");
    GameNode::cancelPlacing();  // else neither the fights nor the tokens would open
    if (isFight()) return loadStorePanel(Panel::fightChallenge);
    open();
}

std::string Challenge::imageOf(const std::string& file) const {
    return ChallengeData::challengeImageName(file, id());
}

int Challenge::getTimeLeft() const {
    return ChallengeWindow::secondsLeft(challengeRow);
}

// --- taps ---

void Challenge::open() {
    if (GameApplication::sharedApplication()->gameState != IslandMode::normal) return;
    resetHighLightSelf();
    if (isFight()) return startNextFight();
    if (challengeRow.challenge_type == DBChallenge::tokens)
        return showOnHud(Challenge3ComponentView::create(this));
    highLightSelf();
    showInformation(challengeRow.challenge_name, "");
    loadSelfInformationLayer("", challengeRow.challenge_name);
}

void Challenge::startNextFight() {
    if (ChallengeData::isGuildBattle(this) || components.empty()) return;
    Challenge9FightManager* fights = Challenge9FightManager::sharedManager();
    const int next = nextFight();
    fights->setChallengeCompleteComponent(next, id());
    fights->startChallenge9Fight(ChallengeData::getObjectAtIndex(id()), next);
}

int Challenge::nextFight() const {
    const int won =
        Challenge9FightManager::sharedManager()->getChallengeCompleteComponentWithChallengeId(id());
    return won >= 0 && won < std::ssize(components) ? won : 0;
}

std::vector<int> Challenge::opponentKinds() const {
    std::vector<int> kinds;
    for (const DBChallengeComponent& component : components)
        for (const int kind : Challenge9FightManager::kindsOf(component))
            if (std::ranges::count(kinds, kind) == 0) kinds.push_back(kind);
    return kinds;
}

void Challenge::removeChallengeMyself() {
    GameApplication* application = GameApplication::sharedApplication();
    makeGreen();
    application->gameState = IslandMode::normal;
    resetHighLightSelf();
    if (GameHud* hud = GameHud::current()) hud->resetScoreBar();
    application->challenges.erase(application->challenges.begin() + objectIndex);
    for (Challenge* other : ChallengeData::allObjects())
        if (other->objectIndex > objectIndex) --other->objectIndex;
    if (hudMenu) hudMenu->removeFromParent();
    removeFromParent();
}

// --- units and tokens ---

std::vector<DBChallengeUnit*> Challenge::unitsOf(int componentId) {
    std::vector<DBChallengeUnit*> own;
    for (DBChallengeUnit& unit : units)
        if (unit.challenge_component_id == componentId) own.push_back(&unit);
    return own;
}

int Challenge::numberOfChallageUnit(int componentId) const {
    return static_cast<int>(std::ranges::count(units, componentId, &DBChallengeUnit::challenge_component_id));
}

int Challenge::numberOfChallageUnitRemains(int componentId) const {
    return static_cast<int>(std::ranges::count_if(units, [componentId](const DBChallengeUnit& unit) {
        return unit.challenge_component_id == componentId && unit.isOpen();
    }));
}

int Challenge::numberOfChallageUnitCompleted(int componentId) const {
    return numberOfChallageUnit(componentId) - numberOfChallageUnitRemains(componentId);
}

int Challenge::totalBuyValueForComponent(int componentId, int price) const {
    const int all = numberOfChallageUnit(componentId);
    return all == 0 ? 0
                    : static_cast<int>(std::int64_t{price} * numberOfChallageUnitRemains(componentId) / all);
}

int Challenge::findIndexForResource(int resourceId) const {
    if (challengeRow.c8 == "0") return -1;
    const std::vector<int> tokens = numberList(challengeRow.c8);
    const auto found = std::ranges::find(tokens, resourceId);
    return found == tokens.end() ? -1 : static_cast<int>(found - tokens.begin());
}

void Challenge::addRewardValueIndex(int slot, Node* parent, Vec2 point) {
    std::set<int> handled;
    for (Challenge* challenge : ChallengeData::allObjects()) {
        const std::vector<int> tokens = numberList(challenge->challengeRow.c8);
        if (slot >= std::ssize(tokens) || !handled.insert(tokens[slot]).second) continue;
        if (!ChallengeTokens::earn(tokens[slot])) continue;
        Trade::afterCommit([=, token = tokens[slot], from = WeakPtr(challenge), to = WeakPtr(parent)] {
            if (from && to) to->add(ShowCoinCut::create(1, token, 0, *from), point, markerZ);
        });
    }
}
