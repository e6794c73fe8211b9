#include "game/app/TagManager.h"

#include "GameFolder.h"
#include "RecordingHost.h"
#include "game/app/Config.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"

namespace {

class TagManagerTest : public GameFolder {
protected:
    std::string& remoteValue(const std::string& key) { return host->remote[key]; }

    RecordingHost::Installed host;
};

TEST_F(TagManagerTest, TextsWithoutANumberGiveTheDefault) {
    const struct {
        const char* text;
        int number;
    } cases[] = {{"", 2}, {"0", 0}, {" 15", 15}, {"15abc", 15}, {"15.7", 15}, {"-3", -3}, {"abc", 2}};
    for (const auto& each : cases) {
        remoteValue("popUpType") = each.text;
        EXPECT_EQ(TagManager::getPopUpType(), each.number) << each.text;
    }
}

TEST_F(TagManagerTest, FlagsReadTheirTextInThreeWays) {
    remoteValue("rescueMe") = remoteValue("VIPBenefitsPopUp") = "2";
    EXPECT_FALSE(TagManager::getRescueMeEnable());
    EXPECT_TRUE(TagManager::getVIPBenefitsPopUpEnable());
    remoteValue("isPlayerAgePanelEnable") = "FALSE";
    EXPECT_TRUE(TagManager::isPlayerAgePanelEnable());
    remoteValue("isPlayerAgePanelEnable") = "false";
    EXPECT_FALSE(TagManager::isPlayerAgePanelEnable());
}

TEST_F(TagManagerTest, SearchOrderIsTheRemoteOneOrTheBuiltInOne) {
    EXPECT_EQ(TagManager::getAdSearchOrder(), std::vector<int>{701});
    remoteValue("adSearchOrder2") = "702, 703";
    EXPECT_EQ(TagManager::getAdSearchOrder(), (std::vector<int>{702, 703}));
    remoteValue("adSearchOrder2") = "x,702,";
    EXPECT_EQ(TagManager::getAdSearchOrder(), std::vector<int>{702});
    remoteValue("adSearchOrder2") = "none";
    EXPECT_EQ(TagManager::getAdSearchOrder(), std::vector<int>{701}) << "nothing in it can be used";
}

TEST_F(TagManagerTest, TeamSizeFollowsTheKindOfFight) {
    const struct {
        const char* remote;
        int campaign, secondCampaign, tower;
    } cases[] = {{"", 6, 5, 6}, {"2", 3, 5, 6}, {"3", 6, 5, 3}};
    for (const auto& each : cases) {
        remoteValue("fightDragonType2") = each.remote;
        EXPECT_EQ(TagManager::maxFighterInTeam(1), each.campaign) << each.remote;
        EXPECT_EQ(TagManager::maxFighterInTeam(2), each.secondCampaign) << each.remote;
        EXPECT_EQ(TagManager::maxFighterInTeam(1094), each.tower) << each.remote;
    }
}

TEST_F(TagManagerTest, NewCampaignHubOpensAtALevel) {
    PlayerState::currentUser = std::make_shared<DBUserInfo>();
    const auto shownAt = [](int level) {
        PlayerState::currentUser->level = level;
        return TagManager::isVRNMapNewDesignShow();
    };
    EXPECT_FALSE(shownAt(4));
    EXPECT_TRUE(shownAt(5));
    remoteValue("VRNMapDesignType") = "2";
    EXPECT_FALSE(shownAt(9));
    EXPECT_TRUE(shownAt(10));
    remoteValue("VRNMapDesignType") = "4";
    EXPECT_FALSE(shownAt(99)) << "no campaign yet";
    PlayerState::currentUser = nullptr;
}

class ConfigTest : public GameFolder {};

TEST_F(ConfigTest, KeysComeFromTheirFileAndServersAreEncrypted) {
    const Config packaged;
    EXPECT_EQ(packaged.cheatProfile, "quivon");
    EXPECT_EQ(packaged.adUnitId(303), packaged.adUnitId(302));
    EXPECT_EQ(packaged.startupSqlUrl, "") << "no server is asked unless one is set";

    addPackagedFile(
        "keys.txt",
        "fileServer = files.example.org\ngameFolder = island\nreportingServer = http://localhost:8080\n"
        "appKey = dragons\n302 = unit\n");
    const Config config;
    EXPECT_EQ(config.startupSqlUrl, "https://files.example.org/iphone/images/island/sql_score1066.txt");
    EXPECT_EQ(config.serverRoot, "http://localhost:8080/dragons/");
    EXPECT_EQ(config.adUnitId(302), "unit");
    EXPECT_EQ(config.adUnitId(510), "0");
}

}  // namespace
