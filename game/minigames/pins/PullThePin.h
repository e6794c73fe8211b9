// The pin game in the mine, played every sixth time: set off the bomb first, then let the gold run into the cart.
#pragma once

#include "game/minigames/pins/PinGame.h"

class PullThePin : public PinGame {
public:
    // Opens the pin game whose turn it is.
    static void loadPullThePinLevel();

    static PullThePin* create() { return make<PullThePin>(); }
    bool init() override;

    // The wizard as an onlooker. No mine has him so far.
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
    Vec2 blastPlace;  // the bomb shrinks to nothing there, and what is left of it falls out of the picture
    WeakPtr<Sprite> keys[keyCount], cart, bomb;
    WeakPtr<Node> keyColliders[keyCount];
};
