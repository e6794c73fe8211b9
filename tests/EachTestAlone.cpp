// The main function of the game's tests. The game has many singletons, so each test case gets a process of
// its own: the program starts itself once for each, TEST_JOBS (4) at a time. If the filter selects a single
// case, it runs in this process, for use with a debugger.
#include <gtest/gtest.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <memory>
#include <string>
#include <thread>
#include <vector>

#include "engine/draw/Textures.h"

namespace {

constexpr int defaultJobs = 4;
constexpr const char* timeLimit = "900";  // seconds, for one test case

std::string shellQuoted(const std::string& word) {
    std::string quoted = "'";
    for (const char letter : word) quoted += letter == '\'' ? "'\\''" : std::string(1, letter);
    return quoted + "'";
}

std::vector<std::string> chosenCases(const testing::UnitTest& all) {
    std::vector<std::string> names;
    for (int i = 0; i < all.total_test_suite_count(); ++i) {
        const testing::TestSuite& suite = *all.GetTestSuite(i);
        for (int j = 0; j < suite.total_test_count(); ++j)
            if (const testing::TestInfo& test = *suite.GetTestInfo(j); test.should_run())
                names.push_back(std::string(suite.name()) + "." + test.name());
    }
    return names;
}

// The output of a test case is shown only if it fails.
bool passesAlone(const std::string& name) {
    const std::string command = std::string("exec timeout --verbose --foreground ") + timeLimit + " " +
                                shellQuoted(std::filesystem::read_symlink("/proc/self/exe")) +
                                " --gtest_brief=1 --gtest_filter=" + shellQuoted(name) + " 2>&1";
    FILE* process = popen(command.c_str(), "re");
    if (!process) return false;
    std::string output;
    for (int letter; (letter = std::fgetc(process)) != EOF;) output += static_cast<char>(letter);
    const int status = pclose(process);
    if (status == 0) return true;
    if (WIFSIGNALED(status)) output += strsignal(WTERMSIG(status));  // which `timeout` passes on
    std::printf("--- %s\n%s\n", name.c_str(), output.c_str());
    return false;
}

class CaseRunner : public testing::EmptyTestEventListener {
    void OnTestProgramStart(const testing::UnitTest& all) override {
        const std::vector<std::string> names = chosenCases(all);
        if (names.size() < 2) return;

        unsetenv("GTEST_TOTAL_SHARDS");  // the selected cases already belong to this shard
        unsetenv("GTEST_SHARD_INDEX");
        std::vector<char> passed(names.size());
        std::atomic<std::size_t> started = 0;
        const char* wantedJobs = std::getenv("TEST_JOBS");
        std::vector<std::jthread> jobs(std::max(1, wantedJobs ? std::atoi(wantedJobs) : defaultJobs));
        for (std::jthread& job : jobs)
            job = std::jthread([&] {
                for (std::size_t next; (next = started++) < names.size();)
                    passed[next] = passesAlone(names[next]);
            });
        jobs.clear();

        for (std::size_t i = 0; i < names.size(); ++i)
            if (!passed[i]) std::printf("[  FAILED  ] %s\n", names[i].c_str());
        const auto passedCount = static_cast<std::size_t>(std::ranges::count(passed, true));
        std::printf("[  PASSED  ] %zu of %zu tests.\n", passedCount, names.size());
        std::fflush(stdout);
        _exit(passedCount == names.size() ? 0 : 1);
    }
};

}  // namespace

int main(int count, char** arguments) {
    testing::InitGoogleTest(&count, arguments);
    engine::Textures::setBackgroundDecoding(false);
    testing::UnitTest::GetInstance()->listeners().Append(std::make_unique<CaseRunner>().release());
    return RUN_ALL_TESTS();
}
