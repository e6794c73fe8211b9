#include "game/app/GameApplication.h"

#include <charconv>
#include <typeinfo>

#include "engine/app/Stage.h"
#include "engine/core/EngineThread.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Scene.h"
#include "engine/sound/Sound.h"
#include "engine/text/FontBook.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/GameAnalytics.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebase.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SessionTime.h"
#include "game/app/SettingKeys.h"
#include "game/app/Singleton.h"
#include "game/data/MapData.h"
#include "game/goals/DailyCalendar.h"
#include "game/goals/GoalRows.h"
#include "game/park/IntroScene.h"
#include "game/park/PLOMRateApp.h"
#include "game/park/Reminders.h"
#include "game/park/SoundPanel.h"
#include "game/start/HostReports.h"
#include "game/start/InitialDownload.h"
#include "game/start/PlayerStart.h"
#include "game/ui/AlertView.h"
#include "game/ui/StorePanel.h"

namespace Settings = engine::Settings;

namespace {

struct ScaleStep {
    float width, height, deviceScale;
};

// The smallest window width and height for each scale.
constexpr ScaleStep scaleSteps[] = {{1280, 2048, 2.0f}, {1120, 1792, 1.75f}, {960, 1536, 1.5f},
                                    {800, 1280, 1.25f}, {720, 1152, 1.125f}, {640, 960, 1.0f},
                                    {560, 840, 0.875f}, {480, 720, 0.75f},   {320, 480, 0.5f}};
constexpr float smallestScale = 0.4f;
constexpr int firstOsOfFastDevices = 5, variantCount = 4, numbersPerVariant = 10;

constexpr const char* versionKey = "lastDBUpdateVersion";

// Compares numerically: "1.10" is newer than "1.9".
bool isOlderVersion(const std::string& left, const std::string& right) {
    const auto a = engine::splitNumbers(left, "."), b = engine::splitNumbers(right, ".");
    return std::lexicographical_compare(a.begin(), a.end(), b.begin(), b.end());
}

std::string storedOrZero(const char* key) {
    std::string text = Settings::getText(key);
    return text.empty() ? "0" : text;
}

// Pauses a game that is soon lost without the player's finger, until he taps.
void waitForPlayer() {
    if (!hudNode()) return;
    for (Node* child : hudNode()->children()) {
        auto* game = dynamic_cast<StorePanel*>(child);
        if (!game || !game->needsFinger() || engine::Stage::isPausedByQuestion(*game)) continue;
        // "Continue" also ends the protection against double taps, so that the next tap plays.
        Node* question = showAlert("Welcome Back!", "Your game is waiting",
                                   {{"Continue", engine::TouchDispatcher::cancelAll}});
        return engine::Stage::pauseWhileOpen(*game, *question);
    }
}

}  // namespace

GameApplication::GameApplication() {
    ++launchCount;
    IslandRecords::forgetAll();
}

GameApplication::~GameApplication() {
    waitForStartUp();
    PlayerStart::closeSave();
    engine::Sound::end();
}

bool GameApplication::applicationDidFinishLaunching() {
    PlayerStart::openSave();
    lastClassName = typeid(GameApplication*).name();
    setDeviceScale();
    storePackageId = Config::sharedManager()->storePackageId;
    listenToHost();
    engine::FontBook::setFallbackFonts("fonts/Georgia.ttf", "fonts/Georgia Bold.ttf");
    LocalizationManager::preferTranslatedPictures();
    engine::Stage::runScene(IntroScene::createScene());
    return true;
}

void GameApplication::setDeviceScale() {
    appVersion = versionText();
    deviceScale = smallestScale;
    const engine::Size window = engine::Stage::windowSize();
    for (const ScaleStep& step : scaleSteps) {
        if (window.width < step.width || window.height < step.height) continue;
        deviceScale = step.deviceScale;
        break;
    }
}

