// The game must be paused during an advertisement until the player has watched or skipped it.
#include "host/Host.h"
#include "tests/park/IslandGame.h"

namespace {

class AdvertisementTest : public IslandGame {
protected:
    AdvertisementTest() {
        host::listen(network, "onRewardedVideoCompleted", [this](const auto&) { reports += "rewarded "; });
        host::listen(network, "onRewardedVideoClosed", [this](const auto&) { reports += "closed"; });
        island()->schedule("frames", [this](float) { ++islandFrames; });
        host::call(network, "loadRewardedAd", {"unit"});
        pass(1);
        host::call(network, "showRewardedAd", {"unit"});
        pass(0.1f);
        islandFrames = 0;
    }
    ~AdvertisementTest() override {
        for (const char* report : {"onRewardedVideoCompleted", "onRewardedVideoClosed"})
            host::listen(network, report, {});
    }

    static constexpr const char* network = "ApplovinMaxAdsManager";
    std::string reports;
    int islandFrames = 0;
};

TEST_F(AdvertisementTest, TheGameIsPausedUntilItWasWatched) {
    EXPECT_EQ(player->expect("Advertisement"), "");
    pass(host::Advertisements::showingSeconds - 1);
    EXPECT_EQ(player->expect("Advertisement"), "");
    EXPECT_EQ(islandFrames, 0);
    pass(1);
    EXPECT_EQ(reports, "rewarded closed");
    EXPECT_EQ(player->refuse("Advertisement"), "");
    EXPECT_GT(islandFrames, 0);
}

TEST_F(AdvertisementTest, TheBackKeyReachesTheGameOnlyAfterIt) {
    int keys = 0;
    island()->addBackKeyListener([&](auto) { ++keys; });
    EXPECT_EQ(player->backKey(), "");
    EXPECT_EQ(keys, 0);
    EXPECT_EQ(player->tap("skip"), "");
    EXPECT_EQ(player->backKey(), "");
    EXPECT_EQ(keys, 1);
}

TEST_F(AdvertisementTest, ASkippedOnePaysNothing) {
    EXPECT_EQ(player->tap("Skip"), "");
    pass(0.1f);
    EXPECT_EQ(reports, "closed");
    EXPECT_EQ(player->refuse("Advertisement"), "");
}

}  // namespace
