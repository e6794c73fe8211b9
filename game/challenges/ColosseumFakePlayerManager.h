// The colosseum's tournaments. Each of three groups, numbered from 0, runs one of 25 tournaments and starts
// its next one when the last stage is won or the time is over. Stored in the settings.
#pragma once

#include <string>
#include <vector>

#include "game/data/DBProductInfo.h"
#include "game/data/ResourceList.h"

class ColosseumFakePlayerManager {
public:
    static constexpr int groups = 3;
    static ColosseumFakePlayerManager* sharedManager();
    void init();

    // --- the running tournament of a group ---
    // The stored index in the group's list of tournaments. Use serialOfGroup to find the running tournament:
    // in the last group it also depends on the player's level.
    static int getRunningTournamentIndex(int group);
    static int serialOfGroup(int group);  // number of the running tournament, 1 to 25
    // The running tournament's number, counted from 0.
    static int getProductIndex(int group) { return serialOfGroup(group) - 1; }
    static int getCurrentElementId(int group);
    static int suggestedElement(int group);           // strong against the tournament's element
    static std::string getTournamentName(int group);  // translated
    static DBProductInfo bossOf(int serial);          // the last opponent, and the prize
    static int getStageBackgroundForTournament(int serial);

    // --- its stages ---
    static int getCompletedStagesOfGroup(int group);
    static int getTargetStagesOfGroup(int group);
    static bool isLastBattle(int group);
    static bool isTournamentCompleteOfGroup(int group);
    static bool isTournamentLocked(int targetStages);  // the longest is locked until another one has been won
    static int stageFoodReward(int group);             // the reward for winning the next stage

    // --- its time, which starts when the player's level is high enough to take part ---
    static int openingLevel(int group);
    static int periodOf(int group);
    static int secondsLeft(int group);
    static int secondsToNext();  // the shortest time left of all unlocked groups
    // Starts the group's period, or ends an expired one. True when a new tournament has started.
    static bool checkGroupTimer(int group);
    static bool checkGroupTimers();  // true when any group has started a new tournament

    // --- the fight ---
    void select(int group);
    void createFightDetails() const;  // creates the opponents of the next stage
    ResourceList getResourcesRewardAmount() const;
    void colosseumStageFinishOfGroup(int group) const;  // stores a victory

    int currentGroup = 1, currentSerial = 1;  // of the tournament selected last
};
