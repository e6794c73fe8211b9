#include "engine/net/Download.h"

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include <thread>

#include "engine/core/EngineThread.h"
#include "tests/engine-services/WithTemporaryFolder.h"

using namespace engine;

namespace {

// Gives one fixed answer to each of a number of requests, on a port of its own.
class SmallServer {
public:
    SmallServer(std::string answer, int requests) : listener(socket(AF_INET, SOCK_STREAM, 0)) {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        socklen_t size = sizeof address;
        EXPECT_EQ(bind(listener, reinterpret_cast<sockaddr*>(&address), size), 0);
        EXPECT_EQ(listen(listener, 8), 0);
        getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
        url = "http://127.0.0.1:" + std::to_string(ntohs(address.sin_port)) + "/file";
        thread = std::thread([this, answer = std::move(answer), requests] {
            for (int i = 0; i < requests; ++i) {
                const int client = accept(listener, nullptr, nullptr);
                char request[2000];
                EXPECT_GT(recv(client, request, sizeof request, 0), 0);
                EXPECT_EQ(send(client, answer.data(), answer.size(), MSG_NOSIGNAL), ssize_t(answer.size()));
                ::close(client);
            }
        });
    }
    ~SmallServer() {
        thread.join();
        ::close(listener);
    }
    std::string url;

private:
    int listener;
    std::thread thread;
};

}  // namespace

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
        for (int i = 0; i < 1000 && successes + errors < ends; ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds(10));
            runPostedFunctions();
        }
        EXPECT_EQ(successes + errors, ends);
    }

    int successes = 0, errors = 0;
};

TEST_F(DownloadTest, FetchesSeveralFilesAndReplacesTheirTargets) {
    Files::write("a", "old");
    const SmallServer server("HTTP/1.1 200 OK\r\nContent-Length: 5\r\nConnection: close\r\n\r\nhello", 3);
    for (const char* target : {"a", "b", "c"}) start(server.url, target);
    waitFor(3);
    EXPECT_EQ(successes, 3);
    for (const char* target : {"a", "b", "c"}) EXPECT_EQ(Files::readText(folder + target), "hello");
    EXPECT_EQ(fileCount(), 3u);
}

TEST_F(DownloadTest, AFailureLeavesTheOldFile) {
    Files::write("a", "old");
    const char* answers[] = {
        "HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\nConnection: close\r\n\r\noops",
        "HTTP/1.1 200 OK\r\nContent-Length: 500\r\nConnection: close\r\n\r\ncut off",
        "HTTP/1.1 302 Found\r\nLocation: file:///etc/hostname\r\nConnection: close\r\n\r\n"};
    int ends = 0;
    for (const char* answer : answers) {
        const SmallServer server(answer, 1);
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
    Download::endAll();  // the file is there, its report waits for the next frame
    runPostedFunctions();
    EXPECT_EQ(successes + errors, 0);
}
