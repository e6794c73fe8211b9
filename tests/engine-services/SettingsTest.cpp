#include "engine/files/Settings.h"

#include <fstream>
#include <thread>

#include "tests/engine-services/WithTemporaryFolder.h"

using namespace engine;

class SettingsTest : public WithTemporaryFolder {
protected:
    SettingsTest() { EXPECT_TRUE(Settings::open("settings")); }
    ~SettingsTest() override { Settings::close(); }

    void reopen() {
        Settings::close();
        ASSERT_TRUE(Settings::open("settings"));
    }
};

TEST_F(SettingsTest, KeepsValuesOverARestart) {
    Settings::setBool("isSoundOn", true);
    Settings::setInt("level", -12);
    Settings::setFloat("bgVolume", 0.8f);
    Settings::setText("name", "Drag\u00f3n; '1',2");
    Settings::setText("Level", "007");
    Settings::setInt("gone", 1);
    reopen();
    Settings::remove("gone");
    reopen();
    EXPECT_TRUE(Settings::getBool("isSoundOn"));
    EXPECT_EQ(Settings::getInt("level"), -12);
    EXPECT_EQ(Settings::getFloat("bgVolume"), 0.8f);
    EXPECT_EQ(Settings::getText("name"), "Drag\u00f3n; '1',2");
    EXPECT_EQ(Settings::getText("Level"), "007") << "keys are exact, and a text stays the text it was";
    EXPECT_FALSE(Settings::has("gone"));
    EXPECT_EQ(Settings::getInt("gone", 5), 5);
    EXPECT_EQ(Settings::getText("gone", "none"), "none");
}

TEST_F(SettingsTest, ConvertsBetweenKinds) {
    Settings::setInt("flag", 1);
    EXPECT_TRUE(Settings::getBool("flag"));
    Settings::setBool("flag", false);
    EXPECT_EQ(Settings::getInt("flag", 9), 0);
    EXPECT_EQ(Settings::getText("flag"), "0");
    Settings::setText("number", "12.5");
    EXPECT_EQ(Settings::getInt("number"), 12);
    EXPECT_EQ(Settings::getFloat("number"), 12.5f);
}

// What a killed program leaves behind is what a second reader of the files finds.
TEST_F(SettingsTest, FlushedValuesSurviveTheEndOfTheProcess) {
    Settings::setInt("coins", 100);
    ASSERT_TRUE(Settings::flush());
    Settings::setInt("coins", 200);
    std::filesystem::create_directory(folder + "copy");
    for (const char* ending : {"", "-wal"}) {
        std::filesystem::copy_file(folder + "settings" + ending, folder + "copy/settings" + ending);
    }
    Settings::close();
    ASSERT_TRUE(Settings::open("copy/settings"));
    EXPECT_EQ(Settings::getInt("coins"), 100);
}

TEST_F(SettingsTest, WritesByItselfAFewSecondsLater) {
    Settings::setInt("unflushed", 3);
    const auto size = [&] { return std::filesystem::file_size(folder + "settings-wal"); };
    const auto before = size();
    for (int i = 0; i < 100 && size() == before; ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(100));
    EXPECT_GT(size(), before);
}

TEST_F(SettingsTest, PutsADamagedFileAsideAndGoesOn) {
    Settings::close();
    std::ofstream(folder + "settings", std::ios::trunc) << "no database at all, but long enough to look at";
    ASSERT_TRUE(Settings::open("settings"));
    EXPECT_TRUE(Files::exists(folder + "settings.damaged"));
    Settings::setInt("new", 1);
    reopen();
    EXPECT_EQ(Settings::getInt("new"), 1);
}

TEST_F(SettingsTest, KeepsWhatADamagedFileStillTells) {
    constexpr int count = 100;
    for (int i = 0; i < count; ++i) Settings::setText("key" + std::to_string(i), std::string(500, 'x'));
    Settings::close();
    std::string bytes = Files::readText(folder + "settings");
    bytes.replace(bytes.size() - 4096, 4096, 4096, '\xff');  // the last page
    ASSERT_TRUE(Files::write("settings", bytes));
    ASSERT_TRUE(Settings::open("settings"));
    reopen();
    int kept = 0;
    for (int i = 0; i < count; ++i) kept += Settings::has("key" + std::to_string(i));
    EXPECT_GT(kept, count / 2);
    EXPECT_LT(kept, count);
}

TEST_F(SettingsTest, WorksInMemoryWhereNothingCanBeWritten) {
    EXPECT_FALSE(Settings::open("no-folder/settings"));
    Settings::setInt("coins", 1);
    EXPECT_EQ(Settings::getInt("coins"), 1);
    EXPECT_FALSE(Settings::flush());
}

TEST_F(SettingsTest, TakesWritesFromSeveralThreads) {
    std::vector<std::thread> threads;
    for (int thread = 0; thread < 4; ++thread) {
        threads.emplace_back([thread] {
            const std::string key = "thread" + std::to_string(thread);
            for (int i = 1; i <= 200; ++i) {
                Settings::setInt(key, i);
                if (i % 20 == 0) Settings::flush();
                EXPECT_EQ(Settings::getInt(key), i);
            }
        });
    }
    for (std::thread& thread : threads) thread.join();
    reopen();
    for (int thread = 0; thread < 4; ++thread)
        EXPECT_EQ(Settings::getInt("thread" + std::to_string(thread)), 200);
}
