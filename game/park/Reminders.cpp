#include "game/park/Reminders.h"

#include <algorithm>

#include "game/activities/JigsawRules.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/battle/IdleReward.h"
#include "game/campaign/BattleStamina.h"
#include "game/data/Breeding.h"
#include "game/data/BuildingData.h"
#include "game/data/Duration.h"
#include "game/data/ProductData.h"
#include "game/data/RunningFusion.h"
#include "game/park/GameNode.h"
#include "game/park/OuterDecor.h"

namespace {

constexpr int minNoticeSeconds = 2;
constexpr float secondsAfterReturn = 1;

void remind(int notification, int seconds) {
    if (seconds > 0) LocalNotificationManager::addNewNotification(notification, seconds);
}

int notificationOf(const ProductData& egg) {
    return NotificationId::firstHatching + egg.myProduct.my_productid;
}

}  // namespace

void Reminders::remindOfEgg(const ProductData& egg) {
    const int seconds = secondsLeftOf(durationSeconds(egg.productInfo.breed_time), egg.myProduct.time_stamp);
    if (seconds <= minNoticeSeconds) return;
    LocalNotificationManager::addNewNotification(
        notificationOf(egg), seconds, "", "",
        skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(egg.productInfo.productid) + "b.png");
}

void Reminders::forgetEgg(const ProductData& egg) {
    LocalNotificationManager::cancelLocalNotification(notificationOf(egg));
}

void Reminders::remindOfRemovals() {
    int longest = 0;
    for (const auto& decor : IslandRecords::outerDecors)
        longest = std::max(longest, OuterDecor::removalSecondsLeft(*decor));
    if (longest == 0) return LocalNotificationManager::cancelLocalNotification(NotificationId::treeOrRock);
    remind(NotificationId::treeOrRock, longest);
}

void Reminders::remindOfEverything() {
    PLOMLocalNotifications::cancelLocalNotification(0);  // all, because some waits may have ended early
    for (const auto& egg : IslandRecords::eggProducts) remindOfEgg(*egg);
    remindOfAllButEggs();
}

void Reminders::remindAfterReturn() {
    GameApplication::sharedApplication()->gameNode->scheduleOnce(
        "reminders", [](float) { remindOfEverything(); }, secondsAfterReturn);
}

void Reminders::remindOfAllButEggs() {
    remindOfRemovals();
    if (const auto breeding = Breeding::running()) remind(NotificationId::breeding, breeding->secondsLeft());
    if (const auto fusion = RunningFusion::running()) remind(NotificationId::fusion, fusion->secondsLeft());
    remind(NotificationId::jigsaw, JigsawRules::freeClaim.secondsLeft());
    remind(NotificationId::idleReward, IdleReward::secondsLeft());
    BattleStamina::setRefillTimeNotification();
    if (TagManager::getIsLocalNotificationEnabled() == 1) LocalNotificationManager::requestAuthorization();
}
