// Tests the classes that choose between advertising networks, in the real game with simulated networks.
#include <algorithm>
#include <sstream>

#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/ads/AdTierManager.h"
#include "game/ads/AdmobRewardedIslandManager.h"
#include "game/ads/Banner.h"
#include "game/ads/InterStitialAdsManager.h"
#include "game/ads/InterstitialSlot.h"
#include "game/ads/RWINTAdsManager.h"
#include "game/ads/RWINTAdsPanel.h"
#include "game/ads/RewardedVideo.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/AdBridges.h"
#include "game/app/PLOMFirebaseManager.h"
#include "tests/park/IslandGame.h"

namespace {

using Outcome = host::Advertisements::Outcome;
using RewardedVideo::Shown;

class Requester : public Node, public RWIntAdsDelegate, public VideoAdsDelegate {
public:
    void provideContentForViewAdd(const std::string&) override {
        results += Settings::getBool("isAdWatchCompleted") ? "paid " : "unpaid ";
    }
    void provideContentForRWInt(const std::string&) override {
        results += RWINTAdsManager::sharedManager()->getIsRewarded() ? "paid " : "unpaid ";
    }
    std::string results;
};

class AdsTest : public IslandGame {
protected:
    AdsTest() { showOnHud(requester.get()); }

    void setRemote(const std::string& key, const std::string& value) {
        program->host().setRemoteValue(key, value);
        PLOMFirebaseManager::sharedManager()->onRemoteFetchCompleted();
    }
    void consent() {
        game().adsStarted = true;
        host::report("ConsentManager", "onConsentResult", {false});
    }
    void startAds() {
        consent();
        pass(8);
    }
    void setNextOutcome(Outcome outcome) { program->host().setAdvertisementOutcome(outcome); }
    // Lets the advertisement end and the next one load.
    void finishAdvertisement() { pass(host::Advertisements::showingSeconds + 1); }
    Shown requestVideo(RewardedVideo::Offer offer = {}) {
        offer.skipped = [this] { requester->results += "unpaid "; };
        return RewardedVideo::show(requester.get(), offer,
                                   [&results = requester->results] { results += "paid "; });
    }
    std::string takeResults() { return std::exchange(requester->results, ""); }
    int countLogged(const std::string& part) const {
        std::istringstream log(Files::readText(home + "/host.log"));
        int count = 0;
        for (std::string line; std::getline(log, line);) count += (line + "$").find(part) != line.npos;
        return count;
    }
    static int videoCode() { return PLOMFirebaseManager::sharedManager()->currentAdCode; }

