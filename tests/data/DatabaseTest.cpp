#include "game/data/Database.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <thread>

#include "game/data/SaveLog.h"

namespace fs = std::filesystem;

namespace {

std::string contentsOf(const std::string& path) {
    std::ostringstream text;
    text << std::ifstream(path, std::ios::binary).rdbuf();
    return text.str();
}

void write(const std::string& path, std::string_view contents) {
    std::ofstream(path, std::ios::binary)
        .write(contents.data(), static_cast<std::streamsize>(contents.size()));
}

class DatabaseTest : public testing::Test {
protected:
    DatabaseTest() : folder(fs::temp_directory_path() / ("wyvernholt-data-" + std::to_string(::getpid()))) {
        fs::create_directories(folder);
        // Small pages, so that there are many of them.
        Database memory;
        memory.open(":memory:", Database::Use::save);
        memory.run("PRAGMA page_size=512");
        memory.run("CREATE TABLE words (id INTEGER PRIMARY KEY, word TEXT)");
        for (int i = 0; i < 40; ++i)
            memory.run("INSERT INTO words (word) VALUES (?)", std::string(60, 'a' + i % 26));
        memory.run("VACUUM INTO ?", path("save"));
        save.open(path("save"), Database::Use::save);
    }
    ~DatabaseTest() override {
        save.close();
        fs::remove_all(folder);
    }
    std::string path(const std::string& name) const { return (folder / name).string(); }
    int words(Database& database) { return database.integer("SELECT count(*) FROM words"); }

