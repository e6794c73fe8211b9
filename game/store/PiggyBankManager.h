// The piggy bank: a jar that fills with gems while playing and that the player can break for a price lower
// than its content. A period lasts fifteen days; each time the jar is broken in it, the next jar is larger.
// After the fifth jar, or the first one broken after the period, a new period begins with the smallest jar. A
// jar never expires.
//
// Its state is in the settings. The HUD shows the bank only while it contains this node.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

enum class PiggyBankRewardType { battleWin = 1, minigameWin = 2, evolution = 3, levelUp = 4 };

class PiggyBankManager : public Node {
public:
    struct Jar {
        int gems = 0, capacity = 0, price = 0;
        int claimCount = 0;      // number of jars broken in this period
        int timeLeft = 0;        // seconds until the end of this period
        bool isClaimed = false;  // currently never set to true

        bool isFull() const { return gems >= capacity; }
    };
    static constexpr int maximumGems = 600, minimumClaimGems = 50;

    static PiggyBankManager* sharedManager();
    static bool isOnHud();
    bool init() override;

    // The current state. Starts the first period if necessary.
    static Jar loadPiggyBankGems();
    // `gems` is 5 for a battle, 3 for a minigame or evolution, 1 for a level. Adds nothing until minigames
    // are unlocked, and never more than the jar can hold.
    static void addGemsInPiggyBankGems(int gems, PiggyBankRewardType source);
    // Takes the price, grants the gems and creates the next jar in one transaction. False if the jar isn't
    // full or the player can't pay.
    static bool breakJar();
    // Marks a button that leads to the bank while the jar is full and the player can pay.
    static void addMark(Node& button);

    static void loadPiggyBankPanel();
    // An optional, initially hidden button at the island's edge. Currently unused: the bank is one of the
    // HUD's shortcuts.
    static Node* loadHudButton();
};
