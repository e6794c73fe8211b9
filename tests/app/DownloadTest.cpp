#include <minizip/zip.h>

#include <ctime>
#include <thread>

#include "GameFolder.h"
#include "engine/net/Download.h"
#include "game/app/ResourceDownloader.h"
#include "game/app/SqlScript.h"

namespace {

class DownloadTest : public GameFolder {
protected:
    struct Receiver : ResourceDownloaderDelegate {
        void downloadSuccess(const std::string& fileName) override { result = "success " + fileName; }
        void downloadFailed(const std::string& fileName) override { result = "failed " + fileName; }
        std::string result;
    };

    DownloadTest() {
        engine::Download::allowLocalFiles(true);
        engine::Files::write(home() + "save.sqlite", std::string());
        Databases::save.open(":memory:", Database::Use::save);
        Databases::save.run("CREATE TABLE challenge(id INTEGER PRIMARY KEY, name TEXT)");
    }
    ~DownloadTest() override {
        engine::Download::endAll();
        engine::Download::allowLocalFiles(false);
    }

    // Writes the ZIP file of a challenge, with a script that adds a row to the save.
    void writePack(const std::string& path) {
        zipFile zip = zipOpen(path.c_str(), APPEND_STATUS_CREATE);
        const std::pair<const char*, const char*> files[] = {
            {"challenge-12/update.txt", "INSERT INTO challenge VALUES(12,'Storm')\n"},
            {"challenge-12/map/stage.png", "picture"},
        };
        for (const auto& [name, content] : files) {
            zipOpenNewFileInZip(zip, name, nullptr, nullptr, 0, nullptr, 0, nullptr, Z_DEFLATED, 6);
            zipWriteInFileInZip(zip, content, static_cast<unsigned>(std::string_view(content).size()));
            zipCloseFileInZip(zip);
        }
        zipClose(zip, nullptr);
    }
    std::string download(const std::string& path) {
        const auto receiver = std::make_shared<Receiver>();
        ResourceDownloader::create("file://" + path, receiver);
        for (int i = 0; i < 500 && receiver->result.empty(); ++i) {
            engine::runPostedFunctions();
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
        }
        return receiver->result;
    }
    static int challengeCount() { return Databases::save.integer("SELECT count(*) FROM challenge"); }
};

TEST_F(DownloadTest, AnAddressWithoutAProtocolIsNotTakenForAHost) {
    std::string failure;
    engine::Download::start(
        "challenge-12.zip", "pack",
        {.success = [] {}, .error = [&](const std::string& reason) { failure = reason; }});
    for (int i = 0; i < 500 && failure.empty(); ++i) {
        engine::runPostedFunctions();
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
    EXPECT_EQ(failure, "cannot begin");
}

TEST_F(DownloadTest, PackIsUnpackedAndUpdatesTheSave) {
    std::filesystem::create_directories(home() + "server");
    const std::string pack = home() + "server/challenge-12.zip";
    writePack(pack);
    std::filesystem::create_directories(home() + "challenge-12/map");
    engine::Files::write("challenge-12/map/keep.png", "older");
    EXPECT_EQ(download(pack), "success challenge-12.zip");
    EXPECT_EQ(engine::Files::readText(home() + "challenge-12/map/keep.png"), "older");
    EXPECT_EQ(engine::Files::readText(home() + "challenge-12/map/stage.png"), "picture");
    EXPECT_EQ(challengeCount(), 1);
    EXPECT_FALSE(engine::Files::exists(home() + "challenge-12.zip"));
}

TEST_F(DownloadTest, BrokenPackLeavesNothingBehind) {
    std::filesystem::create_directories(home() + "server");
    const std::string pack = home() + "server/challenge-12.zip";
    writePack(pack);
    const std::string whole = engine::Files::readText(pack);
    engine::Files::write(pack, whole.substr(0, whole.size() / 2));
    EXPECT_EQ(download(pack), "failed challenge-12.zip");
    EXPECT_FALSE(engine::Files::exists(home() + "challenge-12"));
    EXPECT_EQ(challengeCount(), 0);
}

TEST_F(DownloadTest, MissingFileFails) {
    EXPECT_EQ(download(home() + "nothing.txt"), "failed nothing.txt");
}

TEST_F(DownloadTest, ScriptRunsLineByLineAndReachesNoOtherFile) {
    executeSQLFromText(
        "INSERT INTO challenge VALUES(1,'a')\r\n"
        "INSERT INTO nowhere VALUES(2)\n"
        "\n"
        "ATTACH DATABASE '" +
        home() +
        "stolen.sqlite' AS other\n"
        "INSERT INTO challenge VALUES(3,'c')");
    EXPECT_EQ(challengeCount(), 2);
    EXPECT_FALSE(engine::Files::exists(home() + "stolen.sqlite"));
}

TEST_F(DownloadTest, EndlessLinesAreAbortedAndTheOthersRun) {
    const std::string endless = "WITH RECURSIVE c(x) AS (SELECT 1 UNION ALL SELECT x+1 FROM c) ";
    std::string script = "INSERT INTO challenge VALUES(1,'a')\n";
    for (int i = 0; i < 4; ++i)
        script +=
            endless + "INSERT INTO challenge SELECT x+9, 'b' FROM c\n" + endless + "SELECT count(*) FROM c\n";
    const std::clock_t begin = std::clock();  // processor time, because the machine may be busy
    EXPECT_TRUE(executeSQLFromText(script + "INSERT INTO challenge VALUES(3,'c')"));
    EXPECT_LT(std::clock() - begin, 12 * CLOCKS_PER_SEC) << "3 for all together";
    EXPECT_EQ(challengeCount(), 2);
}

TEST_F(DownloadTest, NoScriptBlocksTheGameForLong) {
    const std::string insert = "INSERT INTO challenge VALUES(1,'a')\n";
    std::string nested = "WITH t0(x) AS (SELECT 1)";
    for (int i = 1; i < 40; ++i) {
        const std::string former = "t" + std::to_string(i - 1);
        nested += ", t" + std::to_string(i) + "(x) AS (SELECT a.x FROM " + former + " a, " + former + " b)";
    }
    std::string slowLines = insert;
    for (int i = 0; i < 5000; ++i)
        slowLines +=
            "WITH RECURSIVE c(x) AS (SELECT 1 UNION ALL SELECT x+1 FROM c LIMIT 100000) SELECT 1 FROM c\n";
    struct {
        std::string script;
        int inserted;
    } const cases[] = {
        {insert + nested + " SELECT x FROM t39", 1},
        {insert + "UPDATE challenge SET id=id+instr(hex(zeroblob(50000000)),hex(zeroblob(25000000))||'1')",
         1},
        {insert + "SELECT '" + std::string(1'000'000, 'x') + "'", 1},
        {insert + "WITH RECURSIVE c(x) AS (SELECT 1 UNION ALL SELECT x+1 FROM c LIMIT 60000) INSERT INTO " +
             "challenge SELECT x+1, replace('" + std::string(50, 'a') + "','a','" + std::string(190, 'b') +
             "') FROM c",
         1},
        {slowLines, 0},  // each line alone is fast enough, but not all together
        {insert + std::string(100'000'000, '\n'), 0},
    };
    for (const auto& [script, inserted] : cases) {
        const std::clock_t begin = std::clock();
        EXPECT_EQ(executeSQLFromText(script), inserted == 1);
        EXPECT_LT(std::clock() - begin, 6 * CLOCKS_PER_SEC) << script.substr(0, 200);
        EXPECT_EQ(challengeCount(), inserted) << script.substr(0, 200);
        EXPECT_TRUE(Databases::save.run("DELETE FROM challenge"));
    }
}

}  // namespace
