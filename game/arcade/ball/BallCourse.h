// The rules of the ball game's course: the objects on the hill, their speed, and the ball's movement. Lengths
// are in design points. Velocities and gravity refer to world time, which runs `speed` times faster than real
// time.
#pragma once

#include <string_view>

#include "engine/physics/PhysicsBody.h"
#include "game/EngineNames.h"

// Tags of the nodes on the course. The ball's tag is its state.
namespace BallTag {
enum Tag : int {
    ground = 0,
    obstacle = 1,
    wall = 3,  // removes items that have left the screen
    ball = 20,
    coin = 50,
    key = 60,
    ringBack = 100,
    immune = 333,
    shield = 777,
    boost = 778
};
}

namespace BallCourse {

inline constexpr int normalSpeed = 12, boostSpeed = 36, maxJumps = 3;
inline constexpr float gravity = -30, jumpImpulse = 96.6f, ballScale = 1.2f, ballRadius = 40;
inline constexpr Vec2 itemVelocity{-36.24f, -10.344f};
inline constexpr float slope = itemVelocity.y / itemVelocity.x;

struct Item {
    std::string_view name;  // name of its picture and its shapes
    float spawnDelay;       // seconds until the next item at normal speed
    float heightOffset;     // additional height above the hill
    BallTag::Tag tag = BallTag::obstacle;
};
// Power-ups and the key must be last: lastPlainItem and lastPowerUp limit the random choice.
inline constexpr Item items[] = {
    {"small", 0.7f, 0},
    {"medsmall", 0.5f, 25},
    {"medium", 1.2f, 75},
    {"large", 1.2f, 150},
    {"234", 2.1f, 250},
    {"121", 1.75f, 125},
    {"122222", 2.6f, 225},
    {"23", 1.75f, 137.5f},
    {"322", 1.75f, 150},
    {"2223", 2.5f, 250},
    {"34", 1.75f, 200},
    {"22", 1.75f, 50},
    {"33", 1.75f, 187.5f},
    {"ring", 1.25f, 187.5f},
    {"menuCoin", 0.5f, 0, BallTag::coin},
    {"menuCoin", 0.5f, 0, BallTag::coin},
    {"shield", 1.75f, 50, BallTag::shield},
    {"boost", 1.75f, 50, BallTag::boost},
    {"menuKey", 0.5f, 0, BallTag::key},
};
inline constexpr int keyIndex = std::size(items) - 1, lastPowerUp = keyIndex - 1,
                     lastPlainItem = keyIndex - 3;

// These functions create physics bodies. `scale` is the window's scale. `foot` is where the ball touches the
// ground.
void addGround(Node& parent, Vec2 foot, float scale);
PhysicsBody* addBallBody(Node& ball, float scale);
// Adds an item `distance` to the right of the foot. Items follow the same path from any distance.
void addItem(Node& parent, const Item& item, Vec2 foot, float distance, float scale);

}  // namespace BallCourse
