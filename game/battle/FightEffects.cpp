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
#include "game/battle/Elements.h"
#include "game/data/DBProductJoint.h"
#include "game/ui/FeedbackHelper.h"
#include "game/ui/Layout.h"
#include "game/ui/NumberTexts.h"
#include "game/ui/OneTimeAnimation.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr int hitEffects[] = {8331, 8332, 8333, 8337};
constexpr int grabEffect = 7557, deathEffect = 8202, reloadEffect = 8204, ghostEffect = 6309,
              ghostSequence = 4;
constexpr int hitSounds = 5, heavyHaptic = 3;
constexpr float effectStretch = 0.9f, hitStretch = 0.5f;
constexpr float hitSize = 0.8f, hitMiddle = 100, hitShift = 20, boltRise = 0.3f, effectDrop = 15;
constexpr float fullHitHeight = 150;  // the burst would hide a smaller dragon
constexpr float largestSkill = 1.45f;
constexpr float boltCore = 0.6f, boltCoreShift = 17;  // its white heart
constexpr Color3B woundColor{255, 40, 30};

constexpr Color3B elementColors[Elements::count] = {
    {60, 170, 255},  {255, 100, 40},  {110, 230, 70}, {170, 240, 255}, {220, 150, 70}, {255, 230, 60},
    {200, 100, 255}, {150, 160, 255}, {255, 185, 50}, {255, 60, 70},   {255, 210, 90}, {255, 120, 220}};
constexpr float auraHeights = 2.6f, auraFade = 0.2f, auraTurn = 60;

constexpr float fallSeconds = 0.3f, fallDegrees = 70, fallWay = 25;

constexpr float plainNumberSize = 52, shortNumberSize = 36, taggedNumberSize = 44, tagSize = 26,
                numberOutline = 3, hopSeconds = 0.2f;
constexpr float popSeconds = 0.15f, popScale = 1.7f, edgeGap = 8;
constexpr Vec2 hops[] = {{20, 45}, {35, 25}, {45, 40}, {50, 32}};  // from its start, away from the attacker
constexpr Color3B strongColor{255, 80, 60}, weakColor{240, 175, 25}, healColor{70, 255, 70};

constexpr int shakeTag = 71;
constexpr float shakeStep = 0.035f;
constexpr Vec2 shakes[] = {{-1, 0.6f}, {0.8f, -0.5f}, {-0.5f, -0.4f}, {0.3f, 0.3f}, {0, 0}};

// A figure that plays once, goes, and tells who waits for it.
class FightEffect : public FighterAnimation {
public:
    FightEffects::Callback whenOver;

protected:
    void callNextSequence() override {
        const auto callback = std::move(whenOver);
        removeFromParent();
        if (callback) callback();
    }
};

FightEffect* play(Node& stage, int id, int age, const std::string& folder, Vec2 foot,
                  FightEffects::Callback whenOver = {}) {
    auto* effect = make<FightEffect>(id, age, false, folder);
    effect->whenOver = std::move(whenOver);
    effect->timeStretch = effectStretch;
    effect->setScale(deviceScale());
    effect->startNewAnimation(0);
    return stage.add(effect, foot - scaled(0, effectDrop), FightZ::effects);
}

FightEffect* playPower(Node& stage, int id, const FighterObjects& target, FightEffects::Callback whenOver) {
    FightEffect* effect =
        play(stage, id, FighterObjects::adult, skeletalAnimationPowerPath + std::to_string(id) + "/",
             target.fighterNode->position(), std::move(whenOver));
    effect->setScale(target.facing() * deviceScale(), deviceScale());  // drawn as moving to the left
    return effect;
}

void enlarge(Node& effect, float factor) {
    effect.setScale(effect.scaleX() * factor, effect.scaleY() * factor);
}

// A skill grows with a large target, on which it would be lost.
float skillSizeOn(const FighterObjects& target) {
    return std::clamp(target.bodyHeight() / scaled(fullHitHeight), 1.f, largestSkill);
}

