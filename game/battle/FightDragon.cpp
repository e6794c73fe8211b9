#include "game/battle/FightDragon.h"

#include <algorithm>
#include <cmath>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/battle/FightEffects.h"
#include "game/battle/FighterBench.h"
#include "game/battle/SkillMenu.h"
#include "game/data/ProductData.h"
#include "game/ui/SkeletalGoal.h"

namespace {

// The fighters' positions: the distance from the side edge, and the distance below the middle of the screen.
constexpr float homeInset = 155, homeDrop = 60;
constexpr float fighterSize = 1.2f;
constexpr float openingPause = 0.5f, turnPause = 0.1f, skillPause = 0.3f, entrancePause = 0.9f;
constexpr float enterDistance = 260, enterSeconds = 0.35f, enterHop = 60;
constexpr float auraSeconds = 0.9f, skillShake = 10;
constexpr int markerFigure = 6321, ownMarker = 1, opponentMarker = 0;
constexpr float markerScale = 0.8f;
constexpr float commentaryY = 250, commentarySeconds = 0.3f;
constexpr unsigned opponentChoices = 4;  // the plain hit and three skills
constexpr int tutorialBattle = 1, tutorialTurns = 2;

}  // namespace

bool FightDragon::init() {
    if (!initTurns("FightDragon", fighterSize)) return false;
    skillMenu = SkillMenu::create([this](const DBSkillInfo* skill) { ownedFight(skill); });
    addChild(skillMenu.get(), FightZ::controls);
    if (!ownedFighters.empty() && !opponentFighters.empty()) loadAllFighter();
    openFight(battle.isCampaignBoss(opponentFighters.size()), openingPause, [this] { startFight(); });
    return true;
}

void FightDragon::loadAllFighter() {
    const float y = std::trunc(panelSize.height / 2 - scaled(homeDrop));
    for (Corner* corner : {&owned, &opponents}) {
        for (const auto& fighter : corner->team) {
            fighter->home = {fighter->isOwned ? scaled(homeInset) : panelSize.width - scaled(homeInset), y};
            field->add(fighter->fighterNode.get(), fighter->home, FightZ::fighters)->setVisible(false);
        }
        changeFighter(*corner, 0);
    }
}

void FightDragon::changeFighter(Corner& corner, int index) {
    corner.current().fighterNode->setVisible(false);
    corner.index = index;
    FighterObjects& fighter = corner.current();
    fighter.fighterNode->setVisible(true);
    fighter.fighterNode->stopAllActions();
    fighter.fighterNode->setPosition(fighter.home - scaled(fighter.facing() * enterDistance, 0));
    fighter.fighterNode->run(jumpTo(enterSeconds, fighter.home, scaled(enterHop), 1));

    if (corner.bench) corner.bench->removeFromParent();
    const FighterBench::Chosen chosen = [this](int tapped) { changeOwnedFighter(tapped, false); };
    corner.bench = add(FighterBench::create(corner.team, index, fighter.isOwned ? chosen : nullptr), {},
                       FightZ::controls);
}

void FightDragon::changeOwnedFighter(int index, bool costsTurn) {
    if (!playerCanAct || index == owned.index || !ownedFighters[index]->isAlive()) return;
    changeFighter(owned, index);
    skillMenu->reloadSkillMenu(ownedFighters[owned.index], opponentFighters[opponents.index]);
    loadFighterBottomAnimation(owned.current());
    if (!costsTurn) return;

    playerCanAct = false;
    skillMenu->skillButtonsSetEnable(false);
    loadComentry(localized("You have switched to %@. You lost a turn.",
                           owned.current().productData->myFighter.fighter_name));
    after(entrancePause, [this] { loadComentry("It's your opponent's turn. Wait for your turn."); });
    after(2 * entrancePause, [this] { opponentFight(); });
}

bool FightDragon::selectNextFighter(Corner& corner) {
    const auto firstLiving = std::ranges::find_if(corner.team, &Fighter::isAlive);
    if (firstLiving == corner.team.end()) {
        endFight(&corner == &opponents);
        return false;
    }
    if (!corner.current().isAlive())
        changeFighter(corner, static_cast<int>(firstLiving - corner.team.begin()));
    return true;
}

void FightDragon::loadFighterBottomAnimation(const FighterObjects& fighter) {
    if (fighterMarker) fighterMarker->removeFromParent();
    SkeletalGoal* marker = SkeletalGoal::create(markerFigure, 1, false, skeletalAnimationOtherPath);
    marker->setScale(markerScale);
    marker->startNewAnimation(fighter.isOwned ? ownMarker : opponentMarker);
    fighterMarker = fighter.fighterNode->add(marker, {}, -1);
}

void FightDragon::startFight() {
    if (GameApplication::isAutoVictoryProfile()) return endFight(true);
    if (selectNextFighter(owned) && selectNextFighter(opponents)) startPlayersTurn();
}

