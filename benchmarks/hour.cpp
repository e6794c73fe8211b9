// Plays a new player's first hour and reports the highest memory use, the longest frame, and the screen that
// a single core draws slowest. Measures processor time, so a busy machine has little effect. Every thirtieth
// frame is rendered, and also each frame for which the game itself worked long; the latter aren't included in
// a screen's average.
//
// When the script restarts the game, a new program with the same process id replaces this one, so the times
// are collected in a file.
//
//     bench-hour [SCRIPT [all]]     "all" prints the times of every screen
#include <cxxabi.h>
#include <sys/resource.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <optional>

#include "benchmarks/BenchGame.h"

namespace {

namespace fs = std::filesystem;

constexpr int drawnFrameInterval = 30;
constexpr int settlingFrames = 60;  // not measured, because an island that has just been built still loads
// Number of frames that are rendered before each measured one, because the window repaints only what has
// changed since the last rendered frame.
constexpr int framesDrawnBefore = 2;
constexpr double longWork = 6;  // milliseconds
constexpr const char* framesFile = "frames.txt";

// Copies the script without its screenshots, because taking them would count as the game's work.
fs::path scriptWithoutPictures(const fs::path& script) {
    const fs::path copies = fs::current_path() / "script";
    if (fs::exists(copies)) return copies / script.filename();
    fs::create_directories(copies);
    fs::copy(script.parent_path(), copies, fs::copy_options::recursive);
    for (const auto& entry : fs::recursive_directory_iterator(copies)) {
        if (!entry.is_regular_file()) continue;
        std::ifstream source(entry.path());
        std::string text;
        for (std::string line; std::getline(source, line);)
            text += (line.starts_with("shot ") ? "#" : line) + "\n";
        std::ofstream(entry.path()) << text;
    }
    return copies / script.filename();
}

std::string openScreen() {
    const StorePanel* panel = StorePanel::findOpen<StorePanel>();
    if (!panel) return "island";
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(typeid(*panel).name(), nullptr, nullptr, nullptr), std::free);
    return name.get();
}

// Processor time on all cores.
double workOfProcess() {
    timespec time{};
    clock_gettime(CLOCK_PROCESS_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

class FrameLog {
public:
    void frame(Scene& scene) {
        const double gameTime = sinceLast.passed().threadTime;
        framesWithHud = GameHud::current() ? framesWithHud + 1 : 0;
        const int framesUntilDrawn = drawnFrameInterval - ++number % drawnFrameInterval;
        const bool isRegular = framesUntilDrawn == drawnFrameInterval;
        if (isRegular || gameTime > longWork) {
            const double began = workOfProcess();
            const Stopwatch drawing;
            BenchGame::draw(scene);
            glFinish();  // waits, because otherwise the driver queues dozens of frames
            const double drawTime = drawing.passed().threadTime, drawTimeOfAllCores = workOfProcess() - began;
            if (framesWithHud > settlingFrames)
                file << openScreen() << ' ' << gameTime << ' ' << drawTime << ' '
                     << (isRegular ? drawTimeOfAllCores : 0) << std::endl;
        } else if (framesUntilDrawn <= framesDrawnBefore) {
            BenchGame::draw(scene);
            glFinish();
        }
        sinceLast = {};
    }

private:
    std::ofstream file{framesFile, std::ios::app};
    Stopwatch sinceLast;
    int number = 0, framesWithHud = 0;
};

struct ScreenTimes {
    double longest = 0, drawn = 0;
    int frames = 0;  // number of frames included in the average
    double mean() const { return frames > 0 ? drawn / frames : 0; }
};

void reportFrames(bool all) {
    std::map<std::string, ScreenTimes> screens;
    std::ifstream file(framesFile);
    std::string name;
    for (double gameTime = 0, drawTime = 0, drawTimeOfAllCores = 0;
         file >> name >> gameTime >> drawTime >> drawTimeOfAllCores;) {
        ScreenTimes& screen = screens[name];
        screen.longest = std::max(screen.longest, gameTime + drawTime);
        screen.drawn += drawTimeOfAllCores;
        screen.frames += drawTimeOfAllCores > 0;
    }
    if (all)
        for (const auto& [each, screen] : screens)
            std::printf("%-28s %5d frames, longest %6.1f ms, drawn by one core %6.1f ms\n", each.c_str(),
                        screen.frames, screen.longest, screen.mean());
    const auto worst = [&](auto measure) {
        return *std::ranges::max_element(screens, {}, [&](const auto& each) { return measure(each.second); });
    };
    const auto [longestAt, longest] = worst([](const ScreenTimes& each) { return each.longest; });
    const auto [slowestAt, slowest] = worst([](const ScreenTimes& each) { return each.mean(); });
    report("hour.longest_frame_ms", longest.longest, "ms", longestAt);
    report("hour.one_core_ms", slowest.mean(), "ms", slowestAt);
}

}  // namespace

int main(int count, char** arguments) {
    const fs::path folder = fs::temp_directory_path() / ("wyvernholt-bench-" + std::to_string(getpid()));
    fs::create_directories(folder);
    const fs::path script =
        fs::absolute(count > 1 ? arguments[1] : SOURCE_ROOT "tests/play/first-hour.script");
    fs::current_path(folder);
    setenv("LP_NUM_THREADS", "1", 0);  // a single core renders

    ScriptLines lines;
    BenchGame::require(lines.open(scriptWithoutPictures(script)) ? "" : "no script");
    std::optional<Program> program(BenchGame::optionsFor(folder / "home"));
    Stage::setDrawing([log = std::make_shared<FrameLog>()](Scene& scene) { log->frame(scene); });
    Script played(lines, *program);
    BenchGame::require(played.play());
    if (played.ending() != Script::Ending::kill) program.reset();
    if (played.ending() != Script::Ending::none) {
        lines.restartProcess(arguments);
        BenchGame::require("can't start again");
    }

    rusage usage{};
    getrusage(RUSAGE_SELF, &usage);
    report("memory.peak_mb", static_cast<double>(usage.ru_maxrss) / 1024, "MB");
    reportFrames(count > 2);
    fs::remove_all(folder);
}