void playOnce(Node& stage, int id, int sequence, const FighterObjects& fighter, bool glows) {
    OneTimeAnimation* effect =
        OneTimeAnimation::create(id, FighterObjects::young, false, skeletalAnimationOtherPath);
    if (glows) effect->addBlendMode();
    effect->setScale(deviceScale());
    effect->startNewAnimation(sequence);
    stage.add(effect, fighter.fighterNode->position() - scaled(0, effectDrop),
              glows ? FightZ::aura : FightZ::effects);
}

Label* createNumber(const std::string& text, float size, Color3B color) {
    Label* label = PanelTexts::createLabel(text, fontsPath + "PoetsenOne-Regular.ttf", scaled(size));
    label->setTextColor(color);
    label->setOutline(black, scaled(numberOutline));
    return label;
}

// The whole way stays on the screen.
void hop(Node& stage, Label* number, const FighterObjects& fighter) {
    const float away = -fighter.facing();
    const float room = number->size().width / 2 + scaled(std::end(hops)[-1].x + edgeGap);
    Vec2 start = fighter.chest() + Vec2{0, fighter.bodyHeight() / 4};
    const float left = stage.toNode({room, 0}).x,
                right = stage.toNode({Stage::windowSize().width - room, 0}).x;
    start.x = std::max(left, std::min(start.x, right));

    std::vector<ActionPtr> way;
    for (const Vec2 step : hops) way.push_back(moveTo(hopSeconds, start + scaled(away * step.x, step.y)));
    way.push_back(fadeOut(hopSeconds));
    way.push_back(removeSelf());
    number->setPassesLooks(true);
    number->setScale(popScale);
    number->run(together(easeBackOut(scaleTo(popSeconds, 1)), sequence(std::move(way))));
    stage.add(number, start, FightZ::numbers);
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

void FightEffects::addHitAnimation(Node& stage, FighterObjects& target, float size) {
    FightEffect* effect = playPower(stage, hitEffects[Random::system() % std::size(hitEffects)], target, {});
    effect->timeStretch = hitStretch;
    size *= std::min(1.f, target.bodyHeight() / scaled(fullHitHeight));
    enlarge(*effect, hitSize * size);
    effect->setPosition(target.chest() + scaled(target.facing() * hitShift, -hitMiddle * hitSize * size));
    target.flash(woundColor);
}

void FightEffects::addBolt(Node& stage, const FighterObjects& attacker, const FighterObjects& target,
                           float seconds) {
    const auto chestOf = [&](const FighterObjects& fighter) {
        return stage.toNode(fighter.fighterNode->parent()->toWorld(fighter.chest()));
    };
    Sprite* bolt = Sprite::create(fightPath + "bolt.png");
    bolt->setColor(colorOfElement(attacker.element()));
    bolt->setScale(deviceScale());
    bolt->add(Sprite::create(fightPath + "bolt.png"), bolt->middle() + Vec2{boltCoreShift, 0})
        ->setScale(boltCore);
    const Vec2 from = chestOf(attacker) + Vec2{attacker.facing(), boltRise} * (attacker.bodyHeight() / 2),
               to = chestOf(target);
    bolt->setRotation(-std::atan2(to.y - from.y, to.x - from.x) / radian);
    bolt->run(sequence(moveTo(seconds, to), removeSelf()));
    stage.add(bolt, from, FightZ::effects);
}

void FightEffects::addPowerAnimation(Node& stage, const FighterObjects& target, int effectId,
                                     Callback whenOver) {
    enlarge(*playPower(stage, effectId, target, std::move(whenOver)), skillSizeOn(target));
    playPowerSound(effectId);
}

void FightEffects::addSkillAnimation(Node& stage, const FighterObjects& attacker,
                                     const FighterObjects& target, const DBSkillInfo& skill, float ceiling,
                                     Callback whenOver) {
    FightEffect* effect = playPower(stage, skill.skillid, target, std::move(whenOver));
    const float size = static_cast<float>(DBProductJoint::create(skill.skillid, "b").scaleInFights()) / 100;
    enlarge(*effect, size * skillSizeOn(target));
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
        together(easeBackOut(scaleTo(auraFade, auraHeights * fighter.bodyHeight() / light->size().height)),
                 rotateBy(seconds, auraTurn * seconds),
                 sequence(delay(seconds - auraFade), fadeOut(auraFade), removeSelf())));
    stage.add(light, fighter.chest(), z);
}

