// How long the slowest colouring picture takes to be read and scanned, and the longest frame while the screen waits for
// one at 720 x 1280. Times are real ones, so on a busy machine they say little.
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "desktop/Player.h"
#include "engine/app/Stage.h"
#include "game/arcade/colouring/SketchPanel.h"
#include "game/data/DBPaintNumbersInfo.h"
#include "game/park/GameHud.h"

namespace {

constexpr int tries = 3;
constexpr double patienceMilliseconds = 10000;

template <class Work>
double millisecondsOf(Work work) {
    const auto begin = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - begin).count();
}

double scanTimeOf(int pictureId) {
    double best = patienceMilliseconds;
    for (int i = 0; i < tries; ++i)
        best = std::min(best, millisecondsOf([&] { ColouringSheet::read(pictureId); }));
    return best;
}

// The game's own work in a frame, without the drawing. Nothing waits for the worker here.
double longestLoadingFrameOf(int pictureId) {
    RefPtr<SketchPanel> screen;
    double longest = millisecondsOf([&] { showOnHud((screen = SketchPanel::create(pictureId)).get()); });
    for (double passed = 0; !screen->canvas()->sheet() && passed < patienceMilliseconds;) {
        const double frame = millisecondsOf([] { Stage::frame(0); });
        longest = std::max(longest, frame);
        passed += frame;
    }
    screen->close();
    return longest;
}

}  // namespace

int main() {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    const auto home = std::filesystem::temp_directory_path() / "wyvernholt-bench-colouring";
    std::filesystem::remove_all(home);
    {
        Program program({.headless = true, .size = {720, 1280}, .home = home, .assets = ASSET_ROOT});
        Player player(program);
        if (!program.start() || !player.wait(6).empty() || !GameHud::current()) return 1;
        double scan = 0, frame = 0;
        for (const DBPaintNumbersInfo& picture : DBPaintNumbersInfo::getAllPaintNumbersInfo()) {
            if (!ColouringSheet::read(picture.paintnumbers_id)) return 1;
            scan = std::max(scan, scanTimeOf(picture.paintnumbers_id));
            frame = std::max(frame, longestLoadingFrameOf(picture.paintnumbers_id));
        }
        std::printf("colouring.scan_ms %.1f ms\ncolouring.loading_frame_ms %.1f ms\n", scan, frame);
    }
    std::filesystem::remove_all(home);
}
