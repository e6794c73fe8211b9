// The rules of the dice board: a token moves around a ring of prizes and wins the one where it stops. Each
// lap has new prizes; the first four laps of an event give an additional reward. The state is in the
// settings.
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
        std::vector<int> path;       // the visited cells; those after the start cell are on the new board
        std::optional<int> lap;      // index of the additional lap reward, if one was paid
        std::optional<Prize> prize;  // empty on the start cell
    };

    static void loadBoardData();  // creates a board if none is in use; fits the prizes to the player's level
    static void resetDiceRollBoard();  // at the end of an event; call it in a transaction
    // Rolls the die, moves the token and pays the prize, in one transaction. A free roll starts the event.
    static std::optional<Roll> roll(bool isFree);

    static int getDiceBoardSelectedCellIndex();  // position of the token
    static int getDiceBoardProgressStatus();     // total number of steps in this event
    // Starts at 1.
    static int lapNumber() { return getDiceBoardProgressStatus() / cellCount + 1; }
    static Prize prizeOf(int cell);
    static Prize lapReward(int lap);  // `lap` starts at 0
    static bool isBoardCellRewardClaimed(int cell);
    static bool isAllBoardCellRewardClaimedCompleted();
};
