#include "game/campaign/BattleResult.h"

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/TagManager.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/campaign/CampaignProgress.h"
#include "game/campaign/MapDesign.h"
#include "game/campaign/TowerOblivion.h"
#include "game/challenges/Challenge9FightManager.h"
#include "game/challenges/ColosseumFakePlayerManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Trade.h"
#include "game/data/UnclaimedReward.h"
#include "game/goals/Goal.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/store/PiggyBankManager.h"
#include "game/ui/RewardQueue.h"

namespace {

const int piggyBankGems = 5;

// How the victories of a mode are counted and reported.
struct Tally {
    BattleType mode;
    PassGoalType passGoal;
    std::string_view countKey, event;  // empty where victories aren't counted
};
constexpr Tally tallies[] = {
    {BattleType::Campaign, PassGoalType::campaignWin, battleIdKey, "battle_complete_"},
    {BattleType::Campaign2, PassGoalType::secondCampaignWin, dodoRaroBattleIdKey,
     "dodoraro_battle_complete_"},
    {BattleType::Tournament, PassGoalType::tournamentWin, tournamentBattleIdKey,
     "tournament_battle_complete_"},
    {BattleType::Tower, PassGoalType::towerWin, {}, {}},
};

// True for the first five victories, then for the 10th, 15th and 20th.
bool isReported(int victory) {
    return victory <= 5 || (victory <= 20 && victory % 5 == 0);
}

void countVictory(const Tally& tally) {
    RoyalPassManager::checkGoalComplition(tally.passGoal, 1);
    if (tally.countKey.empty()) return;
    const int victory = engine::Settings::getInt(tally.countKey) + 1;
    engine::Settings::setInt(tally.countKey, victory);
    if (!isReported(victory)) return;
    Trade::afterCommit([event = std::string(tally.event) + std::to_string(victory)] {
        PLOMNetworking::getInstance()->sendCustomEvent(event);
    });
}

// Stores a victory in the first campaign, despite the number in the function's name. Returns the kind of the
// rescued dragon, 0 when none.
int updateBattleCampaign2(MapData& fought) {
    const int battle = fought.currentBattleId();
    const bool isFirstVictory = fought.myBattle && fought.myBattle->is_claim == 0;
    int rescuedKind = 0;
    if (isFirstVictory && TagManager::getRescueMeEnable() && MapDesign::canShowRescueProductInMap(battle)) {
        rescuedKind = MapDesign::getRescueProduct(battle);
        RewardQueue::give({.dragons = {rescuedKind}, .isShownLater = true});
    }
    PiggyBankManager::addGemsInPiggyBankGems(piggyBankGems, PiggyBankRewardType::battleWin);
    CampaignProgress::updateBattleCampaign(fought);
    // Reported in the same transaction, because a won battle can't be repeated for its goal.
    Goal::checkGoalCompletion(GoalType::winBattle, std::to_string(battle));
    return rescuedKind;
}

// Returns whether it was the final, whose reward is revealed with the prize instead of being claimed.
bool updateBattleTournament(const ResourceList& reward) {
    ColosseumFakePlayerManager* tournaments = ColosseumFakePlayerManager::sharedManager();
    const bool winsTournament = tournaments->isLastBattle(tournaments->currentGroup);
    if (winsTournament)
        RewardQueue::give({.resources = reward,
                           .dragons = {tournaments->bossOf(tournaments->currentSerial).productid},
                           .isShownLater = true},
                          {"AfterFight", "Claim"});
    tournaments->colosseumStageFinishOfGroup(tournaments->currentGroup);
    return winsTournament;
}

}  // namespace

bool BattleResult::storeVictory(const std::function<void()>& more) {
    const bool isStored = Trade::write([&] {
        for (const Tally& tally : tallies)
            if (tally.mode == mode()) countVictory(tally);
        switch (mode()) {
            case BattleType::Campaign:
                rescuedKind = updateBattleCampaign2(*mapData);
                break;
            case BattleType::Campaign2:
                CampaignProgress::updateBattleCampaign2Data(*mapData);
                break;
            case BattleType::Tower:
                TowerOblivion::updateWinLevel();
                break;
            case BattleType::FightChallenge:
                updateChallenge9Data();
                break;
            case BattleType::Tournament:
                winsTournament = updateBattleTournament(reward);
                break;
        }
        if (!winsTournament) UnclaimedReward::save(reward);
        if (more) more();
    });
    if (!isStored) {
        rescuedKind = 0;
        winsTournament = false;
        reward.clear();
    }
    return isStored;
}

void BattleResult::updateChallenge9Data() const {
    if (isWon) {
        Challenge9FightManager* challenges = Challenge9FightManager::sharedManager();
        const int id = challenges->getSelectedChallengeId();
        challenges->setChallengeCompleteComponent(
            challenges->getChallengeCompleteComponentWithChallengeId(id) + 1, id);
    }
    if (storeBossResult) storeBossResult(isWon);
}
