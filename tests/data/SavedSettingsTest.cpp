#include "game/data/SavedSettings.h"

#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "tests/TemporaryFolder.h"
#include "tests/data/TestDatabases.h"

namespace Settings = engine::Settings;

namespace {

TEST(SavedSettingsTest, AnOlderFileAddsOnlyTheSettingsThatTheSaveLacks) {
    const TemporaryFolder home;
    engine::Files::setWritableFolder(home.path);
    const TestDatabases databases;
    for (Database* database : {&Databases::save, &Databases::legacy})
        database->run("CREATE TABLE settings (key TEXT PRIMARY KEY, value) WITHOUT ROWID");
    Databases::save.run("INSERT INTO settings VALUES ('level',12), ('owed',NULL)");
    Databases::legacy.run(
        "INSERT INTO settings VALUES ('level',7), ('owed','3,10'), ('name','007'), ('volume',0.8), "
        "('domain',3)");
    ASSERT_TRUE(Databases::legacy.run("VACUUM INTO ?", home.path + "settings.sqlite"));
    Settings::setInt("domain", 1);  // before the settings of the save are attached
    Settings::setInt("early", -5);

    for (int start = 0; start < 2; ++start) {
        ASSERT_TRUE(SavedSettings::attach());
        EXPECT_EQ(Settings::getInt("level"), 12);
        EXPECT_FALSE(Settings::has("owed")) << "it was removed";
        EXPECT_EQ(Settings::getText("name"), "007");
        EXPECT_EQ(Settings::getFloat("volume"), 0.8f);
        EXPECT_EQ(Settings::getInt("domain"), 3);
        EXPECT_EQ(Settings::getInt("early"), -5);
        EXPECT_FALSE(engine::Files::exists(home.path + "settings.sqlite"));
        SavedSettings::detach();
        EXPECT_FALSE(Settings::has("level"));
    }
}

}  // namespace
