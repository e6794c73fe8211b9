// Chooses the next object on the ball game's hill and when it appears; also stores the run's speed and flags.
#pragma once

#include "game/arcade/ball/BallCourse.h"

class SpawnManager {
public:
    // Advances the time and returns the next item if it is due. A new key adds a point to `score`, so that
    // the next one isn't due immediately.
    const BallCourse::Item* advance(float seconds, int& score);

    int speed = BallCourse::normalSpeed;  // 0 while the run is stopped
    bool gameOver = false;
    bool landed = false;  // whether the ball has landed since the start or the last revival

private:
    int randomItem();

    int obstacleCount = 0;                   // number of items so far, for the log
    static inline float spawnCountdown = 0;  // kept between runs
    float powerUpCooldown = 10;
};
