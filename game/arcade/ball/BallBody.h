// The player's ball: its jump, its shield and boost, its burst and its return. Its tag tells its state. What a contact
// means for the run is the play scene's affair.
#pragma once

#include <functional>

#include "game/arcade/ball/BallCourse.h"

class BallBody : public Node {
public:
    // `revived` runs whenever the ball turns immune: after a death, a popped shield, or a power-up that has run out.
    static BallBody* create(std::function<void()> revived) { return make<BallBody>(std::move(revived)); }
    bool init(std::function<void()> revived);

    void jump();
    void land();
    void powerUp(BallTag::Tag kind);
    void death();
    void destruction(const std::string& picture, Vec2 place);  // a burst of that picture, in the parent
    void revive();

private:
    void endImmunity();

    std::function<void()> whenRevived;
    bool isOnGround = false;
    WeakPtr<PhysicsBody> body;
    WeakPtr<Node> animation, shadow, powerOverlay;
};
