#include "game/challenges/Challenge9FightManager.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GemPrice.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"
#include "game/campaign/NewChooseTeam.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/ChallengeData.h"
#include "game/challenges/NumberList.h"
#include "game/data/ProductData.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"

namespace {

constexpr int modeNumber = static_cast<int>(BattleType::FightChallenge);  // also the id of its map and battle
constexpr size_t settingCount = 4;
constexpr int defaultLevel = 5, defaultOpponents = 3;
constexpr int rewardOrder[] = {ResourceId::coins, ResourceId::foods, ResourceId::experience,
                               ResourceId::bucks, ResourceId::evolutionMaterial};

std::string wonKey(int challengeId) {
    return challengeStoreKeyPrefix + std::to_string(challengeId);
}

}  // namespace

Challenge9FightManager* Challenge9FightManager::sharedManager() {
    return singleton<Challenge9FightManager>();
}

void Challenge9FightManager::startChallenge9Fight(int challengeIndex, int componentIndex) {
    selectedChallengeIndex = challengeIndex;
    selectedComponentIndex = componentIndex;
    GameApplication::sharedApplication()->battleType = BattleType::FightChallenge;
    for (const ProductData::Pointer& dragon : ProductData::getFighterList(modeNumber))
        if (!isFighterAddPossiable(*dragon)) dragon->myFighter.removeFighterFromTeam(modeNumber);
    NewChooseTeam::openForFight(BattleType::FightChallenge);
}

Challenge* Challenge9FightManager::getSelectedFightChallenge() const {
    Challenge* selected = ChallengeData::objectAt(selectedChallengeIndex);
    return selected ? selected : ChallengeData::objectAt(0);
}

DBChallengeComponent* Challenge9FightManager::selectedComponent() const {
    Challenge* challenge = getSelectedFightChallenge();
    const bool exists = challenge && selectedComponentIndex < std::ssize(challenge->components);
    return exists ? &challenge->components[selectedComponentIndex] : nullptr;
}

int Challenge9FightManager::getSelectedChallengeId() const {
    const Challenge* challenge = getSelectedFightChallenge();
    return challenge ? challenge->id() : 0;
}

std::vector<FightRequirement> Challenge9FightManager::selectedRequirements() const {
    const Challenge* challenge = ChallengeData::objectAt(selectedChallengeIndex);
    return FightRequirement::listOf(challenge ? challenge->challengeRow.c7 : "0");
}

bool Challenge9FightManager::isFighterAddPossiable(const ProductData& dragon) const {
    return FightRequirement::allMet(selectedRequirements(), dragon);
}

void Challenge9FightManager::loadBattleData() {
    (void)Trade::write([this] {
        DBMyFighter::deleteOpponentDatabase();
        if (const DBChallengeComponent* fight = selectedComponent()) createFightDetails(*fight);
    });
    GameApplication* application = GameApplication::sharedApplication();
    application->battleType = BattleType::FightChallenge;
    application->mapId = application->battleId = modeNumber;
}

void Challenge9FightManager::createFightDetails(const DBChallengeComponent& fight) {
    const std::vector<int> kinds = kindsOf(fight);
    if (kinds.empty()) return;
    std::vector<int> settings = numberList(fight.c3);
    if (settings.size() != settingCount) settings = {defaultLevel, defaultOpponents};
    const int startLevel = settings[0],
              opponents = std::min(settings[1], TagManager::maxFighterInTeam(modeNumber));
    for (int i = 0; i < opponents; ++i)
        ProductData::createOpponentFighterInDatabase(kinds[engine::Random::system() % kinds.size()],
                                                     startLevel + i, modeNumber, 0);
}

std::vector<int> Challenge9FightManager::kindsOf(const DBChallengeComponent& fight) {
    std::vector<int> kinds = numberList(fight.componentid);
    std::erase_if(kinds, [](int kind) { return !DBProductInfo::find(kind); });
    return kinds;
}

ResourceList Challenge9FightManager::getResourcesRewardAmount() const {
    const DBChallengeComponent* fight = selectedComponent();
    ResourceList reward;
    for (const int resource : rewardOrder)
        if (const int amount = fight ? Resources::getAmountResource(fight->c2, resource) : 0; amount > 0)
            reward.emplace_back(resource, amount);
    return PlayerState::bucksOnlyPrices ? getBucksOnlyPrice(reward, 0) : reward;
}

int Challenge9FightManager::getChallengeCompleteComponentWithChallengeId(int challengeId) const {
    return engine::Settings::getInt(wonKey(challengeId));
}

void Challenge9FightManager::setChallengeCompleteComponent(int count, int challengeId) {
    engine::Settings::setInt(wonKey(challengeId), count);
}
