#include "game/battle/FightEffects.h"

#include <algorithm>
#include <cmath>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/DBProductJoint.h"
#include "game/data/Elements.h"
#include "game/ui/FeedbackHelper.h"
#include "game/ui/Layout.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/OneTimeAnimation.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr int hitEffects[] = {8331, 8332, 8333, 8337};
constexpr int grabEffect = 7557, deathEffect = 8202, reloadEffect = 8204, ghostEffect = 6309,
              ghostSequence = 4;
// Blades, lightning, sun, moon and fire, which are drawn with additive blending.
constexpr int lightEffects[] = {8000, 8004, 8008, 8009, 8045};
constexpr int hitSounds = 5, heavyHaptic = 3;
constexpr float effectStretch = 0.9f, hitStretch = 0.5f;  // factors for the duration
constexpr float effectDrop = 15;                          // how far an effect starts below the fighter's feet
// The burst of a plain hit.
constexpr float burstScale = 0.68f, burstMiddleY = 100;
constexpr float burstReach = 0.35f;     // distance in front of the target's middle, as a share of its reach
constexpr float fullBurstHeight = 150;  // shorter dragons get a smaller burst, so that they stay visible
constexpr float largestSkill = 1.45f;
constexpr float boltCore = 0.6f, boltCoreShift = 17;  // the bolt's white centre

constexpr Color3B elementColors[] = {{60, 170, 255}, {255, 100, 40}, {110, 230, 70},  {170, 240, 255},
                                     {220, 150, 70}, {255, 230, 60}, {200, 100, 255}, {150, 160, 255},
                                     {255, 185, 50}, {255, 60, 70},  {255, 210, 90},  {255, 120, 220}};
static_assert(std::size(elementColors) == Elements::count);
constexpr float auraSize = 2.6f;  // in body heights
constexpr float auraFade = 0.2f;
constexpr float auraTurn = 60;  // degrees a second

// The animation of a death: the fighter winces, falls over and disappears in smoke.
constexpr float winceSeconds = 0.2f, fallSeconds = 0.28f, smokeDelay = winceSeconds + fallSeconds,
                vanishSeconds = 0.15f;
constexpr float fallDegrees = 80;
constexpr float fallSlide = 0.35f;  // how far the fighter's feet slide forward, in body heights
constexpr float smokeHeight = 150, smallestSmoke = 0.6f, largestSmoke = 1.6f, smokeDrop = 25;

constexpr float plainNumberSize = 52, shortNumberSize = 36, taggedNumberSize = 44, tagSize = 26,
                numberOutline = 3, hopSeconds = 0.2f;
constexpr float popSeconds = 0.15f, popScale = 1.35f, edgeGap = 8, headGap = 6, lineSpacing = 0.9f;
// A number's path, relative to its start; x points away from the attacker.
constexpr Vec2 hops[] = {{5, 9}, {9, 3}, {12, 8}, {14, 5}};
constexpr Color3B strongColor{255, 80, 60}, weakColor{240, 175, 25}, healColor{70, 255, 70};

constexpr int shakeTag = 71;
constexpr float shakeStep = 0.035f;
constexpr Vec2 shakes[] = {{-1, 0.6f}, {0.8f, -0.5f}, {-0.5f, -0.4f}, {0.3f, 0.3f}, {0, 0}};
constexpr float closeUpScale = 1.35f, closeUpDelay = std::size(shakes) * shakeStep, approachSeconds = 0.2f,
                closeUpSeconds = 0.9f, departSeconds = 0.35f;

// A figure that plays once, removes itself and then calls `whenFinished`.
class FightEffect : public FighterAnimation {
public:
    FightEffects::Callback whenFinished;

protected:
    void callNextSequence() override {
        const auto callback = std::move(whenFinished);
        removeFromParent();
        if (callback) callback();
    }
};

FightEffect* play(Node& stage, int id, int age, const std::string& folder, Vec2 foot,
                  FightEffects::Callback whenFinished = {}) {
    auto* effect = make<FightEffect>(id, age, false, folder);
    effect->whenFinished = std::move(whenFinished);
    effect->timeStretch = effectStretch;
    effect->setScale(deviceScale());
    effect->startNewAnimation(0);
    return stage.add(effect, foot - scaled(0, effectDrop), FightZ::effects);
}

