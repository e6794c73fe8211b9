// Tests the lists of our other games, our own video, the question for a rating and the ways to quit.
#include "desktop/Script.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "engine/widget/WebView.h"
#include "game/ads/AdsManager.h"
#include "game/ads/FBANManager.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/AdBridges.h"
#include "game/app/Config.h"
#include "game/app/Times.h"
#include "game/park/GameHud.h"
#include "game/park/MoreGamesPanel.h"
#include "game/park/PLOMRateApp.h"
#include "game/reporting/OwnAdPanel.h"
#include "game/reporting/PLOMAppInfo.h"
#include "tests/TestServer.h"
#include "tests/app/RecordingHost.h"
#include "tests/park/IslandGame.h"

namespace {

constexpr const char* rolyHop = "com.wyvernholt.rolyhop";

struct WithServers {
    WithServers() {
        const TemporaryFolder keys;
        Files::write(keys.path + "/keys.txt", Files::readText(ASSET_ROOT "keys.txt") + "fileServer = " +
                                                  server.url + "\nreportingServer = " + server.url);
        Files::setAssetRoot(keys.path);
        Config::sharedManager();
        server.answerWith({.status = 404});
    }
    TestServer server;
};

class PromotionTest : public WithServers, public IslandGame {
protected:
    void play(const std::string& lines) { EXPECT_EQ(Script::play(lines, *program), ""); }
    static AdsManager& ads() { return *AdsManager::sharedManager(); }
    static std::string line(const std::string& package, int weight, int type = 1) {
        return "N," + package + ",adicon-default-8.png,7,adloding-8," + std::to_string(type) + "," +
               std::to_string(weight);
    }
    static void promote(const ValueMap& games) {
        ads().readLists(ValueMap{{"plomad", games}, {"plomadReward", games}});
    }
    void expectRequest(const std::vector<std::string>& parts) {
        const auto hasAll = [&](const TestServer::Request& request) {
            return std::ranges::all_of(parts, [&](const std::string& part) {
                return request.target.find(part) != std::string::npos;
            });
        };
        const auto arrived = [&] { return std::ranges::any_of(server.requests(), hasAll); };
        TestServer::waitUntil(arrived);
        EXPECT_TRUE(arrived()) << parts.front();
    }
};

TEST_F(PromotionTest, EveryGameOfTheRewardListCanBeDrawn) {
    play("installed b\ninstalled c");
    promote({{"2", line("b", 1)},
             {"1", line("a", 0)},
             {"3", line("c", 37)},
             {"4", "broken"},
             {"5", line(game().storePackageId, 9)}});
    ASSERT_EQ(ads().rewardAdsList.size(), 3u);
    int draws[3] = {};
    for (int i = 0; i < 2000; ++i) ++draws[ads().getCurrentCrossPromoIndex()];
    EXPECT_NEAR(draws[0], 100, 45);
    EXPECT_NEAR(draws[1], 100, 45);
    EXPECT_EQ(ads().getAdsRewardBundleId(2), "c");
}

TEST_F(PromotionTest, TheOtherStoreShowsOnlyItsFamily) {
    const std::string self = "N,self,i," + Config::sharedManager()->appStoreId;
    const ValueMap all{{"1", "N,a,i,1"}, {"2", "N,b,i,2"}, {"3", self}};
    ads().checkForPixelAndParseData(ValueMap{{"plomadios", all},
                                             {"plomadRewardios", all},
                                             {"plomad_pixel", ValueMap{{"1", "N,a,i,1"}}},
                                             {"plomad_tolv", ValueMap{{"1", "N,b,i,2"}, {"2", self}}}});
    ASSERT_EQ(ads().adsList.size(), 1u);
    EXPECT_EQ(ads().getAdsBundleId(0), "b");
    EXPECT_EQ(ads().getAdsRewardBundleId(0), "b");
    EXPECT_EQ(ads().getGameIdFromBundleId("a"), "1");
}

TEST_F(PromotionTest, WithoutGamesThePanelsStayEmptyAndNoVideoOpens) {
    promote({});
    play(
        "open 110\ntap close\nkey back\nkey back\nopen 27\ntap watch\nrefuse OwnAdPanel\n"
        "expect \"Video is not available right now.\"");
}

TEST_F(PromotionTest, APageOpensOnlyGamesOfTheLists) {
    promote({{"1", line(rolyHop, 1)}});
    EXPECT_EQ(ads().getWebView(), nullptr);
    promote({{"1", line(rolyHop, 1, CrossPromoUnit::playable)}});
    WebView* page = ads().getWebView();
    ASSERT_TRUE(page);
    EXPECT_TRUE(page->address().starts_with(server.url));
    for (const char* address : {"https://store/?id=com.stranger", "https://store/",
                                "https://store/?id=", "https://store/?id=com.wyvernholt.rolyhop&x=1"})
        page->pageGoesTo(address);
    play("logged startGameFromPlayStore 0");
    page->pageGoesTo(std::string("https://store/?id=1&id=") + rolyHop);
    play("logged \"startGameFromPlayStore*rolyhop*OwnAdOn_PAHT\" 1");
}

TEST_F(PromotionTest, TheOwnVideoPaysOnlyWhenItWasSeenAndReportsItsStages) {
    promote({{"1", line(rolyHop, 1)}});
    int paid = 0;
    const auto show = [&] {
        RewardedVideo::show(GameHud::current(),
                            {.source = "Here", .otherwise = RewardedVideo::Otherwise::ownVideo},
                            [&] { ++paid; });
        return StorePanel::findOpen<OwnAdPanel>();
    };
    OwnAdPanel* panel = show();
    panel->crossCallBack(nullptr);
    ResumeAdPanel::create(panel)->show();
    play("wait 12\ntap resume-video\nexpect timer \"10\"\nwait 2.5\nexpect timer \"8\"");
    ResumeAdPanel::create(panel)->show();
    play("tap close-video\nwait 1\nrefuse OwnAdPanel\nkey back\nexpect QuitPromoPanel\nkey back");
    EXPECT_EQ(paid, 0);
    expectRequest({"ad_closed=1", "c2=CrossPromo"});

    PLOMAppInfo{.title = "R", .score = 4.59f, .ratings = 25000, .minInstalls = 500}
        .setMemberDataToUserDefaults(rolyHop);
    show();
    play("expect \"4.5\"\ntap install\nuntil close 12\nkey back\nrefuse QuitPromoPanel\ntap close\nwait 1");
    EXPECT_EQ(paid, 1);
    expectRequest({"ad_start=1", "ad_start_source=Here", "c1=com.wyvernholt.rolyhop"});
    expectRequest({"install_clicked=1&store_open=1&game_open=0"});
    expectRequest({"adshow_complete=1", "c2=CrossPromo&c3=1"});
}

TEST_F(PromotionTest, TheCallbackRunsOnceAfterTheOwnVideoHasPaidGems) {
    const int before = amount(ResourceId::bucks);
    std::vector<int> gemsAtCalls;
    RewardedVideo::openFreeGems("Shop", GameHud::current(),
                                [&] { gemsAtCalls.push_back(amount(ResourceId::bucks)); });
    play("tap watch\nuntil close 12\ntap close\nwait 1\nuntil gone AdViewPanel 7");
    EXPECT_EQ(gemsAtCalls, std::vector{before + 16});
}

TEST_F(PromotionTest, FreeGemsStandInFrontOfWhateverPanelLacksThem) {
    finishGoals();
    play("level 10\nwait 3");
    showOnHud(MoreGamesPanel::create(), PanelZ::reveal);
    EXPECT_FALSE(Resources::sharedManager()->checkResourceAvailable("3,99999", true));
    play(
        "wait 1\ntap watch\nuntil timer 1\nuntil gone timer 12\ntap close\nuntil \"Collect Gems!\" 1\n"
        "until offer-pack 7\ntap offer-pack\nuntil InAppUSDInfo 1");
}

TEST_F(PromotionTest, TheSecondPlacementPaysGemsToo) {
    FBANManager* facebook = FBANManager::sharedManager();
    facebook->secondPlacementMode = FBANManager::asRewardedVideo;
    facebook->adsystemValue = 1;
    FBAN::loadRewardedAd2("unit");
    const int before = amount(ResourceId::bucks);
    play("wait 3\nopen 27\ntap watch\nlogged showRewardedAd2 1\nuntil \"Collect Gems!\" 8");
    EXPECT_EQ(amount(ResourceId::bucks), before + 16);
}

TEST_F(PromotionTest, TheRatingIsDueByItsLists) {
    const auto dueAt = [](std::initializer_list<int> levels) {
        std::string due;
        for (const int level : levels) {
            PLOMRateApp::setAppRatingPopUpShownValue(0);
            PLOMRateApp::updateAppRatingPopUpShow(level);
            due += std::to_string(Settings::getInt("AppRate_PopUpShown"));
        }
        return due;
    };
    EXPECT_EQ(dueAt({4, 5, 15}), "101");
    Settings::setBool("AppRate_NowClicked", true);
    EXPECT_EQ(dueAt({30}), "0");
    play("remote AppRatingLevelForVersionUpdatedUser x,2,0,3");
    PLOMRateApp::setAppRatingVersionUpdated(true);
    EXPECT_EQ(dueAt({15, 16, 17}), "010");
}

TEST(RatingTest, OldSystemsGetThePopUpAndOthersTheReviewFlow) {
    RecordingHost::Installed phone;
    for (const auto& [version, request] :
         {std::pair{"4.4.2", "showPopUpRate"}, {"5.0", "inAppReview"}, {"Tiramisu", "inAppReview"}}) {
        phone->osVersion = version;
        PLOMRateApp::loadLeaderBoard();
        EXPECT_EQ(phone->takeCalls().back(), request) << version;
    }
}

TEST_F(PromotionTest, QuittingCountsTheSessionOnce) {
    Settings::setInt("sessionIsSame", 1);
    Settings::setInt("sessionPauseStartTimeStamp", getTime() - 100);
    Settings::setInt("sessionDuration", 50);
    play("key back");
    Script::play("tap quit", *program);
    EXPECT_TRUE(Stage::ending());
    game().applicationDidEnterBackground();
    EXPECT_NEAR(Settings::getInt("sessionDuration"), 150, 2);
}

}  // namespace
