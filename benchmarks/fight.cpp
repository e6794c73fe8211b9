// Measures how fast fights are drawn: six dragons against six with skills, and five dragons with powers
// against three waves of five.
#include "benchmarks/BenchGame.h"
#include "desktop/SceneSetup.h"
#include "game/battle/FightDragon_Auto_2.h"
#include "game/battle/FightDragon_Auto_3.h"
#include "game/data/MapData.h"
#include "game/data/ProductData.h"

namespace {

// Together these dragons have every kind of skill.
constexpr int dragonKinds[] = {3008, 2888, 3003, 2809, 2801, 5927};
constexpr int level = 40, waveLevel = 25;
constexpr int framesOfFight = 1500, framesOfWaves = 600;

void prepare(BattleType campaign, int battleId, int teamSize, int waves, int opponentLevel) {
    MapData::create(DBBattleInfo::create(battleId).map_id, battleId)->prepareBattle();
    DBMyFighter::deleteOpponentDatabase();
    const auto& dragons = ProductData::allActiveProductData();
    for (int i = 0; i < teamSize; ++i) {
        dragons[dragons.size() - 1 - i]->myFighter.addFighterInTeam(static_cast<int>(campaign), i + 1);
        for (int wave = 1; wave <= waves; ++wave)
            ProductData::createOpponentFighterInDatabase(dragonKinds[i], opponentLevel, battleId, wave);
    }
}

Duration measure(BenchGame& game, FightScene* scene, int frames) {
    showOnHud(scene, PanelZ::hub);
    game.play("wait 3.5");  // the opening animation
    if (scene->battle.kind == FightKind::waves) game.play("tap auto-power");
    const Duration time = medianFrame(frames, [](int) { return true; });
    scene->close();
    return time;
}

}  // namespace

int main() {
    BenchGame game;
    for (const int kind : dragonKinds) BenchGame::require(SceneSetup::addDragon(std::to_string(kind), level));

    prepare(BattleType::Campaign, 41, 6, 1, level);
    const Duration fight = measure(game, FightDragon_Auto_2::create(), framesOfFight);
    report("fight.fps", 1000 / fight.realTime, "frames/s");
    report("fight.game_ms", fight.threadTime, "ms");

    prepare(BattleType::Campaign2, 2001, 5, FightDragon_Auto_3::waveCount, waveLevel);
    const Duration waves = measure(game, FightDragon_Auto_3::create(), framesOfWaves);
    report("waves.fps", 1000 / waves.realTime, "frames/s");
    report("waves.game_ms", waves.threadTime, "ms");
}
