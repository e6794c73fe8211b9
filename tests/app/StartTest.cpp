#include <atomic>
#include <thread>

#include "GameFolder.h"
#include "engine/app/Stage.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/data/BuildingData.h"
#include "game/data/DBInAppEvent.h"
#include "game/data/DBResourceInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/OldSave.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Resources.h"
#include "game/start/HostReports.h"
#include "game/start/LegacySave.h"
#include "game/start/PlayerStart.h"
#include "host/desktop/DesktopHost.h"
#include "tests/data/TestDatabases.h"

namespace Settings = engine::Settings;

namespace {

class StartTest : public GameFolder {
protected:
    StartTest() {
        addPackagedDatabases();
        engine::WallClock::takeControl(1'800'000'000);
    }

    // Runs the start-up and leaves the save open, so that the test can read it.
    bool start() { return runStartUp() && PlayerStart::openSave(); }

    // Runs the whole start-up on a worker thread, while the engine thread continues with its frames.
    bool runStartUp() {
        std::atomic<bool> ended = false, loaded = false;
        const auto desktop = std::make_shared<host::DesktopHost>(home());
        host::setHost(desktop);
        GameApplication application;
        application.setCompletionHandler([&](bool finished) {
            loaded = finished;
            ended = true;
        });
        PlayerStart::openSave();
        host::DesktopHost::storeDeviceFacts();
        listenToHost();
        application.runInitializeOthersOnWorker();
        while (!ended) {
            desktop->advance(1.0 / 60);
            engine::runPostedFunctions();
            TagManager::getPopUpType();
        }
        application.waitForStartUp();
        engine::runPostedFunctions();
        host::setHost(nullptr);
        return loaded;
    }

    // Changes the packaged save, as a later version of the game would.
    void changePackaged(std::initializer_list<const char*> statements) {
        Database packaged;
        ASSERT_TRUE(packaged.open(assets() + "Replace/scores.sqlite", Database::Use::save));
        for (const char* sql : statements) EXPECT_TRUE(packaged.run(sql));
    }

    static int count(const std::string& what) {
        return Databases::save.integer("SELECT count(*) FROM " + what);
    }

    // Returns the rows of everything that the player owns, and the number of goals.
    static std::string ownedRows() {
        std::string all;
        const auto add = [&](const auto& rows) {
            for (const auto& row : rows) all += row.csvOfMyValues() + "\n";
        };
        add(DBUserInfo::select(""));
        add(DBScreenInfo::select(""));
        add(DBResourceInfo::select(""));
        add(DBMyProduct::select(""));
        add(DBMyFighter::select(""));
        add(DBMyProductsLand::select(""));
        add(DBActiveDecor::select(""));
        return all + std::to_string(count("my_goal"));
    }
};

TEST_F(StartTest, FirstStartMakesProfileIslandHabitatAndDragon) {
    ASSERT_TRUE(start());

    ASSERT_TRUE(PlayerState::currentUser);
    EXPECT_EQ(PlayerState::currentUser->coins, 1800);
    EXPECT_EQ(PlayerState::currentUser->bucks, 24);
    ASSERT_EQ(PlayerState::screens.size(), 1u);
    EXPECT_EQ(PlayerState::screens[0].name, "Village 1");

    ASSERT_EQ(IslandRecords::activeProducts.size(), 1u);
    EXPECT_EQ(IslandRecords::activeProducts[0]->myProduct.productid, 2830);
    ASSERT_EQ(IslandRecords::productLands.size(), 1u);
    const DBMyProductsLand& habitat = IslandRecords::productLands[0]->myProductsLand;
    EXPECT_EQ(habitat.product_landid, 7);
    EXPECT_EQ(habitat.my_productid, std::to_string(IslandRecords::activeProducts[0]->myProduct.my_productid));

    EXPECT_EQ(count("active_decor WHERE decorid BETWEEN 1001 AND 1006"), 119);
    EXPECT_EQ(IslandRecords::outerDecors.size(), 119u);
    EXPECT_EQ(count("active_decor WHERE decorid IN (986, 999, 966, 982)"), 4);
    EXPECT_EQ(count("my_goal"), Databases::design.integer("SELECT count(*) FROM goal_info WHERE disable=0"));
    EXPECT_EQ(Databases::save.integer("SELECT amount FROM resources WHERE resid=4"), 130);

    EXPECT_EQ(Settings::getInt("numberOfSessionPlayed"), 1);
    EXPECT_EQ(Settings::getInt("extraSecondsDailyBonus"), 86400);
}

TEST_F(StartTest, SecondStartChangesNothingButTheVisit) {
    ASSERT_TRUE(start());
    const auto before = ownedRows();
    const int domain = Settings::getInt("userDomainIdKey");
    // Older versions of the game created this rock twice.
    DBActiveDecor rock = DBActiveDecor::select("WHERE decorid=1001 AND tilex=48 AND tiley=146").front();
    EXPECT_TRUE(rock.insertIntoDatabase());
    EXPECT_TRUE(domain >= 1 && domain <= 4) << domain;

    ASSERT_TRUE(start());
    EXPECT_EQ(ownedRows(), before);  // even the time of the last visit, because the clock is stopped
    EXPECT_EQ(Settings::getInt("userDomainIdKey"), domain);
    EXPECT_EQ(Settings::getInt("numberOfSessionPlayed"), 2);
    EXPECT_EQ(IslandRecords::outerDecors.size(), 119u);
}

TEST_F(StartTest, LaunchLeadsToTheIsland) {
    GameApplication application;
    engine::Stage::setWindow({640, 960}, {0, 0, 640, 960});
    ASSERT_TRUE(application.applicationDidFinishLaunching());
    for (int i = 0; i < 10000 && !application.gameNode; ++i) {
        engine::Stage::frame(1.0f / 60);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_TRUE(application.gameNode);
    EXPECT_TRUE(PlayerState::currentUser);
    application.waitForStartUp();
    engine::Stage::reset();
}

TEST_F(StartTest, DamagedSaveIsKeptAndStopsTheStart) {
    ASSERT_TRUE(start());
    Databases::save.close();
    const std::string save = home() + "scores.sqlite";
    const std::string whole = engine::Files::readText(save);
    const std::string cut = whole.substr(0, whole.size() / 2);
    engine::Files::write(save, cut);

    EXPECT_FALSE(start());
    EXPECT_EQ(engine::Files::readText(save), cut);
}

TEST_F(StartTest, ASaveMayBeALink) {
    const std::string link = home() + "scores.sqlite", linked = home() + "linked.sqlite";
    std::filesystem::create_symlink("linked.sqlite", link);
    ASSERT_TRUE(start());
    // The files of a killed game. Its file is shorter than the island, which is partly in the log.
    Databases::save.run("CREATE TABLE long AS SELECT randomblob(100000)");
    const std::string file = engine::Files::readText(linked), log = engine::Files::readText(linked + "-wal");
    Databases::save.close();
    engine::Files::write(linked, file);
    engine::Files::write(linked + "-wal", log);
    ASSERT_TRUE(start());
    EXPECT_EQ(count("long"), 1);
    EXPECT_TRUE(std::filesystem::is_symlink(link));
}

TEST_F(StartTest, EmptySaveOfAnInterruptedCopyIsReplaced) {
    engine::Files::write(home() + "scores.sqlite", std::string());
    EXPECT_TRUE(start());
}

TEST_F(StartTest, AGoalAddedLaterGetsAnUnusedPrimaryKey) {
    ASSERT_TRUE(start());
    const int goals = count("my_goal");
    const int second = Databases::save.integer("SELECT goal_id FROM my_goal WHERE my_goal_id=2");
    // Makes the second goal look new: it isn't in the save, and another goal has its primary key.
    Databases::save.run("DELETE FROM my_goal WHERE my_goal_id=2");
    Databases::save.run("UPDATE my_goal SET my_goal_id=2 WHERE my_goal_id=3");

    ASSERT_TRUE(start());
    EXPECT_EQ(count("my_goal"), goals);
    EXPECT_EQ(count("my_goal WHERE goal_id=" + std::to_string(second)), 1);
}

TEST_F(StartTest, AnOldSaveGetsTheColumnsThatCameLater) {
    makeDatabase("old.sqlite", {"tests/app/first-save.sql", "tests/app/save-rows.sql"});
    std::filesystem::rename(assets() + "Replace/old.sqlite", home() + "scores.sqlite");
    changePackaged({"ALTER TABLE resources ADD COLUMN later TEXT DEFAULT 'new'",
                    "ALTER TABLE vip_info ADD COLUMN later INTEGER"});
    ASSERT_TRUE(start());
    EXPECT_EQ(count("resources WHERE later='new'"), 4);
    EXPECT_EQ(count("vip_info WHERE later=0"), 3);
    const auto held = Databases::save.lock();  // the save's lock must be taken first
    Statement tables(
        Databases::saveTemplate,
        "SELECT name, group_concat(column) FROM (SELECT m.name, c.name AS column FROM "
        "sqlite_master m, pragma_table_info(m.name) c WHERE m.type='table' ORDER BY m.name, cid) "
        "GROUP BY name");
    for (std::string name, columns; tables.next();) {
        tables.read(0, name);
        tables.read(1, columns);
        Statement saved(Databases::save, "SELECT group_concat(name) FROM pragma_table_info(?)");
        std::string inSave;
        if (saved.bind(name).next()) saved.read(0, inSave);
        EXPECT_EQ(inSave, columns) << name << " is read by position";
    }
}

TEST_F(StartTest, OffersThatAServerHasDeletedStayAwayAndNewOnesCome) {
    const auto offers = [] {
        std::string list;
        for (const auto& offer : DBInAppEvent::select("ORDER BY inapp_event_id"))
            list += std::to_string(offer.primaryKey());
        return list;
    };
    changePackaged({"INSERT INTO inapp_event(inapp_event_id) VALUES(1), (2)"});
    ASSERT_TRUE(start());
    Databases::save.run("DELETE FROM inapp_event WHERE inapp_event_id=1");
    changePackaged({"INSERT INTO inapp_event(inapp_event_id) VALUES(3)"});
    ASSERT_TRUE(start());
    EXPECT_EQ(offers(), "23");

    Settings::remove("receivedRows-inapp_event");  // older saves have no list of received rows
    ASSERT_TRUE(start());
    EXPECT_EQ(offers(), "123");
}

// Creates the save of a player of level 12 with a dragon in a habitat, an egg, an empty habitat and a dragon
// of a kind that no longer exists.
void makeOldSave(const std::string& path) {
    engine::Files::write(path, engine::Files::readText(replacePath + "scores.sqlite"));
    Database& old = Databases::legacy;
    ASSERT_TRUE(old.open(path, Database::Use::save));
    old.run("DROP TABLE resources");
    TestDatabases::createTable<DBOldResource>(old);
    TestDatabases::createTable<DBProducts>(old);
    TestDatabases::createTable<DBActiveProduct>(old);
    TestDatabases::createTable<DBActiveProductsLand>(old);
    old.run("INSERT INTO users(coins, bucks, level) VALUES(9000, 500, 12)");
    old.run("INSERT INTO resources(resid, amount) VALUES(2, 50)");
    old.run("INSERT INTO products(productid, categoryid) VALUES(2801, 2), (2802, 2)");
    old.run("INSERT INTO active_products(productid, c4) VALUES(2801, 7), (2802, -6), (999999, 0)");
    old.run(
        "INSERT INTO active_products_land(product_landid, active_productid, tilex, tiley) "
        "VALUES(7, '1', 80, 80), (7, '0', 90, 80)");
    old.close();
}

TEST_F(StartTest, TheSaveOfTheOldReleaseIsImportedOnce) {
    ASSERT_TRUE(start());
    Databases::save.run("CREATE TABLE active_products(a)");
    const std::string path = home() + "scores-old.sqlite";
    makeOldSave(path);

    ASSERT_TRUE(LegacySave::updateOldDataToNewDatabase());
    // The amounts include the rewards of goals that the player has already reached.
    EXPECT_EQ(Resources::sharedManager()->amountOfResource(ResourceId::coins), 9000 + 1700);
    EXPECT_EQ(Resources::sharedManager()->amountOfResource(ResourceId::bucks), 500 + 27);
    EXPECT_EQ(Resources::sharedManager()->amountOfResource(ResourceId::foods), 300 + 200)
        << "more than the old";
    ASSERT_EQ(IslandRecords::productLands.size(), 3u);
    EXPECT_EQ(IslandRecords::productLands[2]->myProductsLand.my_productid, "0");
    ASSERT_EQ(IslandRecords::activeProducts.size(), 2u);
    EXPECT_EQ(IslandRecords::activeProducts[1]->myProduct.productid, 2801);
    EXPECT_EQ(IslandRecords::activeProducts[1]->myFighter.fighter_level, 3);
    EXPECT_EQ(IslandRecords::eggProducts.size(), 1u);
    EXPECT_FALSE(LegacySave::updateOldDataToNewDatabase());
}

}  // namespace