FightEffect* playPower(Node& stage, int id, const FighterObjects& target,
                       FightEffects::Callback whenFinished) {
    FightEffect* effect =
        play(stage, id, DragonAge::adult, skeletalAnimationPowerPath + std::to_string(id) + "/",
             target.fighterNode->position(), std::move(whenFinished));
    // The figures are drawn moving to the left.
    effect->setScale(target.facing() * deviceScale(), deviceScale());
    return effect;
}

void enlarge(Node& effect, float factor) {
    effect.setScale(effect.scaleX() * factor, effect.scaleY() * factor);
}

// Skills are drawn larger on large targets.
float skillSizeOn(const FighterObjects& target) {
    return std::clamp(target.bodyHeight() / scaled(fullBurstHeight), 1.f, largestSkill);
}

OneTimeAnimation* playOnce(Node& stage, int id, int sequence, Vec2 foot, bool glows) {
    OneTimeAnimation* effect =
        OneTimeAnimation::create(id, DragonAge::young, false, skeletalAnimationOtherPath);
    if (glows) effect->addBlendMode();
    effect->setScale(deviceScale());
    effect->startNewAnimation(sequence);
    return stage.add(effect, foot - scaled(0, effectDrop), glows ? FightZ::aura : FightZ::effects);
}

Label* createNumber(const std::string& text, float size, Color3B color) {
    Label* label = PanelTexts::createLabel(text, PanelTexts::fightFont(), scaled(size));
    label->setTextColor(color);
    label->setOutline(black, scaled(numberOutline));
    return label;
}

// Puts the number on the lowest free line. The first line is above the fighter's bar, or covers the head if
// there is no bar, because a higher number could seem to belong to the dragon behind. The whole movement
// stays on the screen.
void showNumber(Node& stage, Label* number, float lineHeight, FighterObjects& fighter) {
    auto& lines = fighter.numbers;
    auto line = std::ranges::find_if(lines, [](const auto& shown) { return !shown || !shown->parent(); });
    if (line == lines.end()) line = lines.begin();
    *line = number;

    const float away = -fighter.facing(),
                linesUp = static_cast<float>(line - lines.begin()) + (fighter.hasBar() ? 0.5f : -0.5f);
    const Vec2 margin{number->size().width / 2 + scaled(std::end(hops)[-1].x + edgeGap), lineHeight};
    const Vec2 low = stage.toNode(margin),
               high = stage.toNode(Vec2{Stage::windowSize().width, Stage::windowSize().height} - margin);
    Vec2 start = fighter.overhead() + Vec2{0, lineHeight * linesUp + scaled(headGap)};
    start = {std::max(low.x, std::min(start.x, high.x)), std::min(start.y, high.y)};

    std::vector<ActionPtr> path;
    for (const Vec2 step : hops) path.push_back(moveTo(hopSeconds, start + scaled(away * step.x, step.y)));
    path.push_back(fadeOut(hopSeconds));
    path.push_back(removeSelf());
    number->setTintsChildren(true);
    number->setScale(popScale);
    number->run(together(easeBackOut(scaleTo(popSeconds, 1)), sequence(std::move(path))));
    stage.add(number, start, FightZ::numbers);
}

// The scale of a defeated fighter's smoke and ghost.
float smokeSize(const FighterObjects& fighter) {
    return std::clamp(fighter.bodyHeight() / scaled(smokeHeight), smallestSmoke, largestSmoke);
}

}  // namespace

Color3B FightEffects::colorOfElement(int element) {
    return Elements::isElement(element) ? elementColors[element - 1] : white;
}

void FightEffects::playHitSound() {
    Sound::playEffect(soundFightPath + "fight-" + std::to_string(Random::between(1, hitSounds)) + ".mp3");
}

void FightEffects::playPowerSound(int effectId) {
    Sound::playEffect(soundFightPowerPath + "power-" + std::to_string(effectId) + ".mp3");
}

void FightEffects::rumble() {
    if (TagManager::getHapticHelperEnable()) FeedbackHelper::giveHapticFeedback(heavyHaptic);
}

