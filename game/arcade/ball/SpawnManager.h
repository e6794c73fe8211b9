// Decides when the next thing comes down the ball game's hill and which, and holds the run's speed and flags.
#pragma once

#include "game/arcade/ball/BallCourse.h"

class SpawnManager {
public:
    // The item that is due after this much more time, if any. A key takes a point onto the score.
    const BallCourse::Item* advance(float seconds, int& score);

    int speed = BallCourse::normalSpeed;  // 0 while the run stands still
    bool gameOver = false;
    bool landed = false;  // since the start or the last revival

private:
    int drawItem();

    int obstacleCount = 0;
    static inline float spawnCountdown = 0;  // goes on from run to run
    float powerUpCooldown = 10;
};