    fs::path folder;
    Database save;
};

TEST_F(DatabaseTest, NoticesAFileCutOffAtAnyByte) {
    save.close();
    EXPECT_TRUE(Database::isSound(path("save")));
    for (std::uintmax_t size = fs::file_size(path("save")); size-- > 0;) {
        fs::resize_file(path("save"), size);
        ASSERT_FALSE(Database::isSound(path("save"))) << "cut off after " << size << " bytes";
    }
}

TEST_F(DatabaseTest, AKilledRunLosesNothing) {
    for (int i = 0; i < 200; ++i) save.run("INSERT INTO words (word) VALUES (?)", std::string(60, 'x'));
    // The files as they are when the process is killed now, and when it is killed during a checkpoint.
    const std::string log = contentsOf(path("save-wal"));
    write(path("killed"), contentsOf(path("save")));
    write(path("killed-wal"), log);
    save.flush();
    write(path("halfway"), contentsOf(path("save")).substr(0, 20 * 512));
    write(path("halfway-wal"), log);
    for (const char* name : {"killed", "halfway"}) {
        SaveLog::moveForeignLogAside(path(name));
        EXPECT_TRUE(Database::isSound(path(name))) << name;
        EXPECT_EQ(contentsOf(path(std::string(name) + "-wal")), log) << "looking changes nothing";
        Database again;
        ASSERT_TRUE(again.open(path(name), Database::Use::save));
        EXPECT_EQ(words(again), 240) << name;
    }
}

TEST_F(DatabaseTest, AKilledRunLosesNothingWhenItsLastMarkWasLost) {
    save.run("DELETE FROM words WHERE id=1");
    save.run("PRAGMA user_version=3");  // as if the disk had been full for a moment
    save.flush();
    write(path("killed"), contentsOf(path("save")));
    save.run("DELETE FROM words WHERE id=2");
    write(path("killed-wal"), contentsOf(path("save-wal")));
    SaveLog::moveForeignLogAside(path("killed"));
    Database again;
    ASSERT_TRUE(again.open(path("killed"), Database::Use::save));
    EXPECT_EQ(words(again), 38);
}

TEST_F(DatabaseTest, AKilledRunLosesNothingWhenSomebodyWasReadingAtItsStart) {
    save.close();
    Database reader;
    ASSERT_TRUE(reader.open(path("save"), Database::Use::readOnly));
    Statement rows(reader, "SELECT * FROM words");
    ASSERT_TRUE(rows.next());  // prevents a checkpoint
    save.open(path("save"), Database::Use::save);
    save.run("DELETE FROM words WHERE id=1");
    write(path("killed"), contentsOf(path("save")));
    write(path("killed-wal"), contentsOf(path("save-wal")));
    SaveLog::moveForeignLogAside(path("killed"));
    Database again;
    ASSERT_TRUE(again.open(path("killed"), Database::Use::save));
    EXPECT_EQ(words(again), 39);
}

TEST_F(DatabaseTest, ACopyThatWasPutBackIsNotOverwrittenByTheLogOfAKilledGame) {
    const std::string copy = contentsOf(path("save"));  // before the running game has written anything
    const auto killAndPutBack = [&] {
        write(path("killed-wal"), contentsOf(path("save-wal")));
        write(path("killed"), copy);
        SaveLog::moveForeignLogAside(path("killed"));
        Database again;
        EXPECT_TRUE(Database::isSound(path("killed")));
        EXPECT_TRUE(again.open(path("killed"), Database::Use::save));
        return words(again);
    };
    save.run("DELETE FROM words WHERE id<=10");
    save.flush();
    save.run("DELETE FROM words WHERE id<=20");
    EXPECT_EQ(killAndPutBack(), 40) << "of the same run, but from before the log began";
    save.close();
    save.open(path("save"), Database::Use::save);
    save.run("DELETE FROM words WHERE id<=30");
    EXPECT_EQ(killAndPutBack(), 40) << "of an earlier run";
    {
        Database reader;
        ASSERT_TRUE(reader.open(path("save"), Database::Use::readOnly));
        Statement rows(reader, "SELECT * FROM words");
        ASSERT_TRUE(rows.next());
        save.flush();
    }
    save.run("DELETE FROM words WHERE id=31");
    EXPECT_EQ(killAndPutBack(), 40) << "after a checkpoint while another program was reading";
}

TEST_F(DatabaseTest, ACopyThatReplacesTheSaveOfARunningGameIsNotOverwritten) {
    const std::string copy = contentsOf(path("save"));
    save.run("DELETE FROM words WHERE id<=10");
    save.flush();
    write(path("save"), copy);
    save.run("DELETE FROM words WHERE id<=20");
    save.flush();
    EXPECT_FALSE(fs::exists(path("save-wal"))) << "any program that opens the copy would apply it";
    save.run("DELETE FROM words WHERE id<=30");
    save.close();
    EXPECT_TRUE(contentsOf(path("save")) == copy);
}

TEST_F(DatabaseTest, ARenamedSaveKeepsWhatIsPlayedAfterwards) {
    const std::string copy = contentsOf(path("save"));
    save.run("DELETE FROM words WHERE id<=10");
    save.flush();
    fs::rename(path("save"), path("renamed"));
    write(path("save"), copy);
    for (int i = 0; i < 1000 && fs::exists(path("save-wal")); ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_FALSE(fs::exists(path("save-wal"))) << "any program that opens the copy would apply it";

    save.run("DELETE FROM words WHERE id<=20");
    write(path("killed"), contentsOf(path("renamed")));
    write(path("killed-wal"), contentsOf(path("renamed-wal")));
    save.run("DELETE FROM words WHERE id<=30");
    save.close();
    EXPECT_TRUE(contentsOf(path("save")) == copy);
    fs::remove(path("renamed-wal"));
    for (const auto& [name, count] : {std::pair("killed", 20), std::pair("renamed", 10)}) {
        Database again;
        ASSERT_TRUE(again.open(path(name), Database::Use::save));
        EXPECT_EQ(words(again), count) << name;
    }
}

TEST_F(DatabaseTest, ASaveReplacedByItsLatestCopyKeepsWhatIsPlayedAfterwards) {
    save.run("DELETE FROM words WHERE id<=10");
    save.flush();
    write(path("copy"), contentsOf(path("save")));
    fs::rename(path("copy"), path("save"));
    save.run("DELETE FROM words WHERE id<=20");
    save.flush();
    save.run("DELETE FROM words WHERE id<=30");
    save.close();
    SaveLog::moveForeignLogAside(path("save"));
    ASSERT_TRUE(save.open(path("save"), Database::Use::save));
    EXPECT_EQ(words(save), 10);
}

TEST_F(DatabaseTest, AnotherProgramThatClosesTheSaveLeavesTheLog) {
    save.flush();
    ASSERT_EQ(std::system(("sqlite3 " + path("save") + " 'SELECT count(*) FROM words'").c_str()), 0);
    EXPECT_TRUE(fs::exists(path("save-wal")));
}

TEST_F(DatabaseTest, AGameAtRestHasAllInItsFile) {
    const auto sizeOfNewLog = fs::file_size(path("save-wal"));
    save.run("DELETE FROM words WHERE id=1");
    EXPECT_GT(fs::file_size(path("save-wal")), sizeOfNewLog);
    for (int i = 0; i < 1000 && fs::file_size(path("save-wal")) != sizeOfNewLog; ++i)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    write(path("killed"), contentsOf(path("save")));
    Database again;
    ASSERT_TRUE(again.open(path("killed"), Database::Use::save));
    EXPECT_EQ(words(again), 39);
}

TEST_F(DatabaseTest, AGameInTheBackgroundWritesNothing) {
    save.run("DELETE FROM words WHERE id=1");
    save.flush();
    const std::string log = contentsOf(path("save-wal"));
    std::this_thread::sleep_for(std::chrono::milliseconds(1500));
    EXPECT_EQ(contentsOf(path("save-wal")), log);
}

TEST_F(DatabaseTest, OpensOnlyDatabases) {
    write(path("text"), "This is no database, however long the text may be that stands in the file.");
    write(path("empty"), "");
    Database database;
    for (const char* name : {"missing", "empty", "text"}) {
        EXPECT_FALSE(database.open(path(name), Database::Use::save)) << name;
        EXPECT_FALSE(database.isOpen());
        EXPECT_FALSE(database.run("SELECT 1"));
    }
    EXPECT_FALSE(fs::exists(path("missing")));
    ASSERT_TRUE(database.open(path("save"), Database::Use::readOnly));
    EXPECT_FALSE(database.run("DELETE FROM words"));
    EXPECT_EQ(words(database), 40);
}

TEST_F(DatabaseTest, InstallsSoundFilesOnly) {
    save.run("DELETE FROM words WHERE id>10");
    save.close();
    const std::string good = contentsOf(path("save"));
    EXPECT_TRUE(Database::install(good, path("copy")));
    EXPECT_FALSE(Database::install(good.substr(0, good.size() / 2), path("copy")));
    EXPECT_FALSE(Database::install("", path("other")));
    EXPECT_EQ(contentsOf(path("copy")), good);
    EXPECT_FALSE(fs::exists(path("other")));
    EXPECT_FALSE(fs::exists(path("copy.new")));
}

TEST_F(DatabaseTest, TransactionsNestAndAreUndoneWithoutCommit) {
    {
        Transaction purchase(save);
        save.run("DELETE FROM words WHERE id=1");
        {
            Transaction part(save);
            save.run("DELETE FROM words");
        }
        {
            Transaction part(save);
            save.run("DELETE FROM words WHERE id=2");
            EXPECT_TRUE(part.commit());
        }
        EXPECT_EQ(words(save), 38);
        EXPECT_TRUE(purchase.commit());
    }
    EXPECT_EQ(words(save), 38);
    {
        Transaction refused(save);
        Transaction part(save);
        save.run("DELETE FROM words");
        part.commit();
    }
    EXPECT_EQ(words(save), 38);
}

TEST_F(DatabaseTest, AFailedStatementSpoilsAllOpenTransactions) {
    std::string told;
    Transaction purchase(save);
    save.run("DELETE FROM words WHERE id=1");
    save.onRollback([&] { told += "first;"; });
    save.afterCommit([&] { told += "final;"; });
    {
        Transaction part(save);
        save.onRollback([&] { told += "second;"; });
        EXPECT_TRUE(part.commit());
    }
    {
        Transaction part(save);
        EXPECT_FALSE(save.run("INSERT INTO words (id) VALUES (2)"));
    }
    EXPECT_FALSE(save.run("DELETE FROM words"));
    EXPECT_FALSE(purchase.commit());
    EXPECT_EQ(told, "second;first;");
    EXPECT_EQ(words(save), 40);
    EXPECT_TRUE(save.run("DELETE FROM words"));
}

TEST_F(DatabaseTest, DownloadedStatementsReachNothingElse) {
    using Outcome = Database::Outcome;
    const auto end = std::chrono::steady_clock::now() + std::chrono::minutes(1);
    save.run("CREATE TABLE settings (key TEXT PRIMARY KEY, value)");
    for (const char* sql : {"CREATE TABLE IF NOT EXISTS offers (id INTEGER PRIMARY KEY, name TEXT UNIQUE)",
                            "INSERT INTO offers SELECT id, upper(word)||id FROM words",
                            "UPDATE offers SET name='x' WHERE id=1;"})
        EXPECT_EQ(save.runDownloaded(sql, end), Outcome::done) << sql;
    // Checks the reason, because some of these would fail anyway.
    const std::string denied = "not authorized";
    const std::pair<std::string, std::string> cases[] = {
        {"DELETE FROM Settings", denied},
        {"REPLACE INTO main.settings VALUES ('a',1)", denied},
        {"UPDATE settings SET value=0", denied},
        {"SELECT value FROM settings", "access to settings.value is prohibited"},
        {"CREATE INDEX slow ON words (word)", denied},
        {"ATTACH '" + path("attached") + "' AS other", denied},
        {"VACUUM INTO '" + path("copied") + "'", "authorization denied"},
        {"PRAGMA journal_mode=DELETE", denied},
        {"SELECT load_extension('x')", "not authorized to use function: load_extension"},
        {"SELECT fts3_tokenizer('simple', x'4141414141414141')",
         "not authorized to use function: fts3_tokenizer"},
        {"ALTER TABLE words ADD more", denied},
        {"DROP TABLE words", denied},
        {"BEGIN", denied}};
    for (const auto& [sql, reason] : cases) {
        EXPECT_EQ(save.runDownloaded(sql, end), Outcome::failed) << sql;
        EXPECT_EQ(save.lastError(), reason) << sql;
    }
    EXPECT_TRUE(save.run("PRAGMA user_version=3")) << "the game's own statements are free again";
}

TEST_F(DatabaseTest, ThreadsGetTheirOwnKeys) {
    std::vector<std::thread> threads;
    for (int number = 0; number < 4; ++number)
        threads.emplace_back([this, word = std::to_string(number)] {
            for (int i = 0; i < 200; ++i) {
                Transaction transaction(save);
                const int key = Statement(save, "INSERT INTO words (word) VALUES (?)").bind(word).insert();
                EXPECT_EQ(save.integer("SELECT count(*) FROM words WHERE id=? AND word=?", key, word), 1);
                if (i % 2) transaction.commit();
            }
        });
    for (auto& thread : threads) thread.join();
    EXPECT_EQ(words(save), 40 + 4 * 100);
}

}  // namespace
