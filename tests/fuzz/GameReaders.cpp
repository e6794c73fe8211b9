// The game's own readers for the mutation test: the save, rigs, and what servers and messages send.
#include "engine/core/EngineThread.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/app/SqlScript.h"
#include "game/app/Texts.h"
#include "game/app/ValueMapFromJSON.h"
#include "game/data/DBProductJoint.h"
#include "game/data/SavedSettings.h"
#include "game/goals/MessageRewards.h"
#include "game/start/PlayerStart.h"
#include "tests/data/TestDatabases.h"
#include "tests/fuzz/Reader.h"

namespace Files = engine::Files;

namespace {

// A new player's save without the rigs, which would otherwise receive nearly all mutations.
std::string saveSeed() {
    Files::setAssetRoot(ASSET_ROOT);
    EXPECT_TRUE(PlayerStart::initializeDatabase());
    Databases::save.run("DELETE FROM product_joint");
    Databases::save.run("PRAGMA page_size=512");
    EXPECT_TRUE(Databases::save.run("VACUUM INTO ?", Files::pathToWrite("seed")));
    PlayerStart::closeSave();
    return Files::readText(Files::pathToWrite("seed"));
}

void readSave(const std::string& bytes) {
    for (const char* companion : {"scores.sqlite-wal", "scores.sqlite-shm"}) Files::remove(companion);
    Files::write("scores.sqlite", bytes);
    PlayerStart::initializeDatabase();
    PlayerStart::closeSave();
    engine::clearPostedFunctions();
}

// Settings, some of them longer than a page of the database.
std::string settingsSeed() {
    const TestDatabases databases;
    SavedSettings::attach();
    for (int i = 0; i < 40; ++i)
        engine::Settings::setText("key" + std::to_string(i), std::string(std::size_t(i) * 150, 'x'));
    EXPECT_TRUE(Databases::save.run("VACUUM INTO ?", Files::pathToWrite("seed")));
    return Files::readText(Files::pathToWrite("seed"));
}

void readSettings(const std::string& bytes) {
    for (const char* companion : {"settings.sqlite-wal", "settings.sqlite-shm"}) Files::remove(companion);
    Files::write("settings.sqlite", bytes);
    const TestDatabases databases;
    EXPECT_TRUE(SavedSettings::attach())
        << "the game starts even if the settings file of an earlier version is damaged";
    engine::Settings::setInt("after", 1);
    EXPECT_EQ(Databases::save.integer("SELECT value FROM settings WHERE key='after'"), 1);
}

// The four text columns of a rig, separated by "|".
constexpr const char* rigSeed =
    "-1 0.5 0 0 0 0 part 0 0.5 0.5 0 60 1|1 0 0 1 1 0 1 0 # 12 0 4 1 1.03 0 1 0 part 1 0 0 1 1 0 1 0 seq "
    "1 0 0 1 1 0 1 0 part 1 0 0 1 1 90 1 1|24,12|0,60";

void readRig(const std::string& text) {
    static int figure = 0;  // a new number each time, because rigs are cached
    const TestDatabases databases;
    TestDatabases::createTable<DBProductJoint>(Databases::saveTemplate);
    auto columns = componentsSeparatedByString(text, "|");
    columns.resize(4);
    Databases::saveTemplate.run(
        "INSERT INTO product_joint (productid, age, parts, animations, frames, distance) VALUES "
        "(?,'a',?,?,?,?)",
        ++figure, columns[0], columns[1], columns[2], columns[3]);
    DBProductJoint::readJointData(figure, "a");
    DBProductJoint::readAnimData(figure, "a");
}

constexpr const char* jsonSeed =
    R"({"a":[1,-2.5e3,true,null,{"b":"\u00e9\ud83d\ude00\n"}],"c":{"d":2147483647}})";

constexpr const char* sqlSeed =
    "CREATE TABLE IF NOT EXISTS offers (id INTEGER PRIMARY KEY, name TEXT)\n"
    "INSERT OR ROLLBACK INTO offers VALUES (1, 'a'), (2, upper('b'))\nUPDATE settings SET value=0\n"
    "DELETE FROM offers WHERE id IN (SELECT value FROM settings);DROP TABLE settings\nCOMMIT\nBEGIN\n";

void readSql(const std::string& script) {
    const TestDatabases databases;
    SavedSettings::attach();
    engine::Settings::setInt("claimed", 1);
    executeSQLFromText(script);
    EXPECT_EQ(Databases::save.integer("SELECT value FROM settings"), 1);
    EXPECT_TRUE(Databases::save.run("BEGIN")) << "no transaction stays open";
}

void readMessage(const std::string& parameters) {
    MessageRewards rewards;
    rewards.onFirebaseInAppMessagingParamsReceived(parameters);
    rewards.onFirebaseMessagingParamsReceived(parameters);
    engine::clearPostedFunctions();
    EXPECT_TRUE(rewards.rewardValue >= 0 && rewards.rewardValue <= 9999) << rewards.rewardValue;
}

const Reader readers[] = {
    {"save", saveSeed, readSave},
    {"settings", settingsSeed, readSettings},
    {"rig", [] { return std::string(rigSeed); }, readRig},
    {"json", [] { return std::string(jsonSeed); },
     [](const std::string& text) { ValueMapFromJSON::getValueMapFromJsonString(text); }},
    {"downloadedSql", [] { return std::string(sqlSeed); }, readSql},
    {"message",
     [] { return std::string("type=rewardgems&rewardamount=25&firebase=reward&dragon=2808&gem=9000"); },
     readMessage},
};

}  // namespace

INSTANTIATE_TEST_SUITE_P(Game, ReaderMutation, testing::ValuesIn(readers),
                         [](const auto& reader) { return std::string(reader.param.name); });
