#include "game/battle/FightDragon_Auto_2.h"

#include <algorithm>
#include <utility>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Random.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/battle/FightEffects.h"
#include "game/battle/StageView.h"
#include "game/data/Elements.h"
#include "game/data/ProductData.h"
#include "game/ui/Layout.h"

namespace {

// Animation of the versus intro.
constexpr float versusStartRise = 100;  // above the screen's upper edge
constexpr float versusSmall = 0.45f, versusLarge = 0.62f;
constexpr float dropSeconds = 0.3f, swellSeconds = 0.25f, sparkDelay = 0.1f, sparkFadeSeconds = 0.15f,
                flickerSeconds = 0.25f, introSeconds = 2.4f, introFadeSeconds = 0.2f, introShake = 8;
constexpr Color3B sparkDull{200, 200, 200};
constexpr int flickers = 3;
constexpr float enterDistance = 340, enterSeconds = 0.6f, enterStagger = 0.12f, enterHop = 40;
constexpr int enterHops = 2;

constexpr float openingPause = 0.5f, pauseAfterHit = 0.2f;

// Animation of a skill.
constexpr float gatherSeconds = 0.95f, gatherGrowth = 1.25f, growSeconds = 0.7f;
constexpr float flashSeconds = 0.7f, skillShake = 10, pauseAfterSkill = 0.3f, pauseAfterDeath = 0.7f;
constexpr float dimSeconds = 0.2f, dimMargin = 20;
constexpr uint8_t firstDimOpacity = 150, dimOpacity = 70;  // a dragon's first skill gets a darker stage
constexpr Color3B healFlash{40, 255, 40};

bool takesPart(const Attack& attack, const Fighter* fighter) {
    return fighter == attack.attacker || std::ranges::count(attack.targets, fighter) ||
           std::ranges::count(attack.healed, fighter);
}

}  // namespace

bool FightDragon_Auto_2::init() {
    if (!initTurns("FightDragon_Auto_2")) return false;
    loadAllFighter();
    if (battle.isCampaignBoss(opponentFighters.size()))
        loadAll(true, openingPause);
    else
        loadInitials();
    return true;
}

void FightDragon_Auto_2::jumpIn(FighterObjects& fighter, float wait) {
    fighter.fighterNode->setX(fighter.home.x - fighter.facing() * scaled(enterDistance));
    fighter.fighterNode->run(
        sequence(delay(wait), jumpTo(enterSeconds, fighter.home, scaled(enterHop), enterHops)));
}

void FightDragon_Auto_2::loadInitials() {
    for (const auto* team : {&ownedFighters, &opponentFighters})
        for (size_t i = 0; i < team->size(); ++i) jumpIn(*(*team)[i], enterStagger * static_cast<float>(i));

    const Vec2 middle = skyMiddle();
    Node* intro = add(Node::create(), {}, FightZ::intro);
    intro->setTintsChildren(true);
    intro->run(sequence(delay(introSeconds - introFadeSeconds), fadeOut(introFadeSeconds), removeSelf()));

    Sprite* versus = intro->add(Sprite::create(fightPath + "vs.png"),
                                {middle.x, panelSize.height + scaled(versusStartRise)}, 1);
    versus->setScale(scaled(versusSmall));
    versus->run(sequence(easeIn(moveTo(dropSeconds, middle), 2),
                         easeBackOut(scaleTo(swellSeconds, scaled(versusLarge)))));
    after(dropSeconds, [this] { FightEffects::shake(*field, introShake); });

    Sprite* spark = intro->add(Sprite::create(fightPath + "spark.png"), middle);
    spark->setScale(scaled(versusLarge));
    spark->setOpacity(0);
    spark->setColor(sparkDull);
    spark->run(sequence(
        delay(dropSeconds + swellSeconds + sparkDelay), fadeIn(sparkFadeSeconds),
        repeat(sequence(tintTo(flickerSeconds, white), tintTo(flickerSeconds, sparkDull)), flickers)));
    after(introSeconds, [this] { loadAll(false, openingPause); });
}

void FightDragon_Auto_2::startFight(const Attack& attack) {
    if (attack.isSkill()) return loadSkillAttack(attack);
    Sound::playEffect(soundFightPath + "troop-walk.mp3");
    playPlainHit(
        FighterObjects::of(attack.attacker), FighterObjects::of(attack.targets.front()),
        [this, attack] { showBlows(attack); },
        [this] { after(pauseAfterHit, [this] { setNextFighterForFight(); }); });
}

void FightDragon_Auto_2::showBlows(const Attack& attack) {
    for (const Blow& blow : turns->resolve(attack)) {
        FighterObjects& fighter = FighterObjects::of(blow.fighter);
        fighter.updateProgressBar();
        fighter.updateSkillBar();
        FightEffects::setTaggedLabel(*field, blow);
    }
    FighterObjects::of(attack.attacker).updateSkillBar();
}

