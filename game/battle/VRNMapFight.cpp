#include "game/battle/VRNMapFight.h"

#include <cmath>
#include <span>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "game/Panels.h"
#include "game/battle/FightEffects.h"
#include "game/battle/Formation.h"
#include "game/data/MapData.h"
#include "game/data/ProductData.h"
#include "game/ui/Layout.h"

namespace {

// The first two places are the front row.
constexpr Vec2 ownedHomes[] = {{-115, 10}, {-115, -170}, {-205, -80}}, opponentHomes[] = {{145, -85}};
// Distance of the stage's side edges from its centre. A blow may push its target slightly beyond them.
constexpr float stageEnd = 260;
constexpr float fighterSize = 0.9f, youngGrowth = 1.4f, depthStep = 50;
constexpr float turnPause = 0.1f;

// Replaces a side by random dragons, one for each place.
void replaceSide(Node& field, FighterObjects::List& side, ProductData::List dragons,
                 std::span<const Vec2> homes, float spread, bool owned) {
    for (const auto& fighter : side) fighter->fighterNode->removeFromParent();
    side.clear();
    for (const Vec2 home : homes) {
        if (dragons.empty()) return;
        const auto chosen = dragons.begin() + Random::system() % dragons.size();
        const auto& fighter = side.emplace_back(FighterObjects::create(*chosen, owned, fighterSize));
        if (fighter->ageLevel == DragonAge::young) fighter->enlarge(youngGrowth);
        dragons.erase(chosen);
        fighter->home = scaled(home.x, home.y * spread);
        field.add(fighter->fighterNode.get(), fighter->home,
                  FightZ::fighters - static_cast<int>(home.y / depthStep));
        Formation::stepForward(*fighter, scaled(stageEnd - std::abs(home.x)));
    }
}

}  // namespace

bool VRNMapFight::init(float stageGrowth) {
    if (!Node::init()) return false;
    spread = stageGrowth;
    setName("VRNMapFight");
    updateUserInfo("VRNMapFight");
    field = add(Node::create(), {});
    if (const MapData::Pointer next = MapData::getCurrentMapData(false)) MapData::loadOpponentFighter(*next);
    startMapAutoBattle();
    return true;
}

float VRNMapFight::pointPairToBearingDegrees(Vec2 from, Vec2 to) {
    const float degrees = std::atan2(to.y - from.y, to.x - from.x) / radiansPerDegree;
    return degrees > 0 ? degrees : degrees + 360;
}

void VRNMapFight::startMapAutoBattle() {
    refreshOwnedFighter();
    refreshOpponentFighter();
    refreshStartFight();
}

void VRNMapFight::refreshOwnedFighter() {
    replaceSide(*field, ownedFighters, ProductData::allActiveProductData(), ownedHomes, spread, true);
}

void VRNMapFight::refreshOpponentFighter() {
    replaceSide(*field, opponentFighters, ProductData::getOpponentFighterList(), opponentHomes, spread,
                false);
}

// If one side is empty, no fight starts.
void VRNMapFight::refreshStartFight() {
    turns.emplace(FighterObjects::teamOf(ownedFighters), FighterObjects::teamOf(opponentFighters), false);
    if (!ownedFighters.empty() && !opponentFighters.empty())
        after(turnPause, [this] { setNextFighterForFight(); });
}

void VRNMapFight::setNextFighterForFight() {
    if (const auto attack = turns->nextAttack()) return startFight(*attack);
    if (turns->isWon())
        refreshOpponentFighter();
    else
        refreshOwnedFighter();
    refreshStartFight();
}

void VRNMapFight::startFight(const Attack& attack) {
    FighterObjects& target = FighterObjects::of(attack.targets.front());
    plainHit.play(
        *field, FighterObjects::of(attack.attacker), target,
        [this, attack] { FightEffects::setMinusLabel(*field, turns->resolve(attack).front(), true); },
        [this, &target](PlainHit::Step whenDown) {
            FightEffects::loadEliminatedAnimation(*field, target, false);
            FightEffects::loadDeadAnimation(*field, target, std::move(whenDown));
        },
        [this] { after(turnPause, [this] { setNextFighterForFight(); }); });
}

void VRNMapFight::setDragonAnimation(FighterAnimation* figure) {
    for (const auto* side : {&ownedFighters, &opponentFighters})
        for (const auto& fighter : *side)
            if (fighter->body == figure) return plainHit.onSequenceEnd(*fighter);
}

void VRNMapFight::after(float seconds, PlainHit::Step step) {
    run(sequence(delay(seconds), call(std::move(step))));
}
