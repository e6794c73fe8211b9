// The pin game in the mine, played every sixth time: set off the bomb, then let the gold run into the cart.
#pragma once

#include "game/minigames/pins/PinGame.h"

class PullThePin : public PinGame {
public:
    // Opens the next level, in the tower or the mine.
    static void loadPullThePinLevel();

    static PullThePin* create() { return make<PullThePin>(); }
    bool init() override;

    // Adds the wizard as a spectator. Currently unused.
    void loadWizard();

private:
    enum Key { gateKey, goldKey, trapKey, bombKey, keyCount };

    void showPit();
    void loadDragon();
    void loadSprites();
    void loadPhysicsBodies(float pitFloor);

    bool fingerDown(Vec2 place) override;
    void pull(Key key);
    void explosion();
    void loadBombEx();
    void showBoom();

    bool bombKeyPulled = false, trapKeyPulled = false;
    Vec2 blastPlace;  // place of the explosion; `bomb` itself falls on, out of view
    WeakPtr<Sprite> keys[keyCount], cart, bomb;
    WeakPtr<Node> keyColliders[keyCount];
};