void FightDragon::startPlayersTurn() {
    if (!selectNextFighter(owned)) return;
    playerCanAct = true;
    hideComentry();
    loadFighterBottomAnimation(owned.current());
    skillMenu->reloadSkillMenu(ownedFighters[owned.index], opponentFighters[opponents.index]);
    skillMenu->skillButtonsSetEnable(true);
    skillMenu->pointAt(battle.battleId == tutorialBattle && playersTurns < tutorialTurns ? playersTurns : -1);
    ++playersTurns;
}

void FightDragon::ownedFight(const DBSkillInfo* skill) {
    playerCanAct = false;
    skillMenu->skillButtonsSetEnable(false);
    owned.current().fighterNode->stopAllActions();  // the dragon may still be jumping in
    owned.current().fighterNode->setPosition(owned.current().home);
    attack(owned.current(), opponents.current(), skill, [this] {
        if (opponents.current().isAlive()) return opponentFight();
        if (!selectNextFighter(opponents)) return;
        loadComentry(localized("Opponent selected %@ to fight",
                               opponents.current().productData->myFighter.fighter_name));
        after(entrancePause, [this] { opponentFight(); });
    });
}

// Opponents may use all their skills, even locked ones.
void FightDragon::opponentFight() {
    FighterObjects& fighter = opponents.current();
    loadFighterBottomAnimation(fighter);
    const unsigned choice = Random::system() % opponentChoices;
    const DBSkillInfo* skill =
        choice >= 1 && choice <= fighter.skills.size() ? &fighter.skills[choice - 1] : nullptr;
    if (skill)
        PLOMFirebaseManager::sendAnalyticsEvent("gaeFightDragon", "opponentAnimation", "powerAnimation",
                                                skill->skillid);
    attack(fighter, owned.current(), skill, [this] { startPlayersTurn(); });
}

void FightDragon::attack(FighterObjects& attacker, FighterObjects& target, const DBSkillInfo* skill,
                         Step whenFinished) {
    const Step dealDamage = [this, &attacker, &target, skillId = skill ? skill->skillid : 0] {
        FightEffects::setMinusLabel(*field, strike(attacker, target, skillId));
        target.updateProgressBar();
    };
    const Step endTurn = [this, whenFinished = std::move(whenFinished)] { after(turnPause, whenFinished); };
    if (!skill) return playPlainHit(attacker, target, dealDamage, endTurn);

    announceSkill(attacker, skill->skill_name);
    FightEffects::addAura(*field, attacker, attacker.element(), auraSeconds, FightZ::fighters - 1);
    after(skillPause, [this, &attacker, &target, skill, dealDamage, endTurn] {
        attacker.setFightAnimation(DragonSequence::striking);
        after(FighterObjects::breathSeconds, [this, &attacker, &target, skill, dealDamage, endTurn] {
            FightEffects::addBolt(*field, attacker, target, FightEffects::boltSeconds);
            after(FightEffects::boltSeconds, [this, &attacker, &target, skill, dealDamage, endTurn] {
                playSkill(attacker, target, *skill, dealDamage, endTurn);
            });
        });
    });
}

void FightDragon::playSkill(FighterObjects& attacker, FighterObjects& target, const DBSkillInfo& skill,
                            Step dealDamage, Step whenFinished) {
    const Step done =
        afterBoth([this, whenFinished = std::move(whenFinished)] { after(skillPause, whenFinished); });
    FightEffects::playPowerSound(skill.skillid);
    FightEffects::addSkillAnimation(*field, attacker, target, skill, panelSize.height, done);
    after(FightEffects::impactSeconds, [this, &attacker, &target, dealDamage = std::move(dealDamage), done] {
        target.setFightAnimation(DragonSequence::wincing);
        target.flash(FightEffects::colorOfElement(attacker.element()));
        FightEffects::addAura(*field, target, attacker.element(), auraSeconds, FightZ::fighters - 1);
        FightEffects::shake(*field, skillShake);
        dealDamage();
        target.isAlive() ? done() : playDeath(target, done);
    });
}

void FightDragon::loadComentry(const std::string& text) {
    const float x = commentaryLabel ? commentaryLabel->x() : -panelSize.width / 2;
    if (commentaryLabel) commentaryLabel->removeFromParent();
    commentaryLabel = add(createCommentary(text), {x, scaled(commentaryY)}, FightZ::controls);
    commentaryLabel->run(
        easeCubicOut(moveTo(commentarySeconds, {panelSize.width / 2, commentaryLabel->y()})));
}

void FightDragon::hideComentry() {
    if (!commentaryLabel) return;
    commentaryLabel->stopAllActions();
    commentaryLabel->run(
        sequence(moveTo(commentarySeconds, {-panelSize.width / 2, commentaryLabel->y()}), removeSelf()));
}
