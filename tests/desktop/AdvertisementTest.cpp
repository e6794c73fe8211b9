// The game must be paused during an advertisement until the player has watched or skipped it.
#include "host/Host.h"
#include "tests/park/IslandGame.h"

namespace {

class AdvertisementTest : public IslandGame {
protected:
    AdvertisementTest() {
        host::listen(network, "onRewardedVideoCompleted", [this](const auto&) { heard += "rewarded "; });
        host::listen(network, "onRewardedVideoClosed", [this](const auto&) { heard += "closed"; });
        island()->schedule("frames", [this](float) { ++frames; });
        host::call(network, "loadRewardedAd", {"unit"});
        pass(1);
        host::call(network, "showRewardedAd", {"unit"});
        pass(0.1f);
        frames = 0;
    }
    ~AdvertisementTest() override {
        for (const char* report : {"onRewardedVideoCompleted", "onRewardedVideoClosed"})
            host::listen(network, report, {});
    }

    static constexpr const char* network = "ApplovinMaxAdsManager";
    std::string heard;
    int frames = 0;  // of the island
};

TEST_F(AdvertisementTest, TheGameWaitsUntilItWasWatched) {
    EXPECT_EQ(player->expect("Advertisement"), "");
    pass(host::Advertisements::showingSeconds - 1);
    EXPECT_EQ(player->expect("Advertisement"), "");
    EXPECT_EQ(frames, 0);
    pass(1);
    EXPECT_EQ(heard, "rewarded closed");
    EXPECT_EQ(player->refuse("Advertisement"), "");
    EXPECT_GT(frames, 0);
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
    EXPECT_EQ(heard, "closed");
    EXPECT_EQ(player->refuse("Advertisement"), "");
}

}  // namespace
