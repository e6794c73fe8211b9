// How fast fights are, drawn by whatever draws here: six against six with skills, and five against three waves of five
// with their powers. Times are real ones, so on a busy machine they say little.
#include <cstdio>
#include <cstdlib>
#include <filesystem>

#include "benchmarks/FrameTime.h"
#include "desktop/Player.h"
#include "desktop/Scenery.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Scene.h"
#include "game/battle/FightDragon_Auto_2.h"
#include "game/battle/FightDragon_Auto_3.h"
#include "game/campaign/MapData.h"
#include "game/data/ProductData.h"

namespace {

constexpr int kinds[] = {3008, 2888, 3003, 2809, 2801, 5927};  // every kind of skill is among them
constexpr int level = 40, waveLevel = 25;
constexpr int framesOfFight = 1500, framesOfWaves = 600;

void prepare(BattleType campaign, int battleId, int teamSize, int waves, int opponentLevel) {
    MapData::create(DBBattleInfo::create(battleId).map_id, battleId)->prepareBattle();
    DBMyFighter::deleteOpponentDatabase();
    const auto& dragons = ProductData::allActiveProductData();
    for (int i = 0; i < teamSize; ++i) {
        dragons[dragons.size() - 1 - i]->myFighter.addFighterInTeam(static_cast<int>(campaign), i + 1);
        for (int wave = 1; wave <= waves; ++wave)
            ProductData::createOpponentFighterInDatabase(kinds[i], opponentLevel, battleId, wave);
    }
}

FrameTime measure(Player& player, FightScene* scene, int frames) {
    showOnHud(scene, PanelZ::hub);
    player.wait(3.5f);  // the opening
    if (scene->battle.kind == FightKind::waves) player.tap("auto-power");
    Stage::setDrawing([](Scene& shown) { Screen::draw(shown, Stage::windowSize()); });
    const FrameTime time = middleFrameTime(frames, [](int) {});
    scene->close();
    return time;
}

}  // namespace

int main() {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    const auto home = std::filesystem::temp_directory_path() / "wyvernholt-bench-fight";
    std::filesystem::remove_all(home);
    {
        Program program({.headless = true, .home = home, .assets = ASSET_ROOT});
        Player player(program);
        if (!program.start() || !player.waitForIsland().empty()) return 1;
        for (const int kind : kinds)
            if (!Scenery::addDragon(std::to_string(kind), level).empty()) return 1;

        prepare(BattleType::Campaign, 41, 6, 1, level);
        const FrameTime fight = measure(player, FightDragon_Auto_2::create(), framesOfFight);
        std::printf("fight.fps %.0f frames/s\n", 1000 / fight.whole);
        std::printf("fight.game_ms %.2f ms\n", fight.own);

        prepare(BattleType::Campaign2, 2001, 5, FightDragon_Auto_3::waveCount, waveLevel);
        const FrameTime waves = measure(player, FightDragon_Auto_3::create(), framesOfWaves);
        std::printf("waves.fps %.0f frames/s\n", 1000 / waves.whole);
    }
    std::filesystem::remove_all(home);
}
