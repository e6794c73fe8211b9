#include "game/challenges/ColosseumFakePlayerManager.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/GemPrice.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/challenges/TournamentOpponents.h"
#include "game/data/DBElementFactor.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Elements.h"
#include "game/data/PlayerState.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/Goal.h"

namespace {

namespace Settings = engine::Settings;

struct Tournament {
    int boss, element, background;
};
// In the order of their serial numbers, which begin with 1. The posters show the same bosses.
constexpr Tournament tournaments[] = {
    {3003, 2, 10}, {3018, 4, 9},  {2976, 5, 14}, {5927, 1, 8},   {2973, 2, 10}, {5926, 5, 7},   {2969, 3, 6},
    {3005, 1, 8},  {3004, 2, 10}, {5904, 6, 13}, {5916, 11, 11}, {2858, 5, 12}, {5933, 4, 8},   {2982, 2, 10},
    {5933, 3, 5},  {5925, 6, 4},  {5928, 4, 16}, {3001, 5, 18},  {2987, 5, 4},  {2969, 11, 13}, {2888, 2, 10},
    {5936, 5, 16}, {2172, 4, 15}, {3008, 2, 10}, {5900, 4, 17}};

struct Food {
    const char* baseKey;  // setting with a base amount that grows with the stage; if unset, `plain` is paid
    int plain;
    float growth[3];  // indexed by TournamentStage::band()
};
constexpr Food threeDaysFood{"threedaysrewardkey", 560, {0.25f, 0.35f, 0.5f}},
    fiveDaysFood{"fivedaysrewardkey", 175, {0.1f, 0.2f, 0.3f}};

struct Group {
    const char *stageKey, *indexKey, *timeKey;
    int stages, days;
    Food food;
    std::vector<int> serials;
};
const Group groupTable[] = {{"group1currentstagekey",
                             "firstgroupindexkey",
                             "firstgrouptimekey",
                             7,
                             3,
                             threeDaysFood,
                             {1, 2, 6, 14, 17, 18, 24, 25, 22}},
                            {"group2currentstagekey",
                             "secondgroupindexkey",
                             "secondgrouptimekey",
                             10,
                             3,
                             threeDaysFood,
                             {3, 5, 13, 12, 21, 23, 19, 9}},
                            {"group3currentstagekey",
                             "thirdgroupindexkey",
                             "thirdgrouptimekey",
                             15,
                             5,
                             fiveDaysFood,
                             {4, 7, 8, 10, 11, 15, 16, 20}}};
constexpr int third = 2, thirdOpeningLevel = 15;
constexpr const char* anyWonKey = "isCompletedAnyGroupTournament";

const Group& groupOf(int group) {
    return groupTable[group == 0 || group == 1 ? group : third];
}

const Tournament& tournamentOf(int serial) {
    return tournaments[std::clamp(serial, 1, static_cast<int>(std::size(tournaments))) - 1];
}

int indexAfter(int index, const Group& group) {
    const int count = static_cast<int>(group.serials.size());
    return (index % count + 1) % count;
}

// Returns the next index of the third group. Below level 18 it alternates between two tournaments that suit
// the player's level; below level 7 it doesn't change.
int thirdIndexAfter(int index) {
    const int level = PlayerState::currentUser->level;
    if (level < 7) return index;
    if (level < 10) return index == 1 ? 5 : 1;
    if (level < 14) return index == 4 ? 7 : 4;
    if (level < 18) return index == 6 ? 3 : 6;
    return index == 0 ? 2 : indexAfter(index, groupOf(third));
}

int effectiveIndex(int group) {
    const int stored = Settings::getInt(groupOf(group).indexKey);
    if (group != third) return stored;
    return stored == 0 ? 1 : thirdIndexAfter(stored);
}

}  // namespace

ColosseumFakePlayerManager* ColosseumFakePlayerManager::sharedManager() {
    return singleton<ColosseumFakePlayerManager>();
}

void ColosseumFakePlayerManager::init() {
    updateUserInfo("ColosseumFakePlayerManager");
}

int ColosseumFakePlayerManager::getRunningTournamentIndex(int group) {
    return Settings::getInt(groupOf(group).indexKey);
}

int ColosseumFakePlayerManager::serialOfGroup(int group) {
    const std::vector<int>& serials = groupOf(group).serials;
    const int index = effectiveIndex(group);
    return serials[index > 0 && index < std::ssize(serials) ? index : 0];
}

int ColosseumFakePlayerManager::getCurrentElementId(int group) {
    return tournamentOf(serialOfGroup(group)).element;
}

int ColosseumFakePlayerManager::suggestedElement(int group) {
    return std::max(1, DBElementFactor::weakElementOfElement(getCurrentElementId(group)));
}

std::string ColosseumFakePlayerManager::getTournamentName(int group) {
    return localized("%@ Tournament", Elements::nameOfElement(getCurrentElementId(group)));
}

