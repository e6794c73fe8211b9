// A minimal packaged game and an empty home folder, as the program finds them at its first start.
#pragma once

#include <gtest/gtest.h>
#include <sqlite3.h>

#include <filesystem>
#include <string>

#include "engine/core/Clock.h"
#include "engine/core/EngineThread.h"
#include "engine/core/Ref.h"
#include "engine/files/Files.h"
#include "game/data/Databases.h"
#include "tests/TemporaryFolder.h"

class GameFolder : public testing::Test {
protected:
    GameFolder() {
        std::filesystem::create_directories(assets() + "Replace");
        std::filesystem::create_directories(home());
        engine::Files::setAssetRoot(assets());
        engine::Files::setWritableFolder(home());
        addPackagedFile("keys.txt", engine::Files::readText(SOURCE_ROOT "assets/data/keys.txt"));
    }
    ~GameFolder() override {
        engine::clearPostedFunctions();
        engine::ReleasePool::drain();  // as the end of a frame does
        for (Database* database : {&Databases::save, &Databases::design, &Databases::saveTemplate})
            database->close();
        engine::WallClock::release();
    }

    std::string home() const { return folder.path + "home/"; }
    std::string assets() const { return folder.path + "assets/"; }

    void addPackagedFile(const std::string& name, const std::string& content) {
        std::filesystem::create_directories(std::filesystem::path(assets() + name).parent_path());
        engine::Files::write(assets() + name, content);
    }
    void addPackagedDatabases() {
        makeDatabase("scores.sqlite", {"assets/data/save-schema.sql", "tests/app/save-rows.sql"});
        makeDatabase("scores-A.sqlite", {"assets/data/design-schema.sql", "tests/app/design-rows.sql"});
        std::filesystem::copy_file(assets() + "Replace/scores-A.sqlite",
                                   assets() + "Replace/scores-B.sqlite");
    }

    void makeDatabase(const std::string& name, std::initializer_list<const char*> scripts) {
        sqlite3* database = nullptr;
        ASSERT_EQ(sqlite3_open((assets() + "Replace/" + name).c_str(), &database), SQLITE_OK);
        for (const char* script : scripts) {
            const std::string sql = engine::Files::readText(std::string(SOURCE_ROOT) + script);
            char* error = nullptr;
            EXPECT_EQ(sqlite3_exec(database, sql.c_str(), nullptr, nullptr, &error), SQLITE_OK)
                << script << error;
        }
        sqlite3_close(database);
    }

private:
    const TemporaryFolder folder;
};
