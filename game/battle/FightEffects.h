// What flashes, bursts and floats around fighters, for every screen that shows a fight. `stage` is the parent of the
// fighter's node. Each effect removes itself; `whenOver` is called once after that, also where its figure is missing,
// and never when the stage has closed.
#pragma once

#include <functional>
#include <string>

#include "game/battle/AutoTurns.h"
#include "game/battle/FighterObjects.h"

// What stands above what on a stage. A fighter adds its depth in the field to its layer.
namespace FightZ {
enum Z : int {
    fighters = 10,
    bars = 30,
    runner = 31,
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
    static constexpr float boltSeconds = 0.2f;     // that a breath flies
    static constexpr float impactSeconds = 0.25f;  // from the start of a skill's figure to its blow
    // A stage reaches so far beyond the window that no edge shows when it shakes.
    static constexpr float shakeMargin = 12;

    static Color3B colorOfElement(int element);
    static void playHitSound();
    static void playPowerSound(int effectId);
    static void rumble();  // the phone, where haptics are switched on

    // One of the bursts of a plain hit, at a height above the target's feet; the target flashes.
    static void addHitAnimation(Node& stage, FighterObjects& target, float height, float size = 1);
    // A ball of light in the attacker's element flies to the target. The two may stand on other stages.
    static void addBolt(Node& stage, const FighterObjects& attacker, const FighterObjects& target,
                        float seconds);
    // A skill's figure over the target, turned away from who attacks it. For a darkened stage: one that is made of light
    // is added to what lies behind it, which takes its colours on bright sand.
    static void addPowerAnimation(Node& stage, const FighterObjects& target, int effectId,
                                  Callback whenOver = {});
    // The same, mirrored and shifted as the skill's row asks. `ceiling`: the height that its shift counts towards.
    static void addSkillAnimation(Node& stage, const FighterObjects& attacker, const FighterObjects& target,
                                  const DBSkillInfo& skill, float ceiling, Callback whenOver);
    // A fighter gathers its strength for a skill, in a light of its element.
    static void addGrabSkillAnimation(Node& stage, const FighterObjects& fighter);
    static void addAura(Node& stage, const FighterObjects& fighter, int element, float seconds,
                        int z = FightZ::aura);
    static void loadReloadAnimation(Node& stage, const FighterObjects& fighter);

    // The fighter winces, keels over and vanishes in smoke, with its bars; its ghost rises.
    static void loadDeadAnimation(Node& stage, FighterObjects& fighter, Callback whenOver = {});
    static void loadEliminatedAnimation(Node& stage, const FighterObjects& fighter, bool withSound = true);

    // The red number of a hit shows above its fighter's head, and above the numbers that still do.
    static void setMinusLabel(Node& stage, const Blow& blow, bool inShortForm = false);
    // The same, coloured and tagged by the elements and never more than the fighter had; green for a heal.
    static void setTaggedLabel(Node& stage, const Blow& blow, float size = 1);

    static void shake(Node& stage, float strength);
    // The camera goes to a place on the stage, as soon as a shake is over, and comes back.
    static void closeUp(Node& stage, Vec2 place);
};
