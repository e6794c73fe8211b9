#include "game/battle/FightDragon_Auto.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "game/app/GameApplication.h"
#include "game/battle/FightEffects.h"
#include "game/battle/Formation.h"

namespace {

constexpr float loneOpponentSize = 1.5f, pairOfOpponentsSize = 1.3f;
constexpr float smallTeamsSize = 1.5f, mediumTeamsSize = 1.2f;  // larger, because there is more space
constexpr float smallestBars = 0.8f;  // scale; smaller in windows narrower than `plannedWidth`
constexpr float plannedWidth = 720;
constexpr float openingPause = 0.1f, turnPause = 0.1f;

}  // namespace

bool FightDragon_Auto::init() {
    if (!initTurns("FightDragon_Auto")) return false;
    loadAllFighter();
    loadAll(battle.isTournamentFinal(), openingPause);
    return true;
}

// Up to two grown-up opponents, and a tournament's single opponent of any age, are drawn larger than the
// player's dragons.
void FightDragon_Auto::loadAllFighter() {
    const size_t opponents = opponentFighters.size(), largerTeam = std::max(ownedFighters.size(), opponents);
    const bool isLoneTournamentOpponent =
        opponents == 1 && battle.type == BattleType::Tournament && battle.kind == FightKind::automatic;
    float size = largerTeam <= 2 ? smallTeamsSize : largerTeam == 3 ? mediumTeamsSize : 1;
    for (const auto& opponent : opponentFighters)
        if (opponents <= 2 && (opponent->ageLevel != DragonAge::young || isLoneTournamentOpponent)) {
            opponent->enlarge(opponents == 1 ? loneOpponentSize : pairOfOpponentsSize);
            size = 1;
        }
    for (const auto* team : {&ownedFighters, &opponentFighters}) {
        for (const auto& fighter : *team) fighter->enlarge(size * Formation::sizeFor(team->size()));
        Formation::lineUp(*field, *team);
    }
}

void FightDragon_Auto::loadAllFighterList() {
    turns.emplace(FighterObjects::teamOf(ownedFighters), FighterObjects::teamOf(opponentFighters),
                  battle.kind == FightKind::withSkills);
}

void FightDragon_Auto::loadProgressbar() {
    const float minSize = smallestBars * std::min(1.f, Stage::windowSize().width / scaled(plannedWidth));
    for (const auto* team : {&ownedFighters, &opponentFighters})
        for (const auto& fighter : *team) {
            fighter->loadProgressBar(std::max(Formation::sizeFor(team->size()), minSize));
            field->addChild(fighter->lifeBar.get(), FightZ::bars);
            if (battle.kind == FightKind::withSkills) field->addChild(fighter->skillBar.get(), FightZ::bars);
        }
}

void FightDragon_Auto::loadAll(bool withBoss, float pause) {
    loadProgressbar();
    loadAllFighterList();
    openFight(withBoss, pause, [this] { setNextFighterForFight(); });
}

void FightDragon_Auto::setNextFighterForFight() {
    if (GameApplication::isAutoVictoryProfile()) return endFight(true);
    if (const auto attack = turns->nextAttack())
        startFight(*attack);
    else
        endFight(turns->isWon());
}

void FightDragon_Auto::startFight(const Attack& attack) {
    FighterObjects& target = FighterObjects::of(attack.targets.front());
    playPlainHit(
        FighterObjects::of(attack.attacker), target,
        [this, attack, &target] {
            FightEffects::setMinusLabel(*field, turns->resolve(attack).front());
            target.updateProgressBar();
        },
        [this] { after(turnPause, [this] { setNextFighterForFight(); }); });
}
