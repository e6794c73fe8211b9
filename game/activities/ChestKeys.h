// The keys for the chest board. They are also won in the ball game and in battles; the player gets a free one
// some minutes after using the last one.
#pragma once

#include "game/data/StoredTimer.h"

struct ChestKeys {
    static constexpr int maxKeys = 3;
    static constexpr StoredTimer freeKey{"PGBoardFreeKeyTime", 180};

    static int getUnlockedKeysAmount();
    static void setUnlockedKeysAmount(int keys);
    static void addUnlockedKeysAmount(int keys);  // limited to the maximum; updates the HUD's button
    static bool isUnlockedKeysFulled() { return getUnlockedKeysAmount() == maxKeys; }

    static bool isFreeClaimEnabled();
    static int getPGBoardFreeKeyRemainingTime();  // 0 while the player has a key
    // Adds the free key if it is due; only one, however long the player was away. Starts the waiting time
    // again if the player still has a key, or if it was never started.
    static void creditFreeKey();
    // For the board itself: adds `by` keys and restarts the waiting time for the free key.
    [[nodiscard]] static bool changeKeys(int by);
};
