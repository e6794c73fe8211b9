// Checks that memory stays bounded: opens, draws and closes every panel in a game of a high level once, and
// then twenty times more. With any argument, prints the memory after each round.
#include <malloc.h>
#include <sys/prctl.h>
#include <unistd.h>

#include <algorithm>
#include <fstream>
#include <limits>

#include "benchmarks/BenchGame.h"
#include "game/PanelList.h"

namespace {

constexpr int moreRounds = 20;
constexpr const char* openingScript = "wait 0.3";

// Excludes memory that is free but not yet returned to the system.
double residentMegabytes() {
    malloc_trim(0);
    double pages = 0, resident = 0;
    std::ifstream("/proc/self/statm") >> pages >> resident;
    return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

void openEveryPanel(BenchGame& game) {
    for (const PanelEntry& panel : allPanels()) {
        game.markHud();
        openPanel(panel);
        game.play(openingScript);
        drawFrame();
        game.closeNewPanels();
    }
    game.play(openingScript);
    drawFrame();
}

}  // namespace

int main(int count, char**) {
    // Disables huge pages, because the system would fill holes of the heap with them at random, up to 3 MB
    // per run.
    prctl(PR_SET_THP_DISABLE, 1, 0, 0, 0);
    BenchGame game;
    game.reachHighLevel();
    game.play("dragon Wisp 12\ndragon Ripple 12\ndragon Ember 25\negg Ember\nbuild Farm");
    openEveryPanel(game);
    const double before = residentMegabytes();
    report("memory.all_panels_mb", before, "MB");
    // Every few rounds 2 MB more are used temporarily, so the minimum of the later half is reported.
    double lowest = std::numeric_limits<double>::infinity();
    for (int round = 0; round < moreRounds; ++round) {
        openEveryPanel(game);
        const double present = residentMegabytes();
        if (count > 1) report("memory.round_mb", present, "MB");
        if (round >= moreRounds / 2) lowest = std::min(lowest, present);
    }
    report("memory.growth_mb", lowest - before, "MB");
}
