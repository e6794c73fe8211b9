// Reports of the real game, as received by a real server.
#include <regex>

#include "desktop/Script.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Config.h"
#include "game/app/Times.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Trade.h"
#include "game/reporting/NativeNetworkingManager.h"
#include "game/reporting/PLOMAppInfo.h"
#include "game/reporting/PLOMNetworking.h"
#include "tests/TestServer.h"
#include "tests/app/RecordingHost.h"
#include "tests/park/IslandGame.h"

namespace {

// Adds the server's address to the build's settings, which are read only once per process.
struct WithServer {
    WithServer() {
        const TemporaryFolder keys;
        Files::write(keys.path + "/keys.txt",
                     Files::readText(ASSET_ROOT "keys.txt") + "reportingServer = " + server.url);
        Files::setAssetRoot(keys.path);
        Config::sharedManager();
    }
    TestServer server;
};

class ReportsTest : public WithServer, public IslandGame {
protected:
    ReportsTest() {
        awaitRequest("GameStart");
        awaitRequest("current_status");
        idOfStart = std::exchange(game().deviceUuid, "U");
        game().deviceUuidFv = "V";
        game().appVersion = "1.2";
        client().countryCode = "AT";
        Settings::setInt("userDomainIdKey", 3);
        Settings::setInt("firstTimePlayTimeStamp", 1000);
        Settings::setInt("sessionStartTimeStamp", 2000);
        WallClock::takeControl(2060);
        for (const int resource : {1, 2, 3, 4})
            Resources::sharedManager()->addResource(resource, resource * 11 - amount(resource), false);
    }

    static PLOMNetworking& client() { return *PLOMNetworking::getInstance(); }
    static ResourceEventsManager& log() { return *ResourceEventsManager::getInstance(); }

    // Requests sent during the start count as already checked, even if they arrive later.
    std::vector<TestServer::Request> requests() {
        const auto all = server.requests();
        checked.resize(all.size());
        for (std::size_t i = 0; i < all.size(); ++i)
            if (!idOfStart.empty() && all[i].target.find(idOfStart) != std::string::npos) checked[i] = true;
        return all;
    }
    // Waits for an unchecked request that contains all these parts, and returns its address.
    std::string awaitRequest(const std::string& part, const std::string& also = "") {
        std::string found;
        TestServer::waitUntil([&] {
            const auto all = requests();
            for (std::size_t i = 0; i < all.size() && found.empty(); ++i) {
                const std::string& target = all[i].target;
                if (checked[i] || target.find(part) == target.npos || target.find(also) == target.npos)
                    continue;
                checked[i] = true;
                found = std::regex_replace(target, std::regex("^/varozarerodira/"), "");
            }
            return !found.empty();
        });
        EXPECT_NE(found, "") << part << " " << also;
        return found;
    }
    static std::string unpacked(const std::string& data) {
        return std::regex_replace(std::regex_replace(data, std::regex("-quillmoss-"), ":"),
                                  std::regex("-plom-"), " ");
    }
    // Sends another request and waits for it, so that earlier ones have most likely arrived too.
    void expectNothingElse() {
        client().setAppDetailsOf("last");
        awaitRequest("appid=last");
        const auto all = requests();
        for (std::size_t i = 0; i < all.size(); ++i) EXPECT_TRUE(checked[i]) << all[i].target;
    }

