#include "game/activities/ChestKeys.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/app/TagManager.h"
#include "game/data/Trade.h"
#include "game/park/GameHud.h"

namespace {

constexpr const char* keysKey = "puzzleGameUnlockedKeysAmount";
constexpr int firstKeys = 2;

}  // namespace

int ChestKeys::getUnlockedKeysAmount() {
    return Settings::getInt(keysKey, firstKeys);
}

void ChestKeys::setUnlockedKeysAmount(int keys) {
    Settings::setInt(keysKey, keys);
}

void ChestKeys::addUnlockedKeysAmount(int keys) {
    const std::int64_t sum = std::int64_t{std::max(getUnlockedKeysAmount(), 0)} + keys;
    setUnlockedKeysAmount(static_cast<int>(std::clamp<std::int64_t>(sum, 0, maxKeys)));
    Trade::afterCommit([] {
        if (GameHud* hud = GameHud::current()) hud->freeRewardsAnimationShow();
    });
}

bool ChestKeys::isFreeClaimEnabled() {
    return TagManager::getPGBoardFreeClaimType() == 1;
}

int ChestKeys::getPGBoardFreeKeyRemainingTime() {
    return getUnlockedKeysAmount() > 0 ? 0 : freeKey.secondsLeft();
}

void ChestKeys::creditFreeKey() {
    if (getUnlockedKeysAmount() > 0 || freeKey.startTime() == 0) return freeKey.start();
    if (freeKey.isOver()) (void)changeKeys(1);
}

bool ChestKeys::changeKeys(int by) {
    return Trade::write([by] {
        addUnlockedKeysAmount(by);
        if (isFreeClaimEnabled()) freeKey.start();
    });
}
