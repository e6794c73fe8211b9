// How long a panel takes to open, from the call to its first picture, once it was open before. A frame has 16.7 ms; two
// are allowed. Without the graphics card's share.
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "desktop/Program.h"
#include "engine/app/Stage.h"
#include "game/PanelList.h"
#include "game/park/GameHud.h"

namespace {

double opening(Program& program, const PanelEntry& panel) {
    const auto begin = std::chrono::steady_clock::now();
    engine::Node* opened = panel.create();
    if (!opened) return 0;
    if (!opened->parent()) GameHud::current()->addChild(opened, panel.z);
    engine::Stage::frame(1.f / 60);
    const std::chrono::duration<double, std::milli> passed = std::chrono::steady_clock::now() - begin;
    program.play(1);
    opened->removeFromParent();
    program.play(1);
    return passed.count();
}

}  // namespace

int main() {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    const std::string home = (std::filesystem::temp_directory_path() / "wyvernholt-bench-panels").string();
    std::filesystem::remove_all(home);
    std::filesystem::create_directories(home);
    {
        Program program({.headless = true, .home = home, .assets = ASSET_ROOT});
        if (!program.start() || !program.play(8)) return 1;
        for (const PanelEntry& panel : allPanels()) {
            if (!panel.create) continue;
            double best = 0;
            for (int time = 0; time < 6; ++time) {
                const double milliseconds = opening(program, panel);
                if (time > 0 && (best == 0 || milliseconds < best)) best = milliseconds;
            }
            if (best > 0) std::printf("panel.%d_ms %.1f ms\n", panel.number, best);
        }
    }
    std::filesystem::remove_all(home);
}
