// Measures how fast the slowest minigame is drawn while a finger moves over it.
#include <cmath>

#include "benchmarks/BenchGame.h"
#include "engine/files/Settings.h"
#include "engine/input/TouchDispatcher.h"
#include "game/PanelList.h"
#include "game/minigames/frame/Minigame.h"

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

// Returns the median times of the minigame's frames, measured until it ends or `frames` are drawn.
Duration frameOf(const PanelEntry& panel) {
    const WeakPtr<Node> minigame = panel.create();
    showOnHud(minigame.get(), panel.z);
    drawFrame();
    TouchDispatcher::began(0, fingerAt(0));
    const Duration time = medianFrame(frames, [&](int frame) {
        TouchDispatcher::moved(0, fingerAt(frame));
        return minigame && !minigame->isClosed();
    });
    TouchDispatcher::cancelAll();
    return time;
}

}  // namespace

int main() {
    BenchGame game;
    for (const auto& [key, level] : fullestLevels) Settings::setInt(key, level);
    std::vector<std::string_view> names{"PullThePin", "JumpGameScene"};  // second scenes of two minigames
    for (const MinigameEntry& minigame : allMinigames)
        if (findPanel(minigame.panel)) names.emplace_back(minigame.panel);

    std::pair<double, std::string_view> slowest, busiest;
    for (const std::string_view name : names) {
        game.markHud();
        const Duration frame = frameOf(*findPanel(name));
        game.closeNewPanels();
        slowest = std::max(slowest, {frame.realTime, name});
        busiest = std::max(busiest, {frame.threadTime, name});
    }
    report("minigame.fps", 1000 / slowest.first, "frames/s", slowest.second);
    report("minigame.game_ms", busiest.first, "ms", busiest.second);
}