void FightEffects::addHitAnimation(Node& stage, FighterObjects& target, float height, float size) {
    FightEffect* effect = playPower(stage, hitEffects[Random::system() % std::size(hitEffects)], target, {});
    effect->timeStretch = hitStretch;
    size *= burstScale * std::min(1.f, target.bodyHeight() / scaled(fullBurstHeight));
    enlarge(*effect, size);
    const Vec2 wound{target.facing() * burstReach * target.reachAt(height), height};
    effect->setPosition(target.fighterNode->position() + wound - scaled(0, burstMiddleY * size));
    target.flash(white);
}

void FightEffects::addBolt(Node& stage, const FighterObjects& attacker, const FighterObjects& target,
                           float seconds) {
    const auto onStage = [&](const FighterObjects& fighter, Vec2 place) {
        return stage.toNode(fighter.fighterNode->parent()->toWorld(place));
    };
    Sprite* bolt = Sprite::create(fightPath + "bolt.png");
    bolt->setColor(colorOfElement(attacker.element()));
    bolt->setScale(deviceScale());
    bolt->add(Sprite::create(fightPath + "bolt.png"), bolt->middle() + Vec2{boltCoreShift, 0})
        ->setScale(boltCore);
    const Vec2 from = onStage(attacker, attacker.snout()), to = onStage(target, target.chest());
    bolt->setRotation(-std::atan2(to.y - from.y, to.x - from.x) / radiansPerDegree);
    bolt->run(sequence(moveTo(seconds, to), removeSelf()));
    stage.add(bolt, from, FightZ::effects);
}

void FightEffects::addPowerAnimation(Node& stage, const FighterObjects& target, int effectId,
                                     Callback whenFinished) {
    FightEffect* effect = playPower(stage, effectId, target, std::move(whenFinished));
    if (std::ranges::count(lightEffects, effectId)) effect->addBlendMode();
    enlarge(*effect, skillSizeOn(target));
    playPowerSound(effectId);
}

void FightEffects::addSkillAnimation(Node& stage, const FighterObjects& attacker,
                                     const FighterObjects& target, const DBSkillInfo& skill, float ceiling,
                                     Callback whenFinished) {
    FightEffect* effect = playPower(stage, skill.skillid, target, std::move(whenFinished));
    const float size = static_cast<float>(DBProductJoint::create(skill.skillid, "b").scaleInFights()) / 100;
    enlarge(*effect, size * skillSizeOn(target));
    // The column c1 is 1 for mirrored skills. c2 shifts the effect away from the attacker and upwards, in
    // percent of the distance to the attacker and of the space above the target.
    if (toInt(skill.c1) == 1) effect->setScale(-effect->scaleX(), effect->scaleY());
    const auto percents = componentsSeparatedByString(skill.c2, ",");
    if (percents.size() != 2) return;
    const Vec2 foot = target.fighterNode->position(), from = stage.toNode(attacker.fighterNode->toWorld({}));
    effect->setPosition(effect->position() +
                        Vec2{(foot.x - from.x) * static_cast<float>(toInt(percents[0])) / 100,
                             (ceiling - foot.y) * static_cast<float>(toInt(percents[1])) / 100});
}

void FightEffects::addAura(Node& stage, const FighterObjects& fighter, int element, float seconds, int z) {
    Sprite* light = Sprite::create(fightPath + "aura.png");
    light->setColor(colorOfElement(element));
    light->setScale(0);
    light->run(
        together(easeBackOut(scaleTo(auraFade, auraSize * fighter.bodyHeight() / light->size().height)),
                 rotateBy(seconds, auraTurn * seconds),
                 sequence(delay(seconds - auraFade), fadeOut(auraFade), removeSelf())));
    stage.add(light, fighter.chest(), z);
}

void FightEffects::addGrabSkillAnimation(Node& stage, const FighterObjects& fighter) {
    Sound::playEffect(soundFightPowerPath + "grab-skill.mp3");
    playOnce(stage, grabEffect, 0, fighter.fighterNode->position(), true);
}

void FightEffects::loadReloadAnimation(Node& stage, const FighterObjects& fighter) {
    play(stage, reloadEffect, DragonAge::adult, skeletalAnimationOtherPath, fighter.fighterNode->position());
}

