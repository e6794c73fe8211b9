// The keys of the chest board. The ball game and won battles give them too, and one comes free some minutes after the
// last was used.
#pragma once

#include "game/data/StoredTimer.h"

struct ChestKeys {
    static constexpr int mostKeys = 3;
    static constexpr StoredTimer freeKey{"PGBoardFreeKeyTime", 180};

    static int getUnlockedKeysAmount();
    static void setUnlockedKeysAmount(int keys);
    static void addUnlockedKeysAmount(int keys);  // up to the most; the HUD's button follows
    static bool isUnlockedKeysFulled() { return getUnlockedKeysAmount() == mostKeys; }

    static bool isFreeClaimEnabled();
    static int getPGBoardFreeKeyRemainingTime();  // 0 while a key is held
    // Gives the free key when it is due, one however long the player was away.
    static void creditFreeKey();
    // The board's own changes, after which the wait for the free key begins anew.
    [[nodiscard]] static bool changeKeys(int by);
};