void GameApplication::setCompletionHandler(std::function<void(bool)> handler) {
    completionHandler = std::move(handler);
}

void GameApplication::runInitializeOthersOnWorker() {
    startUpWorker = std::thread([this] { initializeOthers(); });
}

void GameApplication::waitForStartUp() {
    if (startUpWorker.joinable()) startUpWorker.join();
}

void GameApplication::initializeOthers() {
    PLOMFirebase::initFireAnalytics();
    PLOMFirebase::initGoogleAnalytics();
    PLOMFirebase::initRemoteConfig();
    const Config* config = Config::sharedManager();
    GameAnalytics::initGameAnalytics(config->gameAnalyticsGameKey, config->gameAnalyticsSecretKey);
    engine::Sound::playMusic(getBackSound());
    SoundPanel::setSoundVolume();
    PLOMFirebaseManager::sendAnalyticsEvent(typeid(GameApplication*).name());

    Settings::setBool(isAdWatchCompletedKey, false);
    Settings::setInt(watchAdRewardAmountKey, 0);
    Settings::setInt(autoRewardClaimCountKey, 0);
    if (Settings::getInt(userDomainKey) == 0) {
        Settings::setInt(userDomainKey,
                         static_cast<int>(engine::Random::system() % (variantCount * numbersPerVariant) /
                                          numbersPerVariant) +
                             1);
    }
    initVariable();

    if (!PlayerStart::initializeDatabase()) {
        finishStart(false);
        return;
    }
    InitialDownload::create();
    MapData::getCurrentMapData(false);
    LocalizationManager::sharedManager();
    createMissingGoalRows();
    startSession();
    DailyCalendar::begin();
    finishStart(true);
}

void GameApplication::finishStart(bool loaded) {
    if (const auto handler = std::exchange(completionHandler, nullptr)) {
        handler(loaded);
    } else if (loaded) {
        engine::runOnEngineThread([] {
            LocalNotificationManager::cancelLocalNotification(0);
            IntroScene::callGameNode();
        });
    }
}

void GameApplication::initVariable() {
    deviceOsVersion = storedOrZero("deviceOsVersion");
    deviceName = storedOrZero("deviceName");
    deviceModel = storedOrZero("deviceModel");
    deviceUuidFv = storedOrZero("deviceUuidFv");
    deviceUuid = storedOrZero("deviceUuid");
    isNewProductUnlocked = Settings::getBool(isNewProductUnlockedKey);
    isLowDevice = engine::toInt(deviceOsVersion) < firstOsOfFastDevices;

    // The version is also stored as text, which is preferred because the number can't tell 1.1 from 1.10.
    lastDBUpdateVersion = Settings::getFloat(versionKey);
    char shortest[32];  // 1.2, not 1.2000000476837158
    const std::string decimal(shortest, std::to_chars(shortest, std::end(shortest), lastDBUpdateVersion).ptr);
    const std::string previous = Settings::getText("lastAppVersion", decimal);
    Settings::setFloat(versionKey, engine::toFloat(appVersion));
    Settings::setText("lastAppVersion", appVersion);
    if (lastDBUpdateVersion != 0 && isOlderVersion(previous, appVersion)) {
        PLOMRateApp::setAppRatingVersionUpdated(true);
    }
}

void GameApplication::applicationDidEnterBackground() {
    engine::Stage::setPaused(true);
    engine::Sound::pauseMusic();
    engine::Sound::pauseAllEffects();
    pauseSession();
    if (gameNode) Reminders::remindOfEverything();
    Databases::save.flush();
}

void GameApplication::applicationWillEnterForeground() {
    engine::Stage::setPaused(false);
    PLOMLocalNotifications::cancelLocalNotification(0);
    if (!isOwnAdVideoPlaying) engine::Sound::resumeMusic();
    engine::Sound::resumeAllEffects();
    resumeSession();
    if (!gameNode) return;
    Reminders::remindAfterReturn();
    waitForPlayer();
}
