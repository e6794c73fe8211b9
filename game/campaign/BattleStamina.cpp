#include "game/campaign/BattleStamina.h"

#include "engine/files/Settings.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/Times.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/ui/VIPStatus.h"

namespace {

const char* const pointsKey = "battle-healthlife";
const char* const refillTimeKey = "battle-healthrefilltime";

// The stamina including the points regained by now.
struct CurrentStamina {
    int points = 0;
    int waited = 0;  // seconds already waited for the next point
};

int refillSeconds() {
    return GameApplication::sharedApplication()->staminaRefillSeconds;
}

CurrentStamina currentStamina() {
    const int points = BattleStamina::getHealthLife(), maximum = BattleStamina::getPuzzleTotalLife();
    if (points >= maximum) return {points, 0};
    const int passed = secondsSince(BattleStamina::getLastTimeHealthRefill());
    const int total = points + passed / refillSeconds();
    return total >= maximum ? CurrentStamina{maximum, 0} : CurrentStamina{total, passed % refillSeconds()};
}

// Uses one transaction, because storing only the new time would lose the regained points.
void store(CurrentStamina state) {
    (void)Trade::write([state] {
        BattleStamina::setLastTimeHealthRefill(nowMinus(state.waited));
        BattleStamina::setHealthLife(state.points);
    });
}

}  // namespace

void BattleStamina::healthBarTimeSet() {
    const bool isNew = getLastTimeHealthRefill() == 0;
    const CurrentStamina state =
        isNew ? CurrentStamina{GameApplication::sharedApplication()->startStamina, 0} : currentStamina();
    store(state);
}

BattleStamina::Reading BattleStamina::read() {
    const CurrentStamina state = currentStamina();
    if (state.points != getHealthLife()) store(state);
    return {state.points, state.points >= getPuzzleTotalLife() ? 0 : refillSeconds() - state.waited};
}

int BattleStamina::getHealthLife() {
    return engine::Settings::getInt(pointsKey);
}

void BattleStamina::setHealthLife(int points) {
    engine::Settings::setInt(pointsKey, points);
}

int BattleStamina::getLastTimeHealthRefill() {
    return startStamp(refillTimeKey);
}

void BattleStamina::setLastTimeHealthRefill(int time) {
    engine::Settings::setInt(refillTimeKey, time);
}

int BattleStamina::getPuzzleTotalLife() {
    const int withoutVIP = 7;
    return withoutVIP + VIPStatus::getVIPBattleEnergy();
}

bool BattleStamina::isPuzzlePlayHealthAvailable() {
    healthBarTimeSet();
    return getHealthLife() > 0;
}

void BattleStamina::puzzlePlayHealthAdded(int delta) {
    const int points = getHealthLife();
    // The waiting time starts when the points drop below the maximum.
    if (points == getPuzzleTotalLife()) setLastTimeHealthRefill(getTime());
    setHealthLife(points + delta);
    setRefillTimeNotification();
}

void BattleStamina::refill() {
    store({getPuzzleTotalLife(), 0});
}

void BattleStamina::setRefillTimeNotification() {
    const CurrentStamina state = currentStamina();
    const int seconds = (getPuzzleTotalLife() - state.points) * refillSeconds() - state.waited;
    if (seconds < 1) return;
    LocalNotificationManager::addNewNotification(NotificationId::stamina, seconds);
}
