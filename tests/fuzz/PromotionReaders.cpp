// The readers of promotions for the mutation test: the lists, the server's answer about a promoted app, and
// the stored log of earned and spent resources.
#include <cmath>
#include <set>

#include "engine/files/PropertyList.h"
#include "game/ads/AdsManager.h"
#include "game/app/GameApplication.h"
#include "game/data/ResourceEventsManager.h"
#include "game/reporting/CrossPromoUnit.h"
#include "game/reporting/PLOMAppInfo.h"
#include "tests/fuzz/Reader.h"

namespace {

std::string listSeed() {
    const engine::ValueMap games{
        {"1", "ROLY HOP,com.wyvernholt.rolyhop,adicon-default-8.png,100000002,adloding-8,4,5"},
        {"2", "APPLE DROP,com.wyvernholt.appledrop,adicon-default-2.png,100000004,adloding-2,1,2147483647"},
        {"3", "STRANGER,com.stranger,adicon-default-1.png,7,adloding-1,1,0"}};
    return engine::PropertyList::textOf(engine::ValueMap{{"plomad", games}, {"plomadReward", games}});
}

void expectEveryIndexInItsList(const AdsManager& ads) {
    EXPECT_EQ(ads.getAdsBundleId(ads.getSelectedAdsIndex()).empty(), ads.adsList.empty());
    EXPECT_EQ(ads.getAdsRewardBundleId(ads.getCurrentCrossPromoIndex()).empty(), ads.rewardAdsList.empty());
    EXPECT_EQ(ads.currentEntry() == nullptr, ads.rewardAdsList.empty());
    EXPECT_EQ(std::set(ads.adsIndexSequence.begin(), ads.adsIndexSequence.end()).size(),
              ads.rewardAdsList.size());
    for (const PromoEntry& game : ads.adsList) EXPECT_NE(CrossPromoUnit::create(game).title, "");
}

void readLists(const std::string& text) {
    const GameApplication application;  // the lists leave out the game that reads them
    const engine::Value file = engine::PropertyList::parse(text);
    AdsManager ads;
    ads.readLists(file);
    expectEveryIndexInItsList(ads);
    ads.checkForPixelAndParseData(engine::ValueMap{{"plomadios", file["plomad"]},
                                                   {"plomad_pixel", file["plomad"]},
                                                   {"plomadRewardios", file["plomadReward"]}});
    expectEveryIndexInItsList(ads);
}

constexpr const char* appInfoSeed =
    R"({"title":"Hop","score":4.5e30,"ratings":1234567,"reviews":23456,"minInstalls":500,"installs":"500+"})";

void readAppInfo(const std::string& answer) {
    const PLOMAppInfo info = PLOMAppInfo::parseAppInfo(answer);
    EXPECT_TRUE(std::isfinite(info.score));
    EXPECT_NE(info.getFormattedRatings(), "");
}

void readLog(const std::string& stored) {
    EXPECT_EQ(ResourceEventsManager::valueForKey("first$1#" + stored, "first"), "1");
}

const Reader readers[] = {
    {"promotionLists", listSeed, readLists},
    {"appInfo", [] { return std::string(appInfoSeed); }, readAppInfo},
    {"earnAndSpendLog", [] { return std::string("first$2#totalBucksEarn$25#b#c$$3#"); }, readLog},
};

}  // namespace

INSTANTIATE_TEST_SUITE_P(Promotion, ReaderMutation, testing::ValuesIn(readers),
                         [](const auto& reader) { return std::string(reader.param.name); });
