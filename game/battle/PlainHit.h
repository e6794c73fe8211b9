// Plays a hit without a skill: the attacker runs up, strikes and runs home. One at a time; the screen that owns it passes
// on the ends of its fighters' sequences.
#pragma once

#include <functional>

#include "game/battle/FighterObjects.h"

// Gives a step to be called twice, for two things that end in either order; the second call runs `then`.
std::function<void()> afterBoth(std::function<void()> then);

class PlainHit {
public:
    using Step = std::function<void()>;
    using Death = std::function<void(Step whenOver)>;
    using Timer = std::function<void(float seconds, Step step)>;  // the screen's way to do something later

    explicit PlainHit(Timer timer) : after(std::move(timer)) {}

    // `stage` holds both fighters and rests at its parent's origin. `land` does the damage, once, when the blow lands.
    // A target that it killed falls at once: `die` shows that. `whenOver` comes when the attacker is home, too.
    void play(Node& stage, FighterObjects& attacker, FighterObjects& target, Step land, Death die,
              Step whenOver);
    void onSequenceEnd(FighterObjects& fighter);

private:
    void landBlow();

    Timer after;
    const FighterObjects* striker = nullptr;  // of the hit that is being played
    Step pendingBlow, pendingRetreat;
};
