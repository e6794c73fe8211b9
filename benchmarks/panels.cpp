// Finds the slowest panel to open, by the longest frame from the call until it is fully shown. Each panel is
// opened in a new game and process, prepared as in tests/panels, so that nothing is cached.
//
//     bench-panels SoundPanel FusionPanel     prints the times of these panels; "each" prints all
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>
#include <iterator>
#include <optional>
#include <set>

#include "benchmarks/BenchGame.h"
#include "desktop/ScreenSearch.h"
#include "game/PanelList.h"

namespace {

constexpr int openingFrames = 10;

struct Openings {
    Duration first, later;
};

Duration longerOf(Duration a, Duration b) {
    return {std::max(a.realTime, b.realTime), std::max(a.threadTime, b.threadTime)};
}

Duration shorterOf(Duration a, Duration b) {
    return {std::min(a.realTime, b.realTime), std::min(a.threadTime, b.threadTime)};
}

class PanelBench : BenchGame {
public:
    explicit PanelBench(const PanelEntry& entry) : panel(entry) {
        play("give 1 1000000\ngive 2 100000\ngive 3 10000\nwait 1.5");
        markHud();
    }

    Openings measure() {
        const auto first = open();
        require(first ? "" : std::string(panel.name) + " doesn't open");
        const Duration second = open().value_or(*first);
        return {*first, shorterOf(second, open().value_or(second))};
    }

private:
    std::optional<Duration> open() {
        closeNewPanels();
        drawFrame();
        if (const auto time = playScene()) return time;
        drawFrame();
        const std::size_t before = newOnHud().size();
        const Stopwatch watch;
        openPanel(panel);
        if (newOnHud().size() == before) return std::nullopt;
        drawFrame();
        Duration longest = watch.passed();
        for (int i = 1; i < openingFrames; ++i) longest = longerOf(longest, durationOf(drawFrame));
        return longest;
    }

    // Plays the script that prepares the panel. If the script opens the panel itself, returns the longest
    // frame of the opening.
    std::optional<Duration> playScene() {
        std::ifstream file(SOURCE_ROOT "tests/panels/scenes/" + std::string(panel.name) + ".script");
        std::optional<Duration> longest;
        int frames = 0;
        Stopwatch watch;
        Stage::setDrawing([&](Scene& scene) {
            if (frames < openingFrames && ScreenSearch::find(panel.name)) {
                draw(scene);
                glFinish();
                longest = longerOf(longest.value_or(Duration{}), watch.passed());
                ++frames;
            }
            watch = {};
        });
        Script::play(std::string(std::istreambuf_iterator<char>(file), {}), program);
        if (longest) program.play(1, [&] { return frames == openingFrames; });
        Stage::setDrawing(draw);
        return longest;
    }

    const PanelEntry& panel;
};

std::optional<Openings> measureInOwnProcess(const PanelEntry& panel) {
    static auto* const shared = static_cast<Openings*>(
        mmap(nullptr, sizeof(Openings), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
    if (shared == MAP_FAILED) return std::nullopt;
    const pid_t child = fork();
    if (child == 0) {
        *shared = PanelBench(panel).measure();
        std::_Exit(0);
    }
    int status = 0;
    return waitpid(child, &status, 0) == child && status == 0 ? std::optional(*shared) : std::nullopt;
}

}  // namespace

int main(int count, char** arguments) {
    const std::set<std::string_view> named(arguments + 1, arguments + count);
    std::pair<double, std::string_view> slowestFirst, slowestLater;
    bool allOpened = true;
    for (const PanelEntry& panel : allPanels()) {
        if (!named.empty() && !named.contains(panel.name) && !named.contains("each")) continue;
        const auto times = measureInOwnProcess(panel);
        allOpened = allOpened && times;
        if (!times) continue;
        slowestFirst = std::max(slowestFirst, {times->first.realTime, panel.name});
        slowestLater = std::max(slowestLater, {times->later.realTime, panel.name});
        if (named.empty()) continue;
        std::printf("%s first %.0f ms, own %.0f; later %.0f ms, own %.0f\n", std::string(panel.name).c_str(),
                    times->first.realTime, times->first.threadTime, times->later.realTime,
                    times->later.threadTime);
        std::fflush(stdout);
    }
    report("panel.first_open_ms", slowestFirst.first, "ms", slowestFirst.second);
    report("panel.open_ms", slowestLater.first, "ms", slowestLater.second);
    return allOpened ? 0 : 1;
}
