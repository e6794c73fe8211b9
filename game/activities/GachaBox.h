// The rules of the gacha box: the player excludes three of fifteen prizes, the rest are shuffled into boxes,
// and he has an hour to open them one by one. The state is stored in the settings.
#pragma once

#include <optional>

#include "game/activities/Prize.h"
#include "game/data/StoredTimer.h"

struct GachaBox {
    enum BOX_STATUS { BOX_AVAILABLE = 0, BOX_HIDDEN = 1, BOX_EXCLUDED = 2, BOX_RECEIVED = 3 };

    static constexpr int boxCount = 15, exclusions = 3;
    static constexpr StoredTimer event{"GachaBox_Event_Start_Time", 3600};
    static constexpr StoredTimer freeBox{"GachaBox_Free_Box_Open_Start_Time", 180};

    static void loadGachaBoxData();   // creates a new board unless an event is running
    static void resetGachaBoxData();  // call it in a transaction

    static Prize prizeOf(int position);
    static BOX_STATUS getBoxCellStatus(int position);
    static void setBoxCellStatus(int position, BOX_STATUS status);
    static int getBoxCellTotalStatus(BOX_STATUS status);  // number of boxes with this status
    static bool getGachaBoxRewardClaimStart();            // whether the boxes are covered
    static bool canBoxOpenFree();

    // Covers and shuffles the boxes, and starts the event.
    [[nodiscard]] static bool startOpening();
    // Pays the prize in a covered box and marks the box as opened. Empty when the box can't be opened.
    static std::optional<Prize> openBox(int position, bool isFree);
};
