// The tournaments of the colosseum. Three groups, numbered from 0, run one of the 25 each; a group moves on when its last
// stage is won or its time is over. All progress is in the settings.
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
    static int getRunningTournamentIndex(int group);  // as stored
    static int serialOfGroup(int group);              // 1 to 25
    static int getProductIndex(int group) { return serialOfGroup(group) - 1; }
    static int getCurrentElementId(int group);
    static int suggestedElement(int group);           // beats that one
    static std::string getTournamentName(int group);  // in the player's language
    static DBProductInfo bossOf(int serial);          // fought last, and won
    static int getStageBackgroundForTournament(int serial);

    // --- its stages ---
    static int getCompletedStagesOfGroup(int group);
    static int getTargetStagesOfGroup(int group);
    static bool isLastBattle(int group);
    static bool isTournamentCompleteOfGroup(int group);
    static bool isTournamentLocked(int targetStages);  // the longest, until another one was won
    static int stageFood(int group);

    // --- its time, which runs only while the player's level lets him play ---
    static int openingLevel(int group);
    static int periodOf(int group);
    static int secondsLeft(int group);
    static int secondsToNext();  // until the first group moves on
    // Begins the group's period, or ends it when it is over. True when a new tournament has begun.
    static bool checkGroupTimer(int group);
    static bool moveOn();  // the same for all groups: true when any has begun a new one

    // --- the fight ---
    void select(int group);
    void createFightDetails() const;  // the opponents of the next stage
    ResourceList getResourcesRewardAmount() const;
    void colosseumStageFinishOfGroup(int group) const;

    int currentGroup = 1, currentSerial = 1;  // the last that was selected
};