void FightDragon_Auto_2::openSpotlight(const Attack& attack) {
    const Size window = Stage::windowSize();
    const Vec2 margin = scaled(dimMargin, dimMargin);
    dimLayer = field->add(
        ColorLayer::create({black, 0}, {window.width + 2 * margin.x, window.height + 2 * margin.y}),
        -Stage::safeArea().origin() - margin, FightZ::dim);
    const bool isFirst = !std::exchange(FighterObjects::of(attack.attacker).hasShownSkill, true);
    dimLayer->run(fadeTo(dimSeconds, isFirst ? firstDimOpacity : dimOpacity));
    for (const auto* team : {&ownedFighters, &opponentFighters})
        for (const auto& fighter : *team)
            if (fighter.get() != attack.attacker && fighter->isAlive())
                fighter->body->pauseAllPartsActions(true);
    setRaised(attack, true);
}

// The highlighted fighters stay in front until the stage is fully bright again.
void FightDragon_Auto_2::closeSpotlight(const Attack& attack) {
    dimLayer->run(sequence(fadeTo(dimSeconds, 0), removeSelf()));
    for (const auto* team : {&ownedFighters, &opponentFighters})
        for (const auto& fighter : *team)
            if (fighter.get() != attack.attacker && fighter->isAlive())
                fighter->setFightAnimation(DragonSequence::resting);
    after(dimSeconds, [this, attack] { setRaised(attack, false); });
}

void FightDragon_Auto_2::setRaised(const Attack& attack, bool raised) {
    const int rise = (FightZ::raisedFighters - FightZ::fighters) * (raised ? 1 : -1);
    for (const auto* team : {&ownedFighters, &opponentFighters})
        for (const auto& fighter : *team) {
            if (!takesPart(attack, fighter.get())) continue;
            fighter->fighterNode->setZ(fighter->fighterNode->z() + rise);
            fighter->lifeBar->setZ(raised ? FightZ::raisedBars : FightZ::bars);
            fighter->skillBar->setZ(raised ? FightZ::raisedBars : FightZ::bars);
        }
}

// The fighter swells and shrinks back when it releases the skill.
void FightDragon_Auto_2::loadSkillAttack(const Attack& attack) {
    FighterObjects& attacker = FighterObjects::of(attack.attacker);
    announceSkill(attacker, Elements::nameOfRarity(attacker.rarity()));
    openSpotlight(attack);
    FightEffects::addGrabSkillAnimation(*field, attacker);
    FightEffects::addAura(*field, attacker, attacker.element(),
                          gatherSeconds + FighterObjects::breathSeconds);
    attacker.fighterNode->run(
        sequence(easeOut(scaleBy(growSeconds, gatherGrowth), 2), delay(gatherSeconds - growSeconds),
                 scaleTo(FighterObjects::breathSeconds, attacker.bodyScaleX, attacker.bodyScaleY)));
    after(gatherSeconds, [this, attack, &attacker] {
        FightEffects::rumble();
        attacker.setFightAnimation(DragonSequence::striking);
        after(FighterObjects::breathSeconds, [this, attack] { shootBolts(attack); });
    });
}

void FightDragon_Auto_2::shootBolts(const Attack& attack) {
    for (Fighter* target : attack.targets)
        FightEffects::addBolt(*field, FighterObjects::of(attack.attacker), FighterObjects::of(target),
                              FightEffects::boltSeconds);
    after(FightEffects::boltSeconds, [this, attack] { strikeWithSkill(attack); });
}

int FightDragon_Auto_2::findSkillIdForFighter(const Fighter& fighter) {
    const auto effects = DBSkillInfo::skillsForProduct(fighter.productData->productInfo.productid);
    return effects.empty() ? 0 : effects[Random::system() % effects.size()].skillid;
}

// The turn continues when the blow has landed and the effect on the first target has ended.
void FightDragon_Auto_2::strikeWithSkill(const Attack& attack) {
    const Step done = afterBoth([this, attack] { finishSkillAttack(attack); });
    const int ownEffect = findSkillIdForFighter(*attack.attacker);
    for (Fighter* target : attack.targets)
        FightEffects::addPowerAnimation(*field, FighterObjects::of(target),
                                        ownEffect ? ownEffect : FightEffects::plainEffect,
                                        target == attack.targets.front() ? done : nullptr);
    for (Fighter* ally : attack.healed) {
        FighterObjects& healed = FighterObjects::of(ally);
        FightEffects::addPowerAnimation(*field, healed, FightEffects::healEffect);
        if (ally != attack.attacker) healed.setFightAnimation(DragonSequence::happy);
    }
    after(FightEffects::impactSeconds, [this, attack, done] {
        for (Fighter* each : attack.targets) {
            FighterObjects& target = FighterObjects::of(each);
            target.setFightAnimation(DragonSequence::wincing);
            target.flash(FightEffects::colorOfElement(attack.attacker->element()));
            FightEffects::addAura(*field, target, attack.attacker->element(), flashSeconds);
        }
        for (Fighter* ally : attack.healed) FighterObjects::of(ally).flash(healFlash);
        FightEffects::shake(*field, skillShake);
        showBlows(attack);
        for (Fighter* target : attack.targets)
            if (!target->isAlive()) playDeath(FighterObjects::of(target));
        done();
    });
}

void FightDragon_Auto_2::finishSkillAttack(const Attack& attack) {
    closeSpotlight(attack);
    const bool hasKilled = !std::ranges::all_of(attack.targets, &Fighter::isAlive);
    after(hasKilled ? pauseAfterDeath : pauseAfterSkill, [this] { setNextFighterForFight(); });
}
