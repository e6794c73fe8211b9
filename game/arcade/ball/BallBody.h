// The player's ball: jump, shield, boost, destruction and revival. Its tag is its state (BallTag).
// JumpGameScene handles its contacts.
#pragma once

#include <functional>

#include "game/arcade/ball/BallCourse.h"

class BallBody : public Node {
public:
    // `becameImmune` is called after a revival, a lost shield or the end of a power-up.
    static BallBody* create(std::function<void()> becameImmune) {
        return make<BallBody>(std::move(becameImmune));
    }
    bool init(std::function<void()> becameImmune);

    void jump();
    void land();
    void powerUp(BallTag::Tag kind);
    void death();
    void destruction(const std::string& picture, Vec2 place);  // a burst; `place` is in the parent's space
    void revive();  // ends a power-up, and makes the ball immune for a moment

private:
    void endImmunity();

    std::function<void()> whenImmune;
    bool isOnGround = false;
    WeakPtr<PhysicsBody> body;
    WeakPtr<Node> animation, shadow, powerOverlay;
};
