#include "game/arcade/ball/SpawnManager.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"

namespace {

constexpr int pointsForKey = 75;
constexpr float secondsBetweenPowerUps = 7.5f;

}  // namespace

const BallCourse::Item* SpawnManager::advance(float seconds, int& score) {
    powerUpCooldown = std::max(powerUpCooldown - seconds, 0.f);
    spawnCountdown -= static_cast<float>(speed) * seconds / BallCourse::normalSpeed;
    if (spawnCountdown > 0 || speed <= 0) return nullptr;
    const bool keyDue = score > 0 && score % pointsForKey == 0;
    if (keyDue) ++score;
    const BallCourse::Item& item = BallCourse::items[keyDue ? BallCourse::keyIndex : randomItem()];
    if (GameApplication::isTestMode()) logLine("obstacle added {}", obstacleCount);
    ++obstacleCount;
    spawnCountdown = item.spawnDelay;
    return &item;
}

int SpawnManager::randomItem() {
    const bool withPowerUps = TagManager::getBJPowerEnable() && powerUpCooldown <= 0;
    const int index = Random::between(0, withPowerUps ? BallCourse::lastPowerUp : BallCourse::lastPlainItem);
    if (index > BallCourse::lastPlainItem) powerUpCooldown = secondsBetweenPowerUps;
    return index;
}
