// A row of shortcuts that slides out beside the HUD's expand button: jigsaw, reward wheel, ball jump and, if
// there is one, the piggy bank. Owned by the HUD; a touch on the island closes it.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class ExpandButtonManager : public Node {
public:
    static ExpandButtonManager* create() { return make<ExpandButtonManager>(); }
    static ExpandButtonManager* sharedManager();  // null until the HUD has created it
    bool init() override;
    void onClose() override;
    // Call it before the ball jump game opens: loads an interstitial, unless one is loaded or the player has
    // bought something.
    static void prepareInterstitial();

    void showExpandPanel();  // or closes it, if it is open
    void hideExpandPanel();

private:
    enum Shortcut { jigsaw = 1, rewardWheel = 2, ballJump = 3, piggyBank = 4 };

    void loadContents();
    void loadButtons();
    void openShortcut(Shortcut which);

    bool isPanelOpen = false;
    WeakPtr<Node> clipNode, panelSprite;
};
