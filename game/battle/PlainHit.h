// Animates a hit without a skill: the attacker runs up, strikes and runs back. Plays one hit at a time. The
// owning screen must call onSequenceEnd whenever an animation sequence of a fighter ends.
#pragma once

#include <functional>

#include "game/battle/FighterObjects.h"

// Returns a function for two events that may end in any order; its second call runs `then`.
std::function<void()> afterBoth(std::function<void()> then);

class PlainHit {
public:
    using Step = std::function<void()>;
    using Death = std::function<void(Step whenFinished)>;
    using Timer = std::function<void(float seconds, Step step)>;  // runs a step later; provided by the screen

    explicit PlainHit(Timer timer) : after(std::move(timer)) {}

    // `stage` contains both fighters and must be at its parent's origin. `dealDamage` is called when the
    // blow lands; if the damage is fatal, `die` shows the death. `whenFinished` is called when the attacker
    // is back in its place and any death has been shown.
    void play(Node& stage, FighterObjects& attacker, FighterObjects& target, Step dealDamage, Death die,
              Step whenFinished);
    void onSequenceEnd(FighterObjects& fighter);

private:
    void landBlow();

    Timer after;
    const FighterObjects* striker = nullptr;  // the attacker of the current hit
    Step pendingBlow, pendingRetreat;
};
