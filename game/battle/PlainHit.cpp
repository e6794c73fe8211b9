#include "game/battle/PlainHit.h"

#include <algorithm>
#include <utility>

#include "engine/action/Action.h"
#include "game/battle/FightEffects.h"
#include "game/ui/Layout.h"

namespace {

constexpr float runSeconds = 0.3f, runPause = 0.1f, runHop = 35, giveWaySeconds = 0.2f, giveWay = 25;
// How far the attacker's mouth reaches into the target before it strikes, in body heights.
constexpr float biteDepth = 0.12f;
constexpr float homeSeconds = 0.2f, homeHop = 20, targetHomeSeconds = 0.1f, hitShake = 4;

}  // namespace

std::function<void()> afterBoth(std::function<void()> then) {
    return [then = std::move(then), awaited = std::make_shared<int>(2)] {
        if (--*awaited == 0) then();
    };
}

void PlainHit::play(Node& stage, FighterObjects& attacker, FighterObjects& target, Step dealDamage, Death die,
                    Step whenFinished) {
    striker = &attacker;
    const Step done = afterBoth(std::move(whenFinished));
    const int restingZ = attacker.fighterNode->z();
    const Vec2 targetPlace = target.home + scaled(attacker.facing() * giveWay, 0);
    const float mouthHeight = attacker.snout().y - attacker.fighterNode->y();
    const float distance =
        attacker.reachAt(mouthHeight) + target.reachAt(mouthHeight) - biteDepth * attacker.bodyHeight();
    const float height = std::min(mouthHeight, target.bodyHeight() / 2);

    pendingBlow = [&stage, &target, height, dealDamage = std::move(dealDamage), die = std::move(die), done] {
        target.setFightAnimation(DragonSequence::wincing);
        FightEffects::playHitSound();
        FightEffects::addHitAnimation(stage, target, height);
        FightEffects::shake(stage, hitShake);
        dealDamage();
        target.isAlive() ? done() : die(done);
    };
    pendingRetreat = [this, &attacker, &target, restingZ, done] {
        attacker.fighterNode->run(jumpTo(homeSeconds, attacker.home, scaled(homeHop), 1));
        if (target.isAlive()) target.fighterNode->run(moveTo(targetHomeSeconds, target.home));
        after(homeSeconds, [&attacker, restingZ, done] {
            attacker.fighterNode->setZ(restingZ);
            done();
        });
    };

    attacker.setFightAnimation(DragonSequence::walking);
    attacker.fighterNode->setZ(FightZ::runner);
    attacker.fighterNode->run(
        jumpTo(runSeconds, targetPlace - Vec2{attacker.facing() * distance, 0}, scaled(runHop), 1));
    target.fighterNode->run(moveTo(giveWaySeconds, targetPlace));
    after(runSeconds + runPause, [this, &attacker] {
        attacker.setFightAnimation(DragonSequence::striking);
        attacker.fighterNode->scheduleOnce(
            "blow", [this](float) { landBlow(); }, FighterObjects::windUpSeconds);
    });
}

void PlainHit::landBlow() {
    if (const Step blow = std::exchange(pendingBlow, nullptr)) blow();
}

void PlainHit::onSequenceEnd(FighterObjects& fighter) {
    if (!fighter.isAlive()) return;  // a defeated fighter keeps its last pose
    const bool hasStruck = &fighter == striker && fighter.fightAnimation == DragonSequence::striking;
    fighter.setFightAnimation(DragonSequence::resting);
    if (!hasStruck) return;
    fighter.fighterNode->unschedule("blow");
    landBlow();
    if (const Step retreat = std::exchange(pendingRetreat, nullptr)) retreat();
}
