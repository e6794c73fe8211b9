#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/core/EngineThread.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "host/desktop/DesktopHost.h"
#include "tests/TemporaryFolder.h"

using host::Advertisements;
using host::call;
using host::DesktopHost;
using Texts = std::vector<std::string>;

namespace {

class DesktopHostTest : public testing::Test {
protected:
    DesktopHostTest() {
        engine::Files::write(home + "remote.txt", std::string("# tuned\nbannerAdType = 3\n"));
        desktop = std::make_shared<DesktopHost>(home);
        host::setHost(desktop);
    }
    ~DesktopHostTest() override {
        host::setHost(nullptr);
        engine::clearPostedFunctions();
        engine::WallClock::release();
    }

    void listenTo(const std::string& className, const Texts& methods) {
        for (const std::string& method : methods) {
            host::listen(className, method, [method](const host::Arguments&) { received.push_back(method); });
        }
    }
    // Returns the reports that the game receives within this time.
    Texts reportsWithin(double seconds) {
        received.clear();
        for (double passed = 0; passed < seconds; passed += 0.1) desktop->advance(0.1);
        engine::runPostedFunctions();
        return received;
    }

    const TemporaryFolder folder;
    const std::string& home = folder.path;
    std::shared_ptr<DesktopHost> desktop;
    static inline Texts received;  // listeners outlive the test
};

struct Format {
    const char *className, *load, *isLoaded, *show;
    Texts reports;  // names for: loaded, failed, rewarded (empty when it pays nothing), closed
};

class AdvertisementTest : public DesktopHostTest, public testing::WithParamInterface<Format> {};

TEST_P(AdvertisementTest, AnswersEveryLoadAndShowOnce) {
    const auto& [className, load, isLoaded, show, reports] = GetParam();
    const std::string loaded = reports[0], failed = reports[1], rewarded = reports[2], closed = reports[3];
    listenTo(className, reports);

    EXPECT_FALSE(call(className, isLoaded).asBool());
    call(className, load, {"unit"});
    EXPECT_EQ(reportsWithin(1), Texts{loaded});
    EXPECT_TRUE(call(className, isLoaded).asBool());

    call(className, show);
    EXPECT_TRUE(desktop->advertisementSecondsLeft());
    EXPECT_EQ(reportsWithin(10), rewarded.empty() ? Texts{closed} : (Texts{rewarded, closed}));
    EXPECT_FALSE(desktop->advertisementSecondsLeft());
    EXPECT_FALSE(call(className, isLoaded).asBool());

    call(className, load, {"unit"});
    reportsWithin(1);
    call(className, show);
    desktop->closeAdvertisement();
    EXPECT_EQ(reportsWithin(10), Texts{closed}) << "skipped";

    desktop->setAdvertisementOutcome(Advertisements::Outcome::none);
    call(className, load, {"unit"});
    EXPECT_EQ(reportsWithin(10), Texts{failed});
    call(className, show);
    EXPECT_EQ(reportsWithin(10), Texts{closed}) << "nothing to show";
}

const Texts videoReports = {"onRewardedAdLoaded", "onRewardedError", "onRewardedVideoCompleted",
                            "onRewardedVideoClosed"};

INSTANTIATE_TEST_SUITE_P(
    Formats, AdvertisementTest,
    testing::Values(Format{"FirebaseManager",
                           "loadRewardedVideoAd",
                           "isAdsAvailable",
                           "showRewardedAd",
                           {"onFireAdmobRewardedVideoAdLoaded", "onFireAdmobRewardedVideoAdFailedToLoad",
                            "onFireAdMobRewarded", "onFireAdmobRewardedVideoAdClosed"}},
                    Format{"ApplovinMaxAdsManager", "loadRewardedAd", "isRewardedAdLoaded", "showRewardedAd",
                           videoReports},
                    Format{"UnityAdsManager", "loadUnityAds", "isUnityAdLoaded", "showUnityAd", videoReports},
                    Format{"AdmobIntMedAdsAndroid",
                           "loadIntAds",
                           "isIntAdLoaded",
                           "showIntAd",
                           {"onIntLoaded", "onIntFailedToLoad", "", "onIntClosed"}}),
    [](const auto& test) { return std::string(test.param.className); });

TEST_F(DesktopHostTest, AnswersDeviceFactsAndNothingElse) {
    DesktopHost::storeDeviceFacts();
    EXPECT_EQ(engine::Settings::getText("deviceOsVersion"), "10");
    const std::string uuid = engine::Settings::getText("deviceUuid");
    EXPECT_EQ(uuid.size(), 32u);
    DesktopHost::storeDeviceFacts();
    EXPECT_EQ(engine::Settings::getText("deviceUuid"), uuid);

    EXPECT_EQ(call("ApplicationManager", "getDeviceOSVersion").asInt(), 10);
    EXPECT_EQ(call("ApplicationManager", "getUserCountryCode").asText().size(), 2u);
    EXPECT_TRUE(call("ApplicationManager", "isConnectedToInternet").asBool());
    desktop->setConnected(false);
    EXPECT_FALSE(call("ApplicationManager", "isConnectedToInternet").asBool());

    EXPECT_EQ(call("ApplicationManager", "noSuchMethod", {"text"}).asText(), "");
    EXPECT_FALSE(call("NoSuchClass", "isThere").asBool());
}

TEST_F(DesktopHostTest, RemoteValuesComeFromTheFileAndOneReportFollows) {
    listenTo("FirebaseManager", {"onRemoteFetchCompleted"});
    call("FirebaseManager", "initRemoteConfig");
    EXPECT_EQ(reportsWithin(0.9), Texts{"onRemoteFetchCompleted"});
    EXPECT_EQ(reportsWithin(5), Texts{});

    EXPECT_EQ(call("FirebaseManager", "getRemoteConfigValue", {"bannerAdType"}).asText(), "3");
    EXPECT_EQ(call("FirebaseManager", "getRemoteConfigValue", {"popUpType"}).asText(), "");
    desktop->setRemoteValue("popUpType", "0");
    EXPECT_EQ(call("FirebaseManager", "getRemoteConfigValue", {"popUpType"}).asText(), "0");
}

TEST_F(DesktopHostTest, NotificationsWaitAreClickedAndCancelled) {
    engine::WallClock::takeControl(1000);
    for (const int id : {1, 2, 3}) {
        call("AppActivity", "showLocalNotification", {"Title", "Text", 60 * id, id, "picture.png", "false"});
    }
    ASSERT_EQ(desktop->notifications().size(), 3u);
    EXPECT_EQ(desktop->notifications()[1].due, 1120);
    EXPECT_EQ(desktop->notifications()[1].text, "Text");

    listenTo("AppActivity", {"onNotificationReceived", "onNotificationClicked"});
    EXPECT_TRUE(desktop->clickNotification(2));
    EXPECT_FALSE(desktop->clickNotification(2));
    EXPECT_EQ(reportsWithin(0), (Texts{"onNotificationReceived", "onNotificationClicked"}));

    call("AppActivity", "cancelLocalNotification", {1});
    EXPECT_EQ(desktop->notifications().size(), 1u);
    call("AppActivity", "cancelLocalNotification", {0});
    EXPECT_TRUE(desktop->notifications().empty());
}

TEST_F(DesktopHostTest, LogHasEventsButNoKeys) {
    call("FirebaseManager", "logAnalyticEvent", {"gaeOpen", "0", "0", 1});
    call("AppActivity", "initGameAnalytics", {"game-key", "secret-key"});
    const std::string log = engine::Files::readText(home + "host.log");
    EXPECT_NE(log.find("gaeOpen"), std::string::npos);
    EXPECT_NE(log.find("initGameAnalytics"), std::string::npos);
    EXPECT_EQ(log.find("key"), std::string::npos);
}

}  // namespace
