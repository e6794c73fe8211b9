// The rules of the dice board: a token walks round a ring of prizes and takes the one it stops on. Each lap lays the
// prizes anew, and the first four laps of an event pay a reward of their own. All of it stands in the settings.
#pragma once

#include <optional>
#include <vector>

#include "game/activities/Prize.h"
#include "game/data/StoredTimer.h"

struct DiceBoard {
    static constexpr int cellCount = 18, startCell = 0, faces = 6, rewardedLaps = 4;
    static constexpr StoredTimer event{"DiceBoard_Event_Start_Time", 86400};
    static constexpr StoredTimer freeRoll{"DiceBoard_Free_Roll_Start_Time", 180};

    struct Roll {
        std::vector<int> path;       // a cell for each pip; those after the start cell are of the new board
        std::optional<int> lap;      // the lap reward that was paid
        std::optional<Prize> prize;  // none on the start cell
    };

    static void loadBoardData();       // a new board unless an event runs
    static void resetDiceRollBoard();  // at an event's end; among the writes of a trade
    // Draws the number, walks and pays, all at once. A free roll starts the event.
    static std::optional<Roll> roll(bool isFree);

    static int getDiceBoardSelectedCellIndex();  // where the token stands
    static int getDiceBoardProgressStatus();     // the steps of this event
    static int lapNumber() { return getDiceBoardProgressStatus() / cellCount + 1; }
    static Prize prizeOf(int cell);
    static Prize lapReward(int lap);  // from 0
    static bool isBoardCellRewardClaimed(int cell);
    static bool isAllBoardCellRewardClaimedCompleted();
};
