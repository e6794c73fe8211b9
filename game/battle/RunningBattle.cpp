#include "game/battle/RunningBattle.h"

#include <algorithm>
#include <climits>
#include <cstdlib>

#include "engine/core/Numbers.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/battle/Fighter.h"
#include "game/campaign/TowerOblivion.h"
#include "game/challenges/Challenge.h"
#include "game/challenges/Challenge9FightManager.h"
#include "game/challenges/ChallengeData.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/data/MapData.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr const char* defaultReward = "1,100";  // 100 coins
constexpr const char* arenaStage = "13";
constexpr int firstBossBattle = 5;
constexpr size_t maxBosses = 2;
constexpr int towerIdStep = 100, challengeIdStep = 1000;

Challenge9FightManager& challenges() {
    return *Challenge9FightManager::sharedManager();
}

ColosseumFakePlayerManager& tournaments() {
    return *ColosseumFakePlayerManager::sharedManager();
}

}  // namespace

RunningBattle::RunningBattle(FightKind fightKind)
    : kind(fightKind),
      type(GameApplication::sharedApplication()->battleType),
      battleId(GameApplication::sharedApplication()->battleId),
      mapData(MapData::create(GameApplication::sharedApplication()->mapId)) {
    mapData->loadBattleData(battleId);
    isChallengeBossBattle = type == BattleType::FightChallenge && kind != FightKind::waves &&
                            ChallengeData::isBossBattle(challenges().getSelectedFightChallenge());
}

std::string RunningBattle::stageNumber() const {
    if (type == BattleType::Tournament && kind == FightKind::automatic)
        return std::to_string(tournaments().getStageBackgroundForTournament(tournaments().currentSerial));
    const bool hasOwnStage = type == BattleType::Campaign || kind == FightKind::waves;
    return hasOwnStage && mapData->battleInfo ? mapData->battleInfo->stage : arenaStage;
}

std::string RunningBattle::stagePicture() const {
    const std::string file = "fight-stage-background-" + stageNumber() + ".jpg";
    if (kind == FightKind::waves) return fightFightDragon3StagePath + file;
    const Challenge* challenge = challenges().getSelectedFightChallenge();
    const DBChallengeComponent* component = challenges().selectedComponent();
    if (type == BattleType::FightChallenge && challenge && component)
        return challenge->imageOf("fight_stage_background_" + std::to_string(component->component_order) +
                                  ".jpg");
    return (GameApplication::sharedApplication()->isLowDevice ? fightStageLowResulationPath
                                                              : fightStagePath) +
           file;
}

bool RunningBattle::isTournamentFinal() const {
    return type == BattleType::Tournament && tournaments().isLastBattle(tournaments().currentGroup);
}

bool RunningBattle::isCampaignBoss(size_t opponents) const {
    return type == BattleType::Campaign && battleId >= firstBossBattle && opponents <= maxBosses;
}

std::optional<int> RunningBattle::statusId() const {
    if (type == BattleType::Campaign) return battleId;
    if (type == BattleType::Tower) return battleId * towerIdStep + TowerOblivion::getOblivionLevel();
    if (kind == FightKind::automatic)
        return type == BattleType::Tournament ? std::optional(getTournamentBattleId()) : std::nullopt;
    const Challenge* challenge = challenges().getSelectedFightChallenge();
    if (type == BattleType::FightChallenge && challenge) return challenge->id() + battleId * challengeIdStep;
    return std::nullopt;
}

// Concatenates the numbers of the battle, the group, the tournament and the completed stages.
int RunningBattle::getTournamentBattleId() {
    const int group = tournaments().currentGroup, stages = tournaments().getCompletedStagesOfGroup(group);
    const std::string digits = std::to_string(GameApplication::sharedApplication()->battleId) +
                               std::to_string(group + 1) +
                               std::to_string(tournaments().getRunningTournamentIndex(group)) +
                               (stages < 10 ? "0" : "") + std::to_string(stages);
    return static_cast<int>(std::min<long long>(std::strtoll(digits.c_str(), nullptr, 10), INT_MAX));
}

std::string RunningBattle::screenName() const {
    switch (type) {
        case BattleType::Campaign:
            return "Battle_Campaign";
        case BattleType::Tower:
            return "Battle_Oblivion";
        case BattleType::FightChallenge:
            return "Battle_Challenge9";
        case BattleType::Tournament:
            return "Battle_Colosseum";
        default:
            return "Battle";
    }
}

// Empty when no reward is listed for this type of battle and kind of fight.
std::optional<ResourceList> RunningBattle::listedReward() const {
    const bool isCampaign =
        type == BattleType::Campaign || (type == BattleType::Campaign2 && kind == FightKind::waves);
    if (isCampaign && mapData->battleInfo) return ResourceList(mapData->battleInfo->reward);
    if (type == BattleType::Tower) return TowerOblivion::getResourcesRewardAmount();
    if (type == BattleType::FightChallenge) return challenges().getResourcesRewardAmount();
    if (type == BattleType::Tournament && kind == FightKind::automatic)
        return tournaments().getResourcesRewardAmount();
    return std::nullopt;
}

ResourceList RunningBattle::resourcesRewardAmount() const {
    const auto reward = listedReward();
    if (!reward) return defaultReward;
    if (type != BattleType::Campaign2) return removeBucksFromReward(VIPBonusAmount(*reward));
    return TagManager::getIsWarEndRewardEnabled() ? removeBucksFromReward(*reward) : *reward;
}

ResourceList RunningBattle::VIPBonusAmount(ResourceList reward) {
    for (auto& [resource, amount] : reward) {
        const int percent = resource == ResourceId::coins   ? VIPStatus::getVIPCoinLootPercentage()
                            : resource == ResourceId::foods ? VIPStatus::getVIPFoodLootPercentage()
                                                            : 0;
        const auto plain = static_cast<float>(amount);
        if (percent != 0) amount = static_cast<int>(plain * static_cast<float>(percent) / 100 + plain);
    }
    return reward;
}

ResourceList RunningBattle::removeBucksFromReward(ResourceList reward) {
    std::erase_if(reward, [](const auto& pair) { return pair.first == ResourceId::bucks; });
    return reward;
}

// The column c4 of the challenge's component contains the damage as it is displayed.
int RunningBattle::bossDamage() const {
    const DBChallengeComponent* component =
        isChallengeBossBattle ? challenges().selectedComponent() : nullptr;
    return component ? std::max(engine::toInt(component->c4), 0) / Fighter::healthDisplayFactor : 0;
}

void RunningBattle::storeBossDamage(int damage) const {
    DBChallengeComponent* component = isChallengeBossBattle ? challenges().selectedComponent() : nullptr;
    if (!component) return;
    Trade::change(*component).c4 = std::to_string(damage * Fighter::healthDisplayFactor);
    component->updateDatabase();
}