    std::vector<bool> checked;
    std::string idOfStart;
};

TEST_F(ReportsTest, StatusBattlesAndMilestonesGoOutFieldByField) {
    game().deviceName = "My Phone&c6=#1";
    client().sendUnPaidUserCurrentStatus();
    EXPECT_EQ(awaitRequest("current_status"),
              "send_unpaid_user_current_status?udid=U&Play_Start_Date=1000&Last_Played=2060&Total_Sessions=1"
              "&Last_Purchase_Time=V&Last_Purchase_Item=0&Last_Purchase_Price=0&User_Level=1&User_Coins=11"
              "&User_Foods=22&User_Bucks=33&User_Energy=3&Country=AT&Language=english&Currency=0&c1=0&c2=0&"
              "c3=-1&c4=0"
              "&c5=MyPhone%26c6%3D%231&c6=10&c7=1.2&c8=44&c9=720.000000,1280.000000&domain_id=3");

    Settings::setBool("isinapppurchased", true);
    const std::string snapshot =
        "&User_Level=1&User_Coins=11&c8=AT&User_Foods=22&User_Bucks=33&User_Energy=0&Domain_Id=3&c1=1.2";
    client().sendUserBattleStatus(7, 1, 0, 0);
    EXPECT_EQ(awaitRequest("battle_status"),
              "send_paid_user_battle_status?udid=U&Battle_Id=7&Total_Sessions=1&Attempt=1&Loose=0&Win=0" +
                  snapshot + "&c4=1000");
    client().sendUserBattleStatus(7, 0, 1, 0);
    client().sendUserBattleStatus(7, 0, 0, 1);
    const std::string team = R"(=\d_\d\.\d{6}_\d\.\d{6}&c4=1000$)";
    EXPECT_TRUE(std::regex_search(awaitRequest("Loose=1"), std::regex(snapshot + "&c3" + team)));
    EXPECT_TRUE(std::regex_search(awaitRequest("Win=1"), std::regex(snapshot + "&c2" + team)));

    client().sendUserActivity("Battle Win_7");
    EXPECT_EQ(unpacked(awaitRequest("session_activity")),
              "send_paid_user_session_activity?udid=U&numberOfSessionPlayed=1&data=Session_Start_Time:2000 "
              "Last_Played:2060 BattleWin_7:61 userLevel:1 User_Coins:11 User_Foods:22 User_Bucks:33 "
              "User_DomainId:3 currentAppVersion:1.2 AdsImpression:0 country:AT");

    client().sendCustomEvent("a b");  // not sent, because the remote limit is 0
    program->host().setRemoteValue("rdsEventSessionNumber", "6");
    Settings::setInt("numberOfSessionPlayed", 6);
    client().sendUserActivity("TooLate");
    game().deviceUuid = "0";
    client().sendUnPaidUserCurrentStatus();
    for (int i = 0; i < 2; ++i) client().sendCustomEvent("a b");
    EXPECT_EQ(
        awaitRequest("progression"),
        "send_unpaid_user_playerprogression_status?udid=0&Event_Id=1&Session_Id=6&Os_Version=10&Country=AT"
        "&Language=english&Current_App_Version=1.2&Session_Time=60&Play_Time=60&Play_Start_Date=2060"
        "&Domain_Id=3&Event_Name=a%20b");
    expectNothingElse();
}

TEST_F(ReportsTest, AVideoReportsEachOfItsStages) {
    game().adsStarted = true;
    host::report("ConsentManager", "onConsentResult", {true});
    pass(8);
    WallClock::takeControl(2100);
    RewardedVideo::show(island(), {.source = "Spin Wheel"}, {});
    EXPECT_EQ(
        awaitRequest("&ad_show=1"),
        "rewarded_ad_status?udid=U&adid=1&total_session=1&total_ad_show=1&request_sent=0&adload_complete=0"
        "&adload_failed=0&ad_show=1&ad_cross=0&ad_click=0&adshow_complete=0&country=AT&adshow_source="
        "SpinWheel"
        "&os_version=1.2&appversion=1.2&user_bucks=33&user_coins=11&user_foods=22&user_level=1"
        "&ad_show_timestamp=100&c1=701&c3=rw&c4=V&c5=3");
    pass(5);
    awaitRequest("adid=1&", "adrequest_source=init");
    awaitRequest("adid=1&", "adload_complete=1");
    awaitRequest("adshow_complete=1&country=AT&0=SpinWheel", "adshow_complete_timestamp=104");
    awaitRequest("adid=2&", "request_sent=1");
    awaitRequest("adid=2&", "adload_complete=1");
    awaitRequest("adid=100001&", "request_sent_timestamp=64&c1=90401&c3=int");
    awaitRequest("adid=100001&", "adload_complete=1");

    WallClock::takeControl(2200);
    client().crossPromoPackageId = "com.game";
    client().crossPromoSource = "Quit";
    client().sendUserCrossPromoAdStatus({.installClicked = true, .storeOpened = true});
    EXPECT_EQ(awaitRequest("cross_promo"),
              "cross_promo_ad_status?udid=U&adid=0&total_session=1&total_ad_show=0&ad_start=0&ad_closed=0"
              "&adshow_complete=0&install_clicked=1&store_open=1&game_open=0&country=AT&language=0&0=Quit"
              "&os_version=1.2&appversion=1.2&user_bucks=33&user_coins=11&user_foods=22&user_level=1"
              "&install_clicked_timestamp=200&c1=com.game&c2=0&c3=0&c4=V&c5=3");
    expectNothingElse();
}

TEST_F(ReportsTest, ABattleAndAVideoSendJustTheirReportsWhileTheServerStalls) {
    server.stall(true);
    EXPECT_EQ(Script::play("tutorial done\ndragon 2808 12\ndragon Wisp 12\nset profileName glimmer\n"
                           "open FightDragon_Auto_2\nuntil BtnClaim 60\nwait 1\ntap BtnClaim\nwait 12\n"
                           "try tap 50% 50%\nopen 27\ntap watch\nuntil \"Collect Gems!\" 8\nwait 1",
                           *program),
              "");
    server.stall(false);
    const std::pair<const char*, const char*> reports[] = {
        {"session_activity", "-plom-BattleStart_1-quillmoss-"},
        {"battle_status", "&Battle_Id=1&Total_Sessions=1&Attempt=1&Loose=0&Win=0&User_Level=1&"},
        {"session_activity", "-plom-BattleWin_1-quillmoss-"},
        {"battle_status", "&Battle_Id=1&Total_Sessions=1&Attempt=0&Loose=0&Win=1&User_Level=1&"},
        {"allBuckSpendEvents_battle", "&totalLeagueCompleted=1&data="},
        {"allEvoSpendEvents_battle", "&totalLeagueCompleted=1&data="},
        {"allFoodSpendEvents_battle", "&totalLeagueCompleted=1&data="},
        {"&adid=100001&", "&request_sent=1&"},
        {"&adid=100001&", "&adload_complete=1&"},
        {"&adid=1&", "&request_sent=1&"},
        {"&adid=1&", "&adload_complete=1&"},
        {"&adid=1&", "&ad_show=1&"},
        {"&adid=1&", "&adshow_complete=1&"},
        {"&adid=2&", "&request_sent=1&"},
        {"&adid=2&", "&adload_complete=1&"}};
    for (const auto& [kind, fields] : reports) awaitRequest(kind, fields);
    expectNothingElse();
}

TEST_F(ReportsTest, TheLogLosesNothingToAFailingOrStallingServer) {
    const auto stored = [] { return Settings::getText("allBuckSpendEvents"); };
    const auto batches = [this] {
        return std::ranges::count_if(server.requests(), [](const auto& each) {
            return each.target.find("allBuck") != std::string::npos;
        });
    };
    log() = {};  // as after a restart
    Settings::setText("allBuckSpendEvents", "a$1#b#c$$3#");
    game().battleId = 9;
    for (const int change : {5, 7, -10, -20})
        log().addGeneralBuckEvent("Bucks", change > 0 ? "Earn" : "Spend", "0", change);
    EXPECT_FALSE(Trade::write([] {
        log().addEvent("gaeBuckSpend", "Undone", "0", 4);
        return false;
    }));
    log().addEvent("gaeBuckSpend", "Farm", "0", 30);
    const std::string batch =
        "send_unpaid_user_allBuckSpendEvents_battle?udid=U&totalLeagueCompleted=9&data=BucksEarn:12 "
        "BucksSpend:-20 "
        "a:1 c:3 currentAppVersion:1.2 gaeBuckSpendFarm:30 numberOfSessionPlayed:1 totalBucksEarn:0 "
        "totalBucksSpend:30 totalLeagueCompleted:-1 userLatestBucks:33 userLevel:1";
    const std::string before = stored();
    server.answerWith({.status = 500});
    log().sendDataToFireBase();
    EXPECT_EQ(unpacked(awaitRequest("allBuck")), batch);

    server.stall(true);
    server.answerWith({});
    ASSERT_TRUE(TestServer::waitUntil([&] {
        log().sendDataToFireBase();  // refused for as long as a batch is on its way
        return batches() == 2;
    }));
    EXPECT_EQ(unpacked(awaitRequest("allBuck")), batch);
    EXPECT_EQ(stored(), before);
    log().addEvent("gaeBuckEarn", "Battle", "0", 5);
    pass(1);
    server.stall(false);
    TestServer::waitUntil([&] { return !stored().starts_with("Bucks"); });
    EXPECT_EQ(stored(),
              "currentAppVersion$1.2#gaeBuckEarnBattle$5#numberOfSessionPlayed$1#totalBucksEarn$5#"
              "totalBucksSpend$0#"
              "userInitialBucks$33#userLatestBucks$33#userLevel$1#");

    game().deviceUuid = "0";
    log().sendDataToFireBase();
    EXPECT_EQ(stored(), "");
}

TEST_F(ReportsTest, OnlyUsableStoreFiguresAreKept) {
    for (const char* nonsense : {"", "[1]", "{\"title\":", R"({"title":7,"ratings":"9"})"}) {
        const PLOMAppInfo info = PLOMAppInfo::parseAppInfo(nonsense);
        EXPECT_EQ(info.title + info.getFormattedRatings(), "0") << nonsense;
    }
    server.answerWith(
        {.body = R"({"title":"Hop","score":4.5,"ratings":999999,"reviews":9999,"minInstalls":1000000})"});
    client().setAppDetailsOf("com.hop");
    EXPECT_EQ(awaitRequest("appinfo"), "/appinfo/gplayinfo?appid=com.hop");
    ASSERT_TRUE(TestServer::waitUntil([] { return Settings::getText("com.hop_title") == "Hop"; }));
    const PLOMAppInfo info = PLOMAppInfo::getMemberDataFromUserDefaults("com.hop");
    EXPECT_EQ(info.score, 4.5f);
    EXPECT_EQ(
        info.getFormattedRatings() + ", " + info.getFormattedReview() + ", " + info.getFormattedInstalls(),
        "999 thousand, 9999, 1 million");
}

TEST(NativeNetworkingTest, EachAnswerReachesItsOwnRequestOnce) {
    RecordingHost::Installed phone;
    std::string answers;
    NativeNetworkingManager* manager = NativeNetworkingManager::getInstance();
    manager->getRequest("a", [&](bool, const std::string& answer) { answers += "get:" + answer; });
    manager->getRequest("b");
    manager->postRequest("c", "form", [&](bool, const std::string& answer) { answers += "post:" + answer; });
    EXPECT_EQ(phone->takeCalls(), (std::vector<std::string>{"getRequest|a|1", "getRequestWithoutCallback|b",
                                                            "postRequest|c|form|1"}));
    for (const char* id : {"2", "1", "1"})
        host::report("PLOMNetworking", "onNetworkPostRequestStatus", {"yes", id});
    runPostedFunctions();
    EXPECT_EQ(answers, "post:yes");
}

}  // namespace