void FightEffects::loadDeadAnimation(Node& stage, FighterObjects& fighter, Callback whenFinished) {
    const RefPtr<FighterAnimation> body = fighter.body;
    body->resume();  // a power may have paused the body
    fighter.setFightAnimation(DragonSequence::wincing);
    fighter.fighterNode->stopAllActions();
    fighter.fighterNode->run(
        sequence(delay(winceSeconds), call([body] { body->stopAllPartsActions(); }),
                 together(easeIn(rotateBy(fallSeconds, -fighter.facing() * fallDegrees), 2),
                          moveBy(fallSeconds, {fighter.facing() * fallSlide * fighter.bodyHeight(), 0})),
                 call([body] { body->run(fadeOut(vanishSeconds)); }), delay(vanishSeconds), hide()));
    for (Node* bar : {fighter.lifeBar.get(), fighter.skillBar.get()}) {
        if (!bar || !bar->parent()) continue;
        bar->setTintsChildren(true);
        bar->run(sequence(delay(winceSeconds / 2), fadeOut(winceSeconds / 2), hide()));
    }
    const float size = smokeSize(fighter);
    const Vec2 foot = fighter.fighterNode->position() - scaled(0, smokeDrop * size);
    stage.run(sequence(delay(smokeDelay), call([&stage, foot, size, whenFinished = std::move(whenFinished)] {
                           enlarge(*play(stage, deathEffect, DragonAge::young, skeletalAnimationOtherPath,
                                         foot, whenFinished),
                                   size);
                       })));
}

void FightEffects::loadEliminatedAnimation(Node& stage, const FighterObjects& fighter, bool withSound) {
    if (withSound) Sound::playEffect(soundFightPath + "troop-eleminaion.mp3");
    stage.run(sequence(delay(smokeDelay),
                       call([&stage, foot = fighter.fighterNode->position(), size = smokeSize(fighter)] {
                           enlarge(*playOnce(stage, ghostEffect, ghostSequence, foot, false), size);
                       })));
}

void FightEffects::setMinusLabel(Node& stage, const Blow& blow, bool inShortForm) {
    const int shown = blow.amount * Fighter::healthDisplayFactor;
    const std::string text =
        "-" + (inShortForm ? NumberTexts::getStringFromValue(shown) : std::to_string(shown));
    Label* number = createNumber(text, inShortForm ? shortNumberSize : plainNumberSize, strongColor);
    showNumber(stage, number, number->size().height * lineSpacing, FighterObjects::of(blow.fighter));
}

void FightEffects::setTaggedLabel(Node& stage, const Blow& blow, float size) {
    const int amount = blow.heals ? blow.amount : std::min(blow.amount, blow.healthBefore);
    if (amount < 1) return;
    const bool isStrong = blow.elementFactor > 1, isWeak = blow.elementFactor < 1;
    const Color3B color = blow.heals ? healColor : isStrong ? strongColor : isWeak ? weakColor : white;
    Label* number =
        createNumber((blow.heals ? "+" : "-") + std::to_string(amount * Fighter::healthDisplayFactor),
                     taggedNumberSize * size, color);
    float lineHeight = number->size().height * lineSpacing;
    if (isStrong || isWeak) {
        Label* tag = createNumber(isStrong ? "Strong" : "Weak", tagSize * size, color);
        number->add(tag, {number->middle().x, number->size().height + scaled(tagSize * size) / 4});
        lineHeight += tag->size().height * lineSpacing;
    }
    showNumber(stage, number, lineHeight, FighterObjects::of(blow.fighter));
}

// The stage must be at its parent's origin.
void FightEffects::shake(Node& stage, float strength) {
    std::vector<ActionPtr> steps;
    for (const Vec2 step : shakes) steps.push_back(moveTo(shakeStep, step * scaled(strength)));
    const ActionPtr shaking = sequence(std::move(steps));
    shaking->setTag(shakeTag);
    stage.stopActionsByTag(shakeTag);
    stage.run(shaking);
}

// Zooms without moving the point `place`, so that the stage always covers the window.
void FightEffects::closeUp(Node& stage, Vec2 place) {
    const auto zoom = [place](float seconds, float scale) {
        return together(easeCubicOut(scaleTo(seconds, scale)),
                        easeCubicOut(moveTo(seconds, place * (1 - scale))));
    };
    stage.run(sequence(delay(closeUpDelay), zoom(approachSeconds, closeUpScale), delay(closeUpSeconds),
                       zoom(departSeconds, 1)));
}