    RefPtr<Requester> requester = make<Requester>();
};

TEST_F(AdsTest, EveryNetworkPaysAWatchedVideoOnceAndASkippedOneNot) {
    const std::pair<int, const char*> networks[] = {{101, "FBAudienceNetworkManager.showRewardedAd"},
                                                    {201, "FirebaseManager.showRewardedAd"},
                                                    {301, "FBAudienceNetworkManager.showInterstitialAd"},
                                                    {401, "FirebaseManager.showInterstitialAd"},
                                                    {501, "IronSourceManager.showRewardedAd"},
                                                    {601, "IronSourceManager.showInterstitialAd"},
                                                    {701, "ApplovinMaxAdsManager.showRewardedAd"},
                                                    {801, "ApplovinMaxAdsManager.showInterstitialAd"},
                                                    {901, "UnityAdsManager.showUnityAd"},
                                                    {1201, "AdmobRwIntAds.showRwIntAd"}};
    startAds();
    for (const auto& [code, show] : networks) {
        SCOPED_TRACE(code);
        setRemote("adSearchOrder2", "1150," + std::to_string(code));  // 1150 has no ad unit
        requestVideo();  // shows the video that the previous order has loaded
        finishAdvertisement();
        EXPECT_EQ(videoCode(), code);
        takeResults();
        const int before = countLogged(show);
        for (const Outcome outcome : {Outcome::watched, Outcome::skipped, Outcome::broken}) {
            setNextOutcome(outcome);
            EXPECT_EQ(requestVideo(), Shown::video);
            finishAdvertisement();
        }
        EXPECT_EQ(takeResults(), "paid unpaid unpaid ");
        EXPECT_EQ(countLogged(show) - before, 3);
    }
    for (const char* start : {"initIronSourceAds", "initApplovinMax", "initUnityAds", "initAdmob"})
        EXPECT_EQ(countLogged(start), 1) << start;
}

TEST_F(AdsTest, NoVideoPaysForAnotherOrTwiceOrAfterItsPanelHasClosed) {
    startAds();
    requestVideo(
        {.rewardTiming =
             RewardedVideo::RewardTiming::onEveryClose});  // leaves the network's result in the settings
    finishAdvertisement();
    host::report("ApplovinMaxAdsManager", "onRewardedVideoClosed");
    setNextOutcome(Outcome::skipped);
    pass(0.1f);
    requestVideo();
    finishAdvertisement();
    requestVideo({.rewardTiming = RewardedVideo::RewardTiming::onEveryClose});
    finishAdvertisement();
    EXPECT_EQ(takeResults(), "paid unpaid paid ");
    EXPECT_EQ(Settings::getInt("videoAdsImpression"), 3);
    EXPECT_EQ(AdTierManager::sharedManager()->getAdSeen(), 1);

    setNextOutcome(Outcome::watched);
    requestVideo();
    requester->removeFromParent();
    finishAdvertisement();
    EXPECT_EQ(takeResults(), "");
    EXPECT_TRUE(RewardedVideo::isReady());
}

TEST_F(AdsTest, FailuresTryTheNextNetworkAndARestartTheLastTwo) {
    setRemote("adSearchOrder2", "201,101,701,901,501");
    setNextOutcome(Outcome::none);
    startAds();
    pass(3);
    EXPECT_EQ(videoCode(), 0);
    for (const char* load : {"loadRewardedVideoAd", "FBAudienceNetworkManager.loadRewardedAd", "loadUnityAds",
                             "ApplovinMaxAdsManager.loadRewardedAd", "IronSourceManager.loadRewardedAd"})
        EXPECT_EQ(countLogged(load), 1) << load;
    program->host().setConnected(false);
    EXPECT_EQ(requestVideo({.notice = {.offlineText = "Connect to internet"}}), Shown::nothing);
    EXPECT_EQ(player->expect("Connect to internet"), "");

    setNextOutcome(Outcome::watched);
    VideoAdsManager::sharedManager()->restartAdLoad();
    pass(1);
    EXPECT_EQ(videoCode(), 901);
    requestVideo();
    finishAdvertisement();
    EXPECT_EQ(videoCode(), 101);  // the search began again two placements before 901
}

TEST_F(AdsTest, VideosLoadLaterIfTheFirstLoadFailed) {
    setNextOutcome(Outcome::none);
    startAds();
    setNextOutcome(Outcome::watched);
    for (int i = 0; i < 50; ++i) {
        EXPECT_FALSE(RewardedVideo::isReady());
        pass(1);
    }
    EXPECT_EQ(countLogged("ApplovinMaxAdsManager.loadRewardedAd"), 1) << "once a minute";
    pass(11);
    (void)RewardedVideo::isReady();
    pass(1);
    EXPECT_TRUE(RewardedVideo::isReady());
}

TEST_F(AdsTest, PayingPlayersSeeOnlyAdvertisementsThatTheyAskFor) {
    startAds();
    setRemote("intAdSearchOrder", "90801");
    InterStitialAdsManager* manager = InterStitialAdsManager::sharedManager();
    InterstitialSlot* slot = AdmobInterstitialColor2DManager::sharedManager();
    slot->loadIfMissing();
    pass(1);
    ASSERT_TRUE(manager->isAdsAvailable() && slot->isAvailable());
    Settings::setBool("isinapppurchased", true);
    EXPECT_FALSE(manager->showAds() || manager->showAds("Test") || slot->showIfAvailable());
    EXPECT_EQ(player->advertisement("app-open"), "");
    pass(1);
    EXPECT_EQ(countLogged("showAppOpenAd"), 0);
    EXPECT_EQ(requestVideo(), Shown::video);
    finishAdvertisement();
}

TEST_F(AdsTest, AnInterstitialInTheVideoOrderStallsNothingWhenTheHostIsSilent) {
    const auto silence = [](const char* network, const char* report) {
        host::listen(network, report, [](const host::Arguments&) {});
    };
    silence("FirebaseManager", "onFireAdmobRewardedVideoAdLoaded");
    silence("IronSourceManager", "onRewardedVideoClosed");
    setRemote("adSearchOrder2", "401,601");
    setNextOutcome(Outcome::skipped);
    startAds();
    EXPECT_FALSE(RewardedVideo::isReady()) << "the player would watch it for nothing";
    pass(11);
    EXPECT_EQ(videoCode(), 601);
    EXPECT_EQ(requestVideo(), Shown::video);
    pass(61 + host::Advertisements::showingSeconds);
    EXPECT_EQ(takeResults(), "unpaid ");
    EXPECT_EQ(videoCode(), 401);
}

TEST_F(AdsTest, NothingStartsUnaskedAndLateOrdersStillLoad) {
    EXPECT_FALSE(RewardedVideo::isReady());
    EXPECT_EQ(countLogged("initAdmob"), 0);

    *PLOMFirebaseManager::sharedManager() = {};  // the state before the remote values have arrived
    startAds();
    EXPECT_FALSE(RewardedVideo::isReady());
    for (int i = 0; i < 2; ++i) setRemote("intAdSearchOrder", "90801");
    pass(1);
    EXPECT_TRUE(RewardedVideo::isReady());
    EXPECT_TRUE(InterStitialAdsManager::sharedManager()->isAdsAvailable());
    for (const char* once : {"initApplovinMax", "loadRewardedAd", "loadIntAds"})
        EXPECT_EQ(countLogged(once), 1) << once;
}

TEST_F(AdsTest, InterstitialsOfEveryNetworkComeAgainAfterACloseOrAFailedShow) {
    const std::pair<int, const char*> networks[] = {
        {90301, "FB"}, {90475, "Admob"}, {90601, "IronSource"}, {90801, "ApplovinMax"}, {91001, "Unity"}};
    startAds();
    InterStitialAdsManager* manager = InterStitialAdsManager::sharedManager();
    for (const auto& [code, network] : networks) {
        SCOPED_TRACE(code);
        setRemote("intAdSearchOrder", "7," + std::to_string(code));
        manager->showAds();
        finishAdvertisement();
        const std::string show = std::string(network) + "IntMedAdsAndroid.showIntAd";
        const int shown = countLogged(show), closed = manager->closedCount;
        for (const Outcome outcome : {Outcome::broken, Outcome::watched}) {
            setNextOutcome(outcome);
            EXPECT_TRUE(manager->showAds("Test"));
            finishAdvertisement();
        }
        EXPECT_EQ(countLogged(show) - shown, 2);
        EXPECT_EQ(manager->closedCount - closed, 1);
        EXPECT_EQ(manager->currentAdCode, code);
    }
}

TEST_F(AdsTest, TheCountdownLeadsToARewardedInterstitialUnlessItIsSkipped) {
    RWINTAdsManager::sharedManager()->lazyInitializeAds();
    startAds();
    for (const bool skip : {false, true}) {
        showOnHud(RWINTAdsPanel::create(requester.get(), "More coins"), PanelZ::overEverything);
        pass(2);
        if (skip) {
            EXPECT_EQ(player->tap("skip"), "");
        }
        pass(9);
        EXPECT_EQ(player->refuse("More coins"), "");
    }
    EXPECT_EQ(takeResults(), "paid unpaid ");
    EXPECT_EQ(countLogged("showRwIntAd"), 1);
}

TEST_F(AdsTest, PayingPlayersSeeNoBanner) {
    setRemote("bannerAdType", "2");
    startAds();
    Settings::setBool("isinapppurchased", true);
    Banner::show();
    EXPECT_EQ(countLogged("showBannerAd"), 0);
}

TEST_F(AdsTest, BannerSlotAndAppOpenAskOnlyForWhatIsLoaded) {
    setRemote("bannerAdType", "2");
    InterstitialSlot* slot = AdmobInterstitialSpinManager::sharedManager();
    Banner::show();
    EXPECT_FALSE(slot->showIfAvailable());
    slot->loadIfMissing();
    startAds();
    slot->loadIfMissing();
    Banner::show();
    Banner::remove();
    EXPECT_TRUE(slot->showIfAvailable());
    finishAdvertisement();
    EXPECT_TRUE(slot->isAvailable());
    EXPECT_EQ(countLogged("loadInterstitialSpinAd"), 2);

    EXPECT_EQ(player->advertisement("app-open"), "");
    pass(1);
    finishAdvertisement();
    for (const char* once : {"IronSourceManager.showBannerAd", "IronSourceManager.removeBannerAd",
                             "gaeAppOpenAdShowed", "gaeAppOpenAdClosed"})
        EXPECT_EQ(countLogged(once), 1) << once;
}

TEST_F(AdsTest, TheDedicatedVideoReportsToItsDelegateAndLoadsTheNext) {
    AdmobRewardedIslandManager* manager = AdmobRewardedIslandManager::sharedManager();
    manager->initRewardedIslandAd();
    AdmobRewardedIsland::loadRewardedIslandAd("first");
    pass(1);
    for (const Outcome outcome : {Outcome::watched, Outcome::skipped}) {
        setNextOutcome(outcome);
        manager->delegate = requester.get();
        manager->showRewardedIslandAd();
        finishAdvertisement();
    }
    EXPECT_EQ(takeResults(), "paid unpaid ");
    EXPECT_EQ(Settings::getInt("watchAdRewardAmountKey"), 10);
    EXPECT_TRUE(AdmobRewardedIsland::isRewardedIslandAdsAvailable());
}

TEST_F(AdsTest, TheTierRisesWithEachDoubling) {
    AdTierManager* tiers = AdTierManager::sharedManager();
    for (const auto& [seen, tier] : {std::pair{-7, 0}, {4, 0}, {5, 1}, {9, 1}, {10, 2}, {19, 2}, {20, 3}}) {
        tiers->setAdSeen(seen);
        EXPECT_EQ(tiers->getTier(), tier) << seen;
    }
}

TEST_F(AdsTest, TheButtonSpinsUntilAVideoIsReady) {
    requester->add(Menu::create({RewardedVideo::createButton("OPEN", [this] { requestVideo(); })}),
                   {360, 640});
    for (const char* text : {"Loading.", "Loading..", "Loading...", "Loading."}) {
        EXPECT_EQ(player->expect(text), "");
        pass(1.02f);
    }
    EXPECT_EQ(player->tap("watch-video"), "");
    EXPECT_EQ(player->expect("Video is not available right now."), "");
    startAds();
    pass(1);
    EXPECT_EQ(player->refuse("Loading*"), "");
    EXPECT_EQ(player->tap("OPEN"), "");
    finishAdvertisement();
    EXPECT_EQ(takeResults(), "paid ");
}

}  // namespace