DBProductInfo ColosseumFakePlayerManager::bossOf(int serial) {
    return DBProductInfo::create(tournamentOf(serial).boss);
}

int ColosseumFakePlayerManager::getStageBackgroundForTournament(int serial) {
    return tournamentOf(serial).background;
}

// --- stages ---

int ColosseumFakePlayerManager::getCompletedStagesOfGroup(int group) {
    return Settings::getInt(groupOf(group).stageKey);
}

int ColosseumFakePlayerManager::getTargetStagesOfGroup(int group) {
    return groupOf(group).stages;
}

bool ColosseumFakePlayerManager::isLastBattle(int group) {
    return getCompletedStagesOfGroup(group) >= getTargetStagesOfGroup(group) - 1;
}

bool ColosseumFakePlayerManager::isTournamentCompleteOfGroup(int group) {
    return getCompletedStagesOfGroup(group) == getTargetStagesOfGroup(group);
}

bool ColosseumFakePlayerManager::isTournamentLocked(int targetStages) {
    return targetStages == groupOf(third).stages && !Settings::getBool(anyWonKey);
}

int ColosseumFakePlayerManager::stageFoodReward(int group) {
    const Food& food = groupOf(group).food;
    const int base = Settings::getInt(food.baseKey);
    if (base < 1) return food.plain;
    const TournamentStage stage{getCompletedStagesOfGroup(group), getTargetStagesOfGroup(group)};
    return static_cast<int>(static_cast<float>(base) * (1 + food.growth[stage.band()]));
}

// --- time ---

int ColosseumFakePlayerManager::openingLevel(int group) {
    return group == third ? thirdOpeningLevel : TagManager::colosseumFightUnlockLevel();
}

int ColosseumFakePlayerManager::periodOf(int group) {
    return groupOf(group).days * daySeconds;
}

int ColosseumFakePlayerManager::secondsLeft(int group) {
    return secondsLeftOf(periodOf(group), startStamp(groupOf(group).timeKey, monthAhead));
}

bool ColosseumFakePlayerManager::checkGroupTimers() {
    bool anyStarted = false;
    for (int group = 0; group < groups; ++group) anyStarted |= checkGroupTimer(group);
    return anyStarted;
}

int ColosseumFakePlayerManager::secondsToNext() {
    int seconds = secondsLeft(0);
    for (int group = 1; group < groups; ++group)
        if (!isTournamentLocked(getTargetStagesOfGroup(group)))
            seconds = std::min(seconds, secondsLeft(group));
    return seconds;
}

bool ColosseumFakePlayerManager::checkGroupTimer(int group) {
    const Group& definition = groupOf(group);
    const bool hasBegun = Settings::getInt(definition.timeKey) != 0;
    if (hasBegun && secondsLeft(group) == 0)
        return Trade::write([&] {
            const int index = effectiveIndex(group);
            Settings::setInt(definition.timeKey, getTime());
            Settings::setInt(definition.indexKey,
                             group == third ? thirdIndexAfter(index) : indexAfter(index, definition));
            Settings::setInt(definition.stageKey, 0);
        });
    if (!hasBegun || PlayerState::currentUser->level < openingLevel(group))
        Settings::setInt(definition.timeKey, getTime());
    return false;
}

// --- the fight ---

void ColosseumFakePlayerManager::select(int group) {
    currentGroup = group;
    currentSerial = serialOfGroup(group);
}

void ColosseumFakePlayerManager::createFightDetails() const {
    const Tournament& tournament = tournamentOf(currentSerial);
    TournamentOpponents::create(
        {getCompletedStagesOfGroup(currentGroup), getTargetStagesOfGroup(currentGroup)}, tournament.element,
        tournament.boss);
}

ResourceList ColosseumFakePlayerManager::getResourcesRewardAmount() const {
    const ResourceList reward = "1,0;2," + std::to_string(stageFoodReward(currentGroup)) + ";-1,0;3,0;4,0";
    return PlayerState::bucksOnlyPrices ? getBucksOnlyPrice(reward, 0) : reward;
}

void ColosseumFakePlayerManager::colosseumStageFinishOfGroup(int group) const {
    const Group& definition = groupOf(group);
    if (!isLastBattle(group))
        return Settings::setInt(definition.stageKey, getCompletedStagesOfGroup(group) + 1);
    (void)Trade::write([&] {
        Settings::setInt(definition.indexKey, indexAfter(getRunningTournamentIndex(group), definition));
        Goal::checkGoalCompletion(GoalType::winTournament, std::to_string(currentSerial));
        TournamentOpponents::resetReferenceLevel();
        Settings::setBool(anyWonKey, true);
        DailyTaskData::currentDailyTaskComplete(DailyTaskType::winTournament);
        Settings::setInt(definition.stageKey, 0);
    });
}
