#include "engine/net/Download.h"

#include <thread>

#include "engine/core/EngineThread.h"
#include "tests/TestServer.h"
#include "tests/engine-services/WithTemporaryFolder.h"

using namespace engine;

class DownloadTest : public WithTemporaryFolder {
protected:
    ~DownloadTest() override {
        Download::endAll();
        Download::allowLocalFiles(false);
    }

    void start(const std::string& address, const std::string& target) {
        Download::start(address, target,
                        {.progress = {},
                         .success = [this] { ++successes; },
                         .error =
                             [this](const std::string& reason) {
                                 ++errors;
                                 EXPECT_FALSE(reason.empty());
                             }});
    }

    void waitFor(int ends) {
        TestServer::waitUntil([&] { return successes + errors >= ends; });
        EXPECT_EQ(successes + errors, ends);
    }

    int successes = 0, errors = 0;
};

TEST_F(DownloadTest, FetchesSeveralFilesAndReplacesTheirTargets) {
    Files::write("a", "old");
    TestServer server;
    server.answerWith({.body = "hello"});
    for (const char* target : {"a", "b", "c"}) start(server.url, target);
    waitFor(3);
    EXPECT_EQ(successes, 3);
    for (const char* target : {"a", "b", "c"}) EXPECT_EQ(Files::readText(folder + target), "hello");
    EXPECT_EQ(fileCount(), 3u);
}

TEST_F(DownloadTest, AFailureLeavesTheOldFile) {
    Files::write("a", "old");
    const TestServer::Answer answers[] = {{.status = 404, .body = "oops"},
                                          {.body = "cut off", .cutOff = true},
                                          {.body = "perhaps cut off", .withoutLength = true},
                                          {.status = 302, .location = "file:///etc/hostname"},
                                          {.body = std::string(Download::largestFile + 1, 'x')}};
    TestServer server;
    int ends = 0;
    for (const TestServer::Answer& answer : answers) {
        server.answerWith(answer);
        start(server.url, "a");
        waitFor(++ends);
    }
    start("http://127.0.0.1:1/closed", "a");
    waitFor(++ends);
    start("http://127.0.0.1:1/", "no-folder/a");
    waitFor(++ends);
    EXPECT_EQ(errors, ends);
    EXPECT_EQ(Files::readText(folder + "a"), "old");
    EXPECT_EQ(fileCount(), 1u);
}

TEST_F(DownloadTest, ReadsLocalFilesOnlyWhereATestAllowsIt) {
    Files::write("source", "local");
    start("file://" + folder + "source", "a");
    waitFor(1);
    EXPECT_EQ(errors, 1);
    Download::allowLocalFiles(true);
    start("file://" + folder + "source", "a");
    waitFor(2);
    EXPECT_EQ(successes, 1);
    EXPECT_EQ(Files::readText(folder + "a"), "local");
}

TEST_F(DownloadTest, NothingIsReportedAfterTheEnd) {
    Download::allowLocalFiles(true);
    Files::write("source", "local");
    start("file://" + folder + "source", "a");
    for (int i = 0; i < 1000 && !Files::exists(folder + "a"); ++i) {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
    Download::endAll();  // the file is complete, but its report waits for the next frame
    runPostedFunctions();
    EXPECT_EQ(successes + errors, 0);
}
