// A row of shortcuts that slides out beside the HUD's expand button: jigsaw, reward wheel, ball jump and, once there is
// one, the piggy bank. The HUD owns it; a touch on the island closes it.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class ExpandButtonManager : public Node {
public:
    static ExpandButtonManager* create() { return make<ExpandButtonManager>(); }
    static ExpandButtonManager* sharedManager();  // null before the HUD has one
    bool init() override;
    void onClose() override;
    // Before the ball jump game opens. One is shown when its title closes; players who have bought something see none.
    static void prepareInterstitial();

    void showExpandPanel();  // or closes it
    void hideExpandPanel();

private:
    enum Shortcut { jigsaw = 1, rewardWheel = 2, ballJump = 3, piggyBank = 4 };

    void loadContents();
    void loadButtons();
    void openShortcut(Shortcut which);

    bool isPanelOpen = false;
    WeakPtr<Node> clipNode, panelSprite;
};
