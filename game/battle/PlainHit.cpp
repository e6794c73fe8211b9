#include "game/battle/PlainHit.h"

#include <utility>

#include "engine/action/Action.h"
#include "game/battle/FightEffects.h"
#include "game/ui/Layout.h"

namespace {

constexpr float runSeconds = 0.3f, runPause = 0.1f, runHop = 35, giveWaySeconds = 0.2f, giveWay = 25;
constexpr float reachInHeights = 0.55f;  // how near two come, for each one's size
constexpr float homeSeconds = 0.2f, homeHop = 20, targetHomeSeconds = 0.1f, hitShake = 4;

}  // namespace

void PlainHit::play(Node& stage, FighterObjects& attacker, FighterObjects& target, Step land, Step whenHome) {
    striker = &attacker;
    const int restingZ = attacker.fighterNode->z();
    const Vec2 stand = target.home + scaled(attacker.facing() * giveWay, 0);
    const float reach = reachInHeights * (attacker.bodyHeight() + target.bodyHeight());

    pendingBlow = [&stage, &target, land = std::move(land)] {
        target.setFightAnimation(FighterObjects::hurt);
        FightEffects::playHitSound();
        FightEffects::addHitAnimation(stage, target);
        FightEffects::shake(stage, hitShake);
        land();
    };
    pendingRetreat = [this, &attacker, &target, restingZ, whenHome = std::move(whenHome)] {
        attacker.fighterNode->run(jumpTo(homeSeconds, attacker.home, scaled(homeHop), 1));
        target.fighterNode->run(moveTo(targetHomeSeconds, target.home));
        after(homeSeconds, [&attacker, restingZ, whenHome] {
            attacker.fighterNode->setZ(restingZ);
            whenHome();
        });
    };

    attacker.setFightAnimation(FighterObjects::walking);
    attacker.fighterNode->setZ(FightZ::runner);
    attacker.fighterNode->run(
        jumpTo(runSeconds, stand - Vec2{attacker.facing() * reach, 0}, scaled(runHop), 1));
    target.fighterNode->run(moveTo(giveWaySeconds, stand));
    after(runSeconds + runPause, [this, &attacker] {
        attacker.setFightAnimation(FighterObjects::attacking);
        attacker.fighterNode->scheduleOnce(
            "blow", [this](float) { landBlow(); }, FighterObjects::windUpSeconds);
    });
}

void PlainHit::landBlow() {
    if (const Step blow = std::exchange(pendingBlow, nullptr)) blow();
}

void PlainHit::onSequenceEnd(FighterObjects& fighter) {
    const bool hasStruck = &fighter == striker && fighter.fightAnimation == FighterObjects::attacking;
    fighter.setFightAnimation(FighterObjects::resting);
    if (!hasStruck) return;
    fighter.fighterNode->unschedule("blow");
    landBlow();
    if (const Step retreat = std::exchange(pendingRetreat, nullptr)) retreat();
}
