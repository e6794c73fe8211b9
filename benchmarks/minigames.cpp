// The frame rate of the slowest minigame at 720 x 1280, while a finger wanders over it. Times are real ones, so on a busy
// machine they say little.
#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "benchmarks/FrameTime.h"
#include "desktop/Player.h"
#include "engine/app/Stage.h"
#include "engine/draw/Screen.h"
#include "engine/files/Settings.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Scene.h"
#include "game/PanelList.h"
#include "game/minigames/frame/Minigame.h"
#include "game/park/GameHud.h"

namespace {

constexpr int frames = 120;
// The levels with the most to draw.
constexpr std::pair<const char*, int> fullestLevels[] = {
    {"Tower_Minigame_Level_", 9},     {"Pillar_Minigame_Level_", 9}, {"Rescue_Minigame_Level_", 9},
    {"MergeGrid_Minigame_Level_", 4}, {"MineSweeper_Level_", 5},     {"Draw_And_Fight_Level_", 15}};

Vec2 fingerAt(int frame) {
    const float angle = static_cast<float>(frame) / 20;
    return Stage::windowSize().middle() + Vec2{std::sin(angle), std::cos(angle) - 1} * 150;
}

// The middle one of its frames, as long as the game lasts.
double frameTimeOf(const PanelEntry& panel) {
    const auto before = GameHud::current()->children();
    const WeakPtr<Node> game = panel.create();
    showOnHud(game.get(), panel.z);
    std::vector<double> times{millisecondsOf(drawnFrame)};
    TouchDispatcher::began(0, fingerAt(0));
    for (int frame = 1; frame < frames && game && !game->isClosed(); ++frame) {
        TouchDispatcher::moved(0, fingerAt(frame));
        times.push_back(millisecondsOf(drawnFrame));
    }
    TouchDispatcher::cancelAll();
    for (Node* node : std::vector(GameHud::current()->children()))
        if (std::ranges::find(before, node) == before.end()) node->removeFromParent();
    std::ranges::sort(times);
    return times[times.size() / 2];
}

}  // namespace

int main() {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    const auto home = std::filesystem::temp_directory_path() / "wyvernholt-bench-minigames";
    std::filesystem::remove_all(home);
    {
        Program program({.headless = true, .size = {720, 1280}, .home = home, .assets = ASSET_ROOT});
        Player player(program);
        if (!program.start() || !player.waitForIsland().empty()) return 1;
        for (const auto& [key, level] : fullestLevels) Settings::setInt(key, level);
        Stage::setDrawing([](Scene& scene) { Screen::draw(scene, Stage::windowSize()); });

        std::pair<double, std::string_view> slowest;
        for (const MinigameEntry& game : allMinigames)
            if (const PanelEntry* panel = findPanel(game.panel))
                slowest = std::max(slowest, {frameTimeOf(*panel), game.panel});
        for (std::string_view secondScene : {"PullThePin", "JumpGameScene"})
            slowest = std::max(slowest, {frameTimeOf(*findPanel(secondScene)), secondScene});
        std::printf("minigame.fps %.0f frames/s (%s)\n", 1000 / slowest.first,
                    std::string(slowest.second).c_str());
    }
    std::filesystem::remove_all(home);
}
