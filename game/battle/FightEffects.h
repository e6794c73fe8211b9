// Flashes, bursts and numbers around fighters, for all screens with a fight. `stage` is the parent of the
// fighter's node. Effects remove themselves; `whenFinished` is called once after that, even if the figure is
// missing, but never after the stage has been closed.
#pragma once

#include <functional>
#include <string>

#include "game/battle/AutoTurns.h"
#include "game/battle/FighterObjects.h"

// Z-order on a stage. Fighters add a few levels to their layer, so that nearer ones hide those behind them.
namespace FightZ {
enum Z : int {
    fighters = 10,
    bars = 30,
    runner = 31,  // the attacker of a plain hit
    dim = 35,
    aura = 39,
    raisedFighters = 40,
    raisedBars = 60,
    effects = 70,
    controls = 80,
    pointer = 90,
    intro = 100,
    numbers = 1000
};
}

struct FightEffects {
    using Callback = std::function<void()>;
    static constexpr int healEffect = 8322, plainEffect = 8337;
    static constexpr float boltSeconds = 0.2f;     // flight time of a bolt
    static constexpr float impactSeconds = 0.25f;  // from the start of a skill's figure until it hits
    // How far a stage extends beyond the window, so that no edge is visible when it shakes.
    static constexpr float shakeMargin = 12;

    static Color3B colorOfElement(int element);
    static void playHitSound();
    static void playPowerSound(int effectId);
    static void rumble();  // vibrates the phone if haptics are switched on

    // A random burst for a plain hit at this height above the target's feet; the target flashes.
    static void addHitAnimation(Node& stage, FighterObjects& target, float height, float size = 1);
    // A ball of light in the attacker's colour that flies to the target, which may be on another stage.
    static void addBolt(Node& stage, const FighterObjects& attacker, const FighterObjects& target,
                        float seconds);
    // A skill's figure over the target, facing away from the attacker. Only for darkened stages: light
    // effects use additive blending, which would look pale on bright sand.
    static void addPowerAnimation(Node& stage, const FighterObjects& target, int effectId,
                                  Callback whenFinished = {});
    // Like addPowerAnimation, but without sound and blending, and mirrored and shifted according to the
    // skill's row. A vertical shift of 100 % moves the figure up to the height `ceiling`.
    static void addSkillAnimation(Node& stage, const FighterObjects& attacker, const FighterObjects& target,
                                  const DBSkillInfo& skill, float ceiling, Callback whenFinished);
    // The fighter gathers strength for a skill, in a light of its element.
    static void addGrabSkillAnimation(Node& stage, const FighterObjects& fighter);
    // A rotating light behind the fighter, in the colour of `element`.
    static void addAura(Node& stage, const FighterObjects& fighter, int element, float seconds,
                        int z = FightZ::aura);
    // Currently not used.
    static void loadReloadAnimation(Node& stage, const FighterObjects& fighter);

    // The fighter winces, falls over and disappears in smoke, with its bars.
    static void loadDeadAnimation(Node& stage, FighterObjects& fighter, Callback whenFinished = {});
    // The ghost of a defeated fighter rises from the smoke.
    static void loadEliminatedAnimation(Node& stage, const FighterObjects& fighter, bool withSound = true);

    // Shows the red damage number above the fighter's head and above other visible numbers.
    static void setMinusLabel(Node& stage, const Blow& blow, bool inShortForm = false);
    // Like setMinusLabel, but coloured and marked "Strong" or "Weak" depending on the elements, and limited
    // to the health that the fighter had. Green for healing.
    static void setTaggedLabel(Node& stage, const Blow& blow, float size = 1);

    static void shake(Node& stage, float strength);
    // Waits until a shake has ended, zooms in on this point of the stage, and zooms out again.
    static void closeUp(Node& stage, Vec2 place);
};
