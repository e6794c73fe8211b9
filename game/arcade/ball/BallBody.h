// The player's ball: jump, shield, boost, destruction and revival. Its tag is its state. The play scene
// decides what contacts mean.
#pragma once

#include <functional>

#include "game/arcade/ball/BallCourse.h"

class BallBody : public Node {
public:
    // `revived` is called when the ball becomes immune: after a revival, a lost shield or a used power-up.
    static BallBody* create(std::function<void()> revived) { return make<BallBody>(std::move(revived)); }
    bool init(std::function<void()> revived);

    void jump();
    void land();
    void powerUp(BallTag::Tag kind);
    void death();
    void destruction(const std::string& picture, Vec2 place);  // a burst; `place` is in the parent's space
    void revive();

private:
    void endImmunity();

    std::function<void()> whenRevived;
    bool isOnGround = false;
    WeakPtr<PhysicsBody> body;
    WeakPtr<Node> animation, shadow, powerOverlay;
};
