// The piggy bank: a jar that play fills with gems and that the player breaks for fewer gems than it holds. It grows with
// each of the five breaks of a fifteen-day window. The fifth break, or the first after the window, begins it all again: a jar
// is never taken away, however long the player needs.
//
// Its state is in the settings. The node belongs to the HUD, which shows the bank while it is there.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

enum class PiggyBankRewardType { battleWin = 1, minigameWin = 2, evolution = 3, levelUp = 4 };

class PiggyBankManager : public Node {
public:
    struct Jar {
        int gems = 0, capacity = 0, price = 0;
        int claimCount = 0;  // breaks in this window
        int timeLeft = 0;    // of the window
        bool isClaimed = false;

        bool isFull() const { return gems >= capacity; }
    };
    static constexpr int maximumGems = 600, minimumClaimGems = 50;

    static PiggyBankManager* sharedManager();
    static bool isOnHud();
    bool init() override;

    // As it is now. Begins the first window.
    static Jar loadPiggyBankGems();
    // A battle brings 5, a minigame or an evolution 3, a level 1. Nothing before the minigames' level.
    static void addGemsInPiggyBankGems(int gems, PiggyBankRewardType source);
    // Pays the price, grants the gems and puts up the next jar, in one step. False when it isn't full or can't be paid.
    static bool breakJar();

    static void loadPiggyBankPanel();
    // A hidden button of its own at the island's edge. As it is, the bank is one of the HUD's shortcuts instead.
    static Node* loadHudButton();
};
