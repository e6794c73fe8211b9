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
    // Pulling `trapPin` before `bombPin` loses the game.
    enum Pin { gatePin, goldPin, trapPin, bombPin, pinCount };

    void showPit();
    void loadDragon();
    void loadSprites();
    void loadPhysicsBodies(float pitFloor);

    bool fingerDown(Vec2 place) override;
    void pull(Pin pin);
    void explosion();
    void loadBombEx();  // lets the explosion push the coins aside
    void showBoom();    // shows "BOOM" and loses the game

    bool bombKeyPulled = false, trapKeyPulled = false;  // whether bombPin and trapPin were pulled
    Vec2 blastPlace;  // place of the explosion; the node `bomb` keeps falling, invisibly
    WeakPtr<Sprite> pins[pinCount], cart, bomb;
    WeakPtr<Node> pinColliders[pinCount];
};
