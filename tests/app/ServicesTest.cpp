#include "GameFolder.h"
#include "RecordingHost.h"
#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalNotificationManager.h"
#include "game/app/LocalizationManager.h"
#include "game/app/NotificationTable.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/PLOMTenjinManager.h"
#include "game/app/SessionTime.h"
#include "game/app/Times.h"
#include "game/app/ValueMapFromJSON.h"
#include "game/data/DBUserInfo.h"
#include "game/goals/MessageRewards.h"

namespace Settings = engine::Settings;
using Calls = std::vector<std::string>;

namespace {

class ServicesTest : public GameFolder {
protected:
    ServicesTest() { engine::WallClock::takeControl(1'800'000'000); }
    ~ServicesTest() override { PlayerState::currentUser = nullptr; }
    static void setLevel(int level) {
        PlayerState::currentUser = std::make_shared<DBUserInfo>();
        PlayerState::currentUser->level = level;
    }

    RecordingHost::Installed host;
    GameApplication application;
};

TEST_F(ServicesTest, SessionTimeLeavesOutTheBackground) {
    startSession();
    engine::WallClock::moveBy(100);
    pauseSession();
    EXPECT_EQ(Settings::getInt("sessionDuration"), 100);
    engine::WallClock::moveBy(1000);
    resumeSession();
    engine::WallClock::moveBy(20);
    EXPECT_EQ(getTotalSessionTime(), 120);
    for (int i = 0; i < 2; ++i) {  // closing a minimised window pauses the session again
        pauseSession();
        engine::WallClock::moveBy(500);
        EXPECT_EQ(getTotalSessionTime(), 120);
    }
    startSession();
    engine::WallClock::moveBy(3);
    EXPECT_EQ(getTotalSessionTime(), 123);

    engine::WallClock::takeControl(
        1000);  // the phone has lost its date, and gets it back in the middle of the game
    startSession();
    resumeSession();
    engine::WallClock::takeControl(1'800'000'000);
    EXPECT_EQ(getTotalSessionTime(), 120);
    EXPECT_EQ(secondsSince(sessionStartStamp()), 0);
}

TEST_F(ServicesTest, EventsGoWhereTheRemoteValueSays) {
    const struct {
        const char* service;
        Calls receivers;
    } cases[] = {
        {"", {"logAnalyticEvent", "sendGoogleAnalyticsEvent", "sendAnalyticsEvent"}},
        {"1", {"logAnalyticEvent", "sendAnalyticsEvent"}},
        {"2", {"sendGoogleAnalyticsEvent", "sendAnalyticsEvent"}},
        {"3", {"sendAnalyticsEvent"}},
    };
    for (const auto& each : cases) {
        host->remote["AnalyticsService"] = each.service;
        PLOMFirebaseManager::sendAnalyticsEvent("gaeOpen", "a", "b", 0);
        Calls expected = each.receivers;
        for (std::string& call : expected) call += "|gaeOpen|a|b|0";
        EXPECT_EQ(host->takeCalls(), expected) << each.service;
    }
}

TEST_F(ServicesTest, FetchedSearchOrdersReplaceTheOldOnes) {
    PLOMFirebaseManager manager;
    manager.onRemoteFetchCompleted();
    EXPECT_EQ(manager.adSearchOrder, std::vector<int>{701});
    host->remote["adSearchOrder2"] = "702,201";
    manager.onRemoteFetchCompleted();
    EXPECT_EQ(manager.adSearchOrder, (std::vector<int>{702, 201}));
    EXPECT_EQ(manager.rwIntAdSearchOrder.size(), 4u);
}

TEST_F(ServicesTest, AClosedInterstitialNotifiesItsScreenOnce) {
    PLOMFirebaseManager manager;
    int calls = 0;
    manager.ad3Delegate = [&](const std::string&) { ++calls; };
    manager.onFireAdmobInterstitial3AdClosed("");
    manager.onFireAdmobInterstitial3AdClosed("");
    EXPECT_EQ(calls, 1);
}

TEST_F(ServicesTest, MessagesOfferTheLastRewardThatTheyName) {
    addPackagedDatabases();
    Databases::design.open(assets() + "Replace/scores-A.sqlite", Database::Use::readOnly);
    MessageRewards rewards;
    const struct {
        const char* message;
        int type, value;
    } cases[] = {
        {"firebase=reward&gem=0", MessageRewards::gems, 25},
        {"gem=40", MessageRewards::gems, 40},
        {"firebase=reward&gem=10000", MessageRewards::gems, 40},
        {"firebase=reward&dragon=2866&broken", MessageRewards::dragonEgg, 2866},
        {"firebase=reward&dragon=1", MessageRewards::dragonEgg, 2866},  // there is no dragon kind 1
        {"firebase=reward&dragon=2866&gem=12x", MessageRewards::gems, 12},
    };
    for (const auto& each : cases) {
        rewards.onFirebaseMessagingParamsReceived(each.message);
        EXPECT_EQ(rewards.rewardType, each.type) << each.message;
        EXPECT_EQ(rewards.rewardValue, each.value) << each.message;
    }
}

TEST_F(ServicesTest, InAppMessagePaysGems) {
    addPackagedDatabases();
    Databases::save.open(assets() + "Replace/scores.sqlite", Database::Use::save);
    const auto gems = [] { return Databases::save.integer("SELECT amount FROM resources WHERE resid=3"); };
    const int before = gems();
    const auto receive = [](const char* message) {
        MessageRewards::sharedManager()->onFirebaseInAppMessagingParamsReceived(message);
        engine::runPostedFunctions();
    };
    receive("rewardamount=30&type=rewardgems");
    EXPECT_EQ(gems(), before + 30);
    for (const char* refused : {"type=rewardgems", "type=rewardgems&rewardamount=10000", "rewardamount=5"}) {
        receive(refused);
        EXPECT_EQ(gems(), before + 30) << refused;
    }
}

TEST_F(ServicesTest, BeginnersGetNoNotifications) {
    const std::string loadingPicture = storePath + "IntroScene-bg.png";
    setLevel(2);
    LocalNotificationManager::addNewNotification(NotificationId::stamina, 60, "Title", "", loadingPicture);
    EXPECT_EQ(host->takeCalls(), Calls{});

    setLevel(3);
    LocalNotificationManager::addNewNotification(NotificationId::stamina, 60, "Title", "", loadingPicture);
    EXPECT_EQ(host->takeCalls(),
              (Calls{"cancelLocalNotification|684627", "getDeviceOSVersion",
                     "showLocalNotification|Title|Your stamina has been fully refilled ❤. Come back "
                     "soon to pick a fight! 👊|60|684627|" +
                         loadingPicture + "|false"}));
    host->osVersion = "5.1";
    LocalNotificationManager::addNewNotification(NotificationId::stamina, 60, "Title", "Own", loadingPicture);
    EXPECT_EQ(host->takeCalls(), (Calls{"cancelLocalNotification|684627", "getDeviceOSVersion"}));
}

TEST_F(ServicesTest, WeekendNotificationsAreNeverInThePast) {
    const auto hoursUntilNotifications = [&](int day, int hour) {  // June 2026 begins on a Monday
        std::tm date = {};
        date.tm_year = 126;
        date.tm_mon = 5;
        date.tm_mday = day;
        date.tm_hour = hour;
        date.tm_isdst = -1;
        engine::WallClock::takeControl(static_cast<double>(engine::WallClock::secondsOf(date)));
        LocalNotificationManager::requestAuthorization();
        std::vector<int> hours;
        for (const std::string& call : host->takeCalls()) {
            for (const char* id : {"|700006|", "|700007|"}) {
                const size_t end = call.find(id);
                if (end == std::string::npos) continue;
                hours.push_back(std::stoi(call.substr(call.rfind('|', end - 1) + 1)) / 3600);
            }
        }
        return hours;
    };
    setLevel(3);
    EXPECT_EQ(hoursUntilNotifications(3, 12), (std::vector<int>{54, 70}));                  // Wednesday noon
    EXPECT_EQ(hoursUntilNotifications(5, 20), (std::vector<int>{7 * 24 - 2, 14}));          // Friday evening
    EXPECT_EQ(hoursUntilNotifications(6, 12), (std::vector<int>{6 * 24 + 6, 7 * 24 - 2}));  // Saturday noon
}

TEST_F(ServicesTest, NotificationsAreNamedByTheirIdRange) {
    EXPECT_EQ(notificationName(10042), "HatchNotification");
    EXPECT_EQ(notificationName(1), "Default");
    EXPECT_EQ(notificationText(684637),
              "😍 Your free Egg is waiting for you! 😍 <br>Tap here to collect. Hurry!");
    EXPECT_EQ(notificationText(1), "Come back to your Dragons");
}

TEST_F(ServicesTest, TextsFollowTheLanguage) {
    addPackagedFile(
        "Replace/Plist/localization.plist",
        "<plist version=\"1.0\"><dict><key>german</key><dict><key>Gems</key><string>Juwelen</string>"
        "<key>Five</key><integer>5</integer></dict></dict></plist>");
    const LocalizationManager german("de");
    EXPECT_EQ(german.getLocalizedString("Gems"), "Juwelen");
    EXPECT_EQ(german.getLocalizedString("Five"), "5");
    EXPECT_EQ(german.getLocalizedString("Coins"), "Coins");
    EXPECT_EQ(LocalizationManager("in").dictionaryName, "indonesian");
    const LocalizationManager dutch("nl");
    EXPECT_EQ(dutch.dictionaryName, "english");
    EXPECT_EQ(dutch.getLocalizedString("Gems"), "Gems");
}

TEST_F(ServicesTest, ConversionValueGrowsSlowerAndSlower) {
    const struct {
        float before, after;
    } cases[] = {{0, 1}, {20, 20.5f}, {25, 25.25f}, {62.9f, 62.901953125f}, {65, 63}};
    for (const auto& each : cases) {
        PLOMTenjinManager manager;
        manager.conversionValue = each.before;
        manager.incrementConversionValueForImpression();
        EXPECT_FLOAT_EQ(manager.conversionValue, each.after);
        EXPECT_FLOAT_EQ(Settings::getFloat("ConversionValue"), each.after);
    }
}

TEST_F(ServicesTest, ConversionValueIsSentOnlyOnTheFirstDay) {
    PLOMTenjinManager manager;
    const auto sentAfter = [&](double seconds) {
        engine::WallClock::moveBy(seconds);
        manager.incrementConversionValueForImpression();
        return Settings::getInt("LastSentConversionValue");
    };
    EXPECT_EQ(sentAfter(0), 0) << "the first only starts the day";
    EXPECT_EQ(sentAfter(60), 2);
    EXPECT_EQ(sentAfter(86400), 2);
}

TEST(ValueMapFromJSON, ConvertsEveryKind) {
    const auto map = ValueMapFromJSON::getValueMapFromJsonString(
        R"({"a":1,"a":2,"big":2147483648,"huge":5000000000,"real":1.0,"list":[true,null,"x"]})");
    const auto at = [&](const char* key) { return map.at(key); };
    EXPECT_EQ(at("a"), engine::Value(2));
    EXPECT_EQ(at("big"), engine::Value(-2147483647 - 1));
    EXPECT_TRUE(at("huge").isEmpty());
    EXPECT_TRUE(at("real").isDouble());
    EXPECT_EQ(at("list").asVector().size(), 3u);

    const std::string deep = "{\"a\":" + std::string(100000, '[') + std::string(100000, ']') + "}";
    EXPECT_EQ(ValueMapFromJSON::getValueMapFromJsonString(deep).size(), 1u);
    for (const char* refused : {"", "[1,2]", "{\"a\":1,}", "{} x"}) {
        EXPECT_TRUE(ValueMapFromJSON::getValueMapFromJsonString(refused).empty()) << refused;
    }
}

TEST_F(ServicesTest, ScaleFollowsTheWindow) {
    const struct {
        float width, height, scale;
    } cases[] = {{1080, 1920, 1.5f}, {1080, 2400, 1.5f}, {1200, 1920, 1.75f},
                 {640, 960, 1},      {320, 480, 0.5f},   {300, 400, 0.4f}};
    for (const auto& each : cases) {
        engine::Stage::setWindow({each.width, each.height}, {0, 0, each.width, each.height});
        application.applicationDidFinishLaunching();
        EXPECT_EQ(application.deviceScale, each.scale) << each.width << " x " << each.height;
    }
    engine::Stage::reset();
}

TEST_F(ServicesTest, ProfileNamesSwitchModes) {
    Settings::setText("profileName", "QUIVON");
    EXPECT_TRUE(GameApplication::isCheatProfile());
    Settings::setText("profileName", "quivon ");
    EXPECT_FALSE(GameApplication::isCheatProfile());
    EXPECT_FALSE(GameApplication::isTestMode());
    Settings::setText("profileName", "FernLantern");
    EXPECT_TRUE(GameApplication::isTestMode());
}

}  // namespace