void FightEffects::addGrabSkillAnimation(Node& stage, const FighterObjects& fighter) {
    Sound::playEffect(soundFightPowerPath + "grab-skill.mp3");
    playOnce(stage, grabEffect, 0, fighter, true);
}

void FightEffects::loadReloadAnimation(Node& stage, const FighterObjects& fighter) {
    play(stage, reloadEffect, FighterObjects::adult, skeletalAnimationOtherPath,
         fighter.fighterNode->position());
}

void FightEffects::loadDeadAnimation(Node& stage, FighterObjects& fighter, Callback whenOver) {
    play(stage, deathEffect, FighterObjects::young, skeletalAnimationOtherPath,
         fighter.fighterNode->position(), std::move(whenOver));
    fighter.body->stopAllPartsActions();
    fighter.body->run(fadeOut(fallSeconds));
    fighter.fighterNode->run(sequence(together(rotateBy(fallSeconds, -fighter.facing() * fallDegrees),
                                               moveBy(fallSeconds, scaled(-fighter.facing() * fallWay, 0))),
                                      hide()));
    for (Node* bar : {fighter.lifeBar.get(), fighter.skillBar.get()})
        if (bar && bar->parent() != nullptr) bar->run(sequence(delay(fallSeconds), hide()));
}

void FightEffects::loadEliminatedAnimation(Node& stage, const FighterObjects& fighter, bool withSound) {
    if (withSound) Sound::playEffect(soundFightPath + "troop-eleminaion.mp3");
    playOnce(stage, ghostEffect, ghostSequence, fighter, false);
}

void FightEffects::setMinusLabel(Node& stage, const Blow& blow, bool inShortForm) {
    const int shown = blow.amount * Fighter::shownHealth;
    const std::string text =
        "-" + (inShortForm ? NumberTexts::getStringFromValue(shown) : std::to_string(shown));
    hop(stage, createNumber(text, inShortForm ? shortNumberSize : plainNumberSize, strongColor),
        FighterObjects::of(blow.fighter));
}

void FightEffects::setTaggedLabel(Node& stage, const Blow& blow, float size) {
    const int amount = blow.heals ? blow.amount : std::min(blow.amount, blow.healthBefore);
    if (amount < 1) return;
    const bool isStrong = blow.elementFactor > 1, isWeak = blow.elementFactor < 1;
    const Color3B color = blow.heals ? healColor : isStrong ? strongColor : isWeak ? weakColor : white;
    Label* number = createNumber((blow.heals ? "+" : "-") + std::to_string(amount * Fighter::shownHealth),
                                 taggedNumberSize * size, color);
    if (isStrong || isWeak)
        number->add(createNumber(isStrong ? "Strong" : "Weak", tagSize * size, color),
                    {number->middle().x, number->size().height + scaled(tagSize * size) / 4});
    hop(stage, number, FighterObjects::of(blow.fighter));
}

// For a stage that rests at its parent's origin.
void FightEffects::shake(Node& stage, float strength) {
    std::vector<ActionPtr> steps;
    for (const Vec2 step : shakes) steps.push_back(moveTo(shakeStep, step * scaled(strength)));
    const ActionPtr shaking = sequence(std::move(steps));
    shaking->setTag(shakeTag);
    stage.stopActionsByTag(shakeTag);
    stage.run(shaking);
}
