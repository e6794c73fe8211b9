#include "game/app/LocalNotificationManager.h"

#include "engine/app/Stage.h"
#include "engine/core/Clock.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "engine/draw/RenderTarget.h"
#include "engine/files/Files.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/Texts.h"
#include "game/data/DBUserInfo.h"

namespace {

constexpr int firstLevelWithNotifications = 3;
constexpr int evolutionBattleLevel = 15;
constexpr int hour = 3600;
constexpr int day = 24 * hour;
constexpr int pictureWidth = 640, pictureHeight = 320;
constexpr int backgroundCount = 18;
constexpr ConstantText pictureFolder = "NotoficationImage";

std::string loadingPicture() {
    return storePath + "IntroScene-bg.png";
}

int playerLevel() {
    return PlayerState::currentUser ? PlayerState::currentUser->level : 0;
}

// Seconds until the next occurrence of this weekday (0 is Sunday) and hour.
int secondsUntilWeekday(int weekday, int hourOfDay) {
    const std::tm now = engine::WallClock::localDate();
    const int passedToday = now.tm_hour * hour + now.tm_min * 60 + now.tm_sec;
    const int seconds = (weekday - now.tm_wday) * day - passedToday + hourOfDay * hour;
    return seconds > 0 ? seconds : seconds + 7 * day;
}

}  // namespace

void LocalNotificationManager::addNewNotification(int id, int delay, const std::string& title,
                                                  const std::string& text, const std::string& image) {
    if (playerLevel() < firstLevelWithNotifications) return;
    const std::string shownText = text.empty() || text == "message" ? notificationText(id) : text;
    const std::string shownTitle = LocalizationManager::sharedManager()->getLocalizedString(title);
    if (image == loadingPicture()) {
        PLOMLocalNotifications::cancelLocalNotification(id);
        PLOMLocalNotifications::showLocalNotification(shownTitle, shownText, delay, id, image);
    } else {
        saveImage(shownTitle, shownText, delay, id, image);
    }
}

void LocalNotificationManager::addNewNotification(int id, int delay) {
    addNewNotification(id, delay, "Get It Now!", "message", loadingPicture());
}

void LocalNotificationManager::cancelLocalNotification(int id) {
    PLOMLocalNotifications::cancelLocalNotification(id);
    // Removes the pictures too, because they add up: each egg's notification has its own.
    if (id == 0) engine::Files::removeFolder(engine::Files::pathToWrite(pictureFolder));
}

void LocalNotificationManager::requestAuthorization() {
    addNewNotification(NotificationId::friday, secondsUntilWeekday(5, 18));
    addNewNotification(NotificationId::saturday, secondsUntilWeekday(6, 10));
    addNewNotification(NotificationId::afterOneDay, day);
    addNewNotification(NotificationId::afterTwoDays, 2 * day);
    addNewNotification(NotificationId::afterThreeDays, 3 * day);
    if (playerLevel() >= evolutionBattleLevel) addNewNotification(NotificationId::evolutionBattle, 2 * hour);
}

void LocalNotificationManager::saveImage(const std::string& title, const std::string& text, int delay, int id,
                                         const std::string& image) {
    using engine::Sprite;
    const std::string path = pictureFolder + "/" + std::to_string(id) + ".png";
    // Nothing can be drawn in the background: use this id's earlier picture, or that of the loading scene.
    if (engine::Stage::paused()) {
        const bool hasPicture = engine::Files::exists(engine::Files::pathToWrite(path));
        return PLOMLocalNotifications::showLocalNotification(title, text, delay, id,
                                                             hasPicture ? path : loadingPicture());
    }
    engine::Files::createFolder(engine::Files::pathToWrite(pictureFolder));

    const std::string folder =
        GameApplication::sharedApplication()->isLowDevice ? fightStageLowResulationPath : fightStagePath;
    const int number = static_cast<int>(engine::Random::system() % backgroundCount) + 1;
    Sprite* background = Sprite::create(folder + "fight-stage-background-" + std::to_string(number) + ".jpg");
    background->setAnchor(0, 0);
    background->setScale(pictureWidth / background->size().width, pictureHeight / background->size().height);

    Sprite* picture = Sprite::create(image);
    picture->setPosition(pictureWidth / 2.0f, pictureHeight / 2.0f);

    Sprite* icon = Sprite::create(storePath + "notification-icon.png");
    icon->setPosition(icon->size().width / 2, pictureHeight - icon->size().height / 2);

    engine::RenderTarget* target = engine::RenderTarget::create(pictureWidth, pictureHeight);
    for (Sprite* sprite : {background, picture, icon}) target->draw(*sprite);
    target->save(path, [=](bool written) {
        if (written) PLOMLocalNotifications::showLocalNotification(title, text, delay, id, path);
    });
}

void PLOMLocalNotifications::showLocalNotification(const std::string& title, const std::string& text,
                                                   int delay, int id, const std::string& imagePath) {
    constexpr double firstVersion = 6;  // the first system version that can show notifications
    if (engine::toDouble(PLOMApplicationWrapper::getDeviceOSVersion()) < firstVersion) return;
    const bool isInWritableFolder = componentsSeparatedByWord(imagePath, "/").front() == pictureFolder;
    host::call("AppActivity", "showLocalNotification",
               {title, text, delay, id, imagePath, isInWritableFolder ? "true" : "false"});
}

void PLOMLocalNotifications::cancelLocalNotification(int id) {
    host::call("AppActivity", "cancelLocalNotification", {id});
}
