#include "game/battle/FightDragon_Auto_3.h"

#include <algorithm>
#include <cmath>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/battle/FightEffects.h"
#include "game/battle/Formation.h"
#include "game/battle/PowerButton.h"
#include "game/battle/StageView.h"
#include "game/data/ProductData.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

constexpr int firstServerId = 11099999;
constexpr int maxWinsForStartReport = 4;  // players with more victories don't report the start

// Relative to a point `middleDrop` below the window's middle, once the stage has scrolled to the wave.
constexpr Vec2 ownedPlaces[] = {{-100, 105}, {-235, 0}, {-100, -115}, {-205, 210}, {-205, -215}};
constexpr Vec2 opponentPlaces[] = {{125, 55}, {205, -115}, {225, 190}, {85, -200}, {90, 225}};
constexpr float plannedHeight = 960, middleDrop = 60, rowHeight = 25, fighterSize = 0.8f;
constexpr int middleRow = 9;          // rows only determine the z-order
constexpr float waveSpacing = 0.75f;  // distance between two waves, in window widths
constexpr int stagePictures = 4;
constexpr float stageOverlap = 1;  // otherwise a line would be visible between two pictures

// The controls. Names with "Inset", "Drop" or "Y" are distances from the screen's edges.
constexpr float topRowDrop = 44, waveIconStep = 46, timerInset = 72, timerTextShift = 12, timerTextSize = 24;
constexpr float buttonsY = 76, buttonGap = 10;
constexpr float switchInset = 52, switchY = 185;  // the button that switches automatic powers on and off
constexpr const char* autoPowerKey = "warAutoPower";
constexpr int hurrySeconds = 10;
constexpr Color3B hurryColor{255, 90, 70}, futureWaveColor{110, 100, 125};

constexpr int waveSeconds = 120, secondsInMinute = 60;
constexpr float scrollSeconds = 2.5f, scrollPause = 1, fallSeconds = 0.9f;
constexpr float attackSeconds = 2, pauseAfterPower = 0.3f, longestFirstPause = 1.6f;
constexpr float hitSize = 0.85f, numberSize = 0.7f;
constexpr int hitSounds = 5;
constexpr const char *attackTimer = "attack", *blowTimer = "blow";

constexpr float powerGrowth = 1.4f, growSeconds = 0.5f, shrinkSeconds = 0.15f, powerAuraSeconds = 1.2f,
                powerShake = 8;
constexpr unsigned powerSlots = 3;

void place(Node& stage, FighterObjects& fighter, float middleX, Vec2 offset) {
    const Vec2 middle{middleX, std::trunc(Stage::windowSize().height / 2 - scaled(middleDrop))};
    fighter.home =
        middle + scaled(offset.x, offset.y * Formation::spread(plannedHeight)) - Stage::safeArea().origin();
    stage.add(fighter.fighterNode.get(), fighter.home,
              FightZ::fighters + middleRow - static_cast<int>(offset.y / rowHeight));
}

Sprite* addPicture(Node& parent, const char* name, Vec2 position) {
    Sprite* sprite = parent.add(Sprite::create(fightFightDragon3Path + name), position, FightZ::controls);
    sprite->setScale(deviceScale());
    return sprite;
}

}  // namespace

bool FightDragon_Auto_3::init() {
    if (!initFight("FightDragon_Auto_3", fighterSize)) return false;
    serverId = firstServerId + Settings::getInt(dodoRaroBattleIdIncrementKey);
    PLOMNetworking::getInstance()->sendUserBattleStatus(serverId, 1, 0, 0);
    PLOMFirebaseManager::sendAnalyticsEvent("FightDragon_DodoRaro", "0", "0", 1);
    if (const int wins = Settings::getInt(dodoRaroBattleIdKey); wins <= maxWinsForStartReport)
        PLOMNetworking::getInstance()->sendCustomEvent("dodoraro_battle_start_" + std::to_string(wins + 1));

    battleLayer = field->add(Node::create(), {});
    loadBackground();
    loadAllFighter();
    loadWaveCount();
    loadTime();
    loadPowerButton();
    Sound::playMusic(soundFight3Path + "fight-music-background-2.mp3");
    scheduleUpdate();
    setNextWaveIndex();
    return true;
}

void FightDragon_Auto_3::loadWinLoose(bool won) {
    FightScene::loadWinLoose(won);
    PLOMNetworking::getInstance()->sendUserBattleStatus(serverId, 0, !won, won);
    if (won) Settings::setInt(dodoRaroBattleIdIncrementKey, serverId - firstServerId + 1);
}

// --- the screen ---

void FightDragon_Auto_3::loadBackground() {
    for (int i = 0; i < stagePictures; ++i) {
        Sprite* picture = createStage(battle.stagePicture(), scaled(FightEffects::shakeMargin));
        picture->setX(picture->x() + static_cast<float>(i) * (sizeInParent(*picture).width - stageOverlap));
        battleLayer->addChild(picture);
    }
}

float FightDragon_Auto_3::getPositionForWaveIndex(int wave) const {
    return Stage::windowSize().width * (1 + waveSpacing * static_cast<float>(wave - 1));
}

void FightDragon_Auto_3::loadAllFighter() {
    for (size_t i = 0; i < ownedFighters.size(); ++i)
        place(*field, *ownedFighters[i], Stage::windowSize().width / 2,
              ownedPlaces[i % std::size(ownedPlaces)]);
    for (int wave = 1; wave <= waveCount; ++wave) {
        const Team opponents = getOpponentDragon(wave);
        for (size_t i = 0; i < opponents.size(); ++i) {
            FighterObjects& opponent = FighterObjects::of(opponents[i]);
            place(*battleLayer, opponent, getPositionForWaveIndex(wave),
                  opponentPlaces[i % std::size(opponentPlaces)]);
            opponent.fighterNode->addChild(opponent.loadProgressBar_3(), 1);
        }
    }
}

void FightDragon_Auto_3::loadWaveCount() {
    const Vec2 middle{panelSize.width / 2, panelSize.height - scaled(topRowDrop)};
    addPicture(*this, "wave-back.png", middle);
    for (int i = 0; i < waveCount; ++i) {
        waveIcons.emplace_back(
            addPicture(*this, "wave-icon.png", middle + scaled(static_cast<float>(i - 1) * waveIconStep, 0)));
        waveIcons.back()->setColor(futureWaveColor);
    }
}

void FightDragon_Auto_3::loadTime() {
    const Vec2 middle{panelSize.width - scaled(timerInset), panelSize.height - scaled(topRowDrop)};
    addPicture(*this, "timer-back.png", middle);
    timeLabel =
        add(createLabel("", scaled(timerTextSize)), middle + scaled(timerTextShift, 0), FightZ::controls);
    timeLabel->setName("timeLabel");
}

void FightDragon_Auto_3::loadPowerButton() {
    Menu* row = add(Menu::create(), {panelSize.width / 2, scaled(buttonsY)}, FightZ::controls);
    for (int i = 0; i < std::ssize(ownedFighters); ++i) {
        PowerButton* button = PowerButton::create(ownedFighters[i], [this, i](MenuItem*) {
            if (!isAutoPower && powerButtons[i]->acceptsTap()) powerAttackStart(i);
        });
        button->setName("power-" + std::to_string(i));
        button->setScale(deviceScale());
        row->addChild(button);
        powerButtons.emplace_back(button);
    }
    row->alignInRow(scaled(buttonGap));

    autoPowerButton = addButton(*this,
                                {.name = "auto-power",
                                 .picture = fightFightDragon3Path + "btn-power-auto-disable.png",
                                 .title = "",
                                 .at = {panelSize.width - scaled(switchInset), scaled(switchY)},
                                 .z = FightZ::controls},
                                [this] {
                                    if (TouchDispatcher::isRepeatedTap()) return;
                                    isAutoPower = !isAutoPower;
                                    Settings::setBool(autoPowerKey, isAutoPower);
                                    setPowerEnableButton();
                                });
    // Otherwise a player who looks away would lose the next fight without the powers.
    isAutoPower = Settings::getBool(autoPowerKey);
    setPowerEnableButton();
}

void FightDragon_Auto_3::setPowerEnableButton() {
    Sprite* picture = Sprite::create(
        fightFightDragon3Path + (isAutoPower ? "btn-power-auto-enable.png" : "btn-power-auto-disable.png"));
    autoPowerButton->setNormalPicture(picture);
    autoPowerButton->setPressedPicture(picture);
}

// --- the waves ---

// The column c1 of an opponent contains the number of its wave.
Team FightDragon_Auto_3::getOpponentDragon(int wave) const {
    Team opponents = FighterObjects::teamOf(opponentFighters);
    std::erase_if(opponents,
                  [wave](const Fighter* each) { return toInt(each->productData->myFighter.c1) != wave; });
    return opponents;
}

void FightDragon_Auto_3::setNextWaveIndex() {
    if (!isAnyAlive(FighterObjects::teamOf(ownedFighters))) return callWinLoose(false);
    do waveOpponents = getOpponentDragon(++waveIndex);
    while (waveIndex < waveCount && waveOpponents.empty());
    if (waveIndex > waveCount || waveOpponents.empty()) return callWinLoose(true);

    updateWaveCount();
    restartTime();
    startScroll();
}

void FightDragon_Auto_3::updateWaveCount() {
    for (int i = 0; i < waveIndex; ++i) {
        waveIcons[i]->setPicture(fightFightDragon3Path + "wave-icon-completed.png");
        waveIcons[i]->setColor(white);
    }
}

void FightDragon_Auto_3::restartTime() {
    timeLeft = waveSeconds;
    partOfSecond = 0;
    timeLabel->setText(getClockTimeString(timeLeft));
    timeLabel->setTextColor(white);
}

void FightDragon_Auto_3::startScroll() {
    const auto startSequence = [this](int dragonSequence) {
        isScrolling = dragonSequence == DragonSequence::walking;
        for (const auto& fighter : ownedFighters)
            if (fighter->isAlive()) fighter->setFightAnimation(dragonSequence);
    };
    startSequence(DragonSequence::walking);
    battleLayer->run(
        moveTo(scrollSeconds, {Stage::windowSize().width / 2 - getPositionForWaveIndex(waveIndex), 0}));
    after(scrollSeconds, [startSequence] { startSequence(DragonSequence::resting); });
    after(scrollSeconds + scrollPause, [this] { startFight(); });
}

// Random delays keep the dragons from attacking at the same time.
void FightDragon_Auto_3::startFight() {
    if (GameApplication::isAutoVictoryProfile()) return callWinLoose(true);
    isWaveRunning = true;
    schedule(&FightDragon_Auto_3::updatePowerButtonTime, 1);
    for (const Team& team : {FighterObjects::teamOf(ownedFighters), waveOpponents})
        for (Fighter* fighter : team)
            attackAfter(FighterObjects::of(fighter), Random::real(0, longestFirstPause));
}

// A wave can't be decided during a power, because the attacker and its target are alive, and all others are
// paused.
void FightDragon_Auto_3::endWaveIfDecided() {
    if (!isWaveRunning) return;
    if (isAnyAlive(waveOpponents) && isAnyAlive(FighterObjects::teamOf(ownedFighters))) return;
    stopAll();
    setNextWaveIndex();
}

void FightDragon_Auto_3::stopAll() {
    isWaveRunning = false;
    unschedule(&FightDragon_Auto_3::updatePowerButtonTime);
}

std::string FightDragon_Auto_3::getClockTimeString(int seconds) {
    const int minutes = seconds / secondsInMinute, rest = seconds % secondsInMinute;
    return (minutes > 0 ? std::to_string(minutes) : "00") + (rest < 10 ? ":0" : ":") + std::to_string(rest);
}

void FightDragon_Auto_3::update(float seconds) {
    if (isFightOver || powerAttacker || (partOfSecond += seconds) < 1) return;
    partOfSecond -= 1;
    updateTime();
}

void FightDragon_Auto_3::updateTime() {
    if (timeLeft > 0) {
        timeLabel->setText(getClockTimeString(--timeLeft));
        if (timeLeft <= hurrySeconds) timeLabel->setTextColor(hurryColor);
    } else if (isAnyAlive(waveOpponents)) {
        stopAll();
        callWinLoose(false);
    }
}

// --- the blows ---

// Each fighter's own node runs its timers, so that they pause together with the fighter.
void FightDragon_Auto_3::attackAfter(FighterObjects& fighter, float seconds) {
    fighter.fighterNode->scheduleOnce(
        attackTimer,
        [this, &fighter](float) {
            if (!isWaveRunning || !fighter.isAlive() || !randomTarget(fighter)) return;
            fighter.setFightAnimation(DragonSequence::striking);
            fighter.fighterNode->scheduleOnce(
                blowTimer, [this, &fighter](float) { hit(fighter); }, FighterObjects::windUpSeconds);
            attackAfter(fighter, attackSeconds);
        },
        seconds);
}

void FightDragon_Auto_3::onSequenceEnd(FighterObjects& fighter) {
    fighter.setFightAnimation(fighter.isOwned && isScrolling ? DragonSequence::walking
                                                             : DragonSequence::resting);
}

FighterObjects* FightDragon_Auto_3::randomTarget(const Fighter& attacker) const {
    Team others = attacker.isOwned ? waveOpponents : FighterObjects::teamOf(ownedFighters);
    std::erase_if(others, [](const Fighter* each) { return !each->isAlive(); });
    return others.empty() ? nullptr : &FighterObjects::of(others[Random::system() % others.size()]);
}

void FightDragon_Auto_3::hit(FighterObjects& attacker) {
    FighterObjects* target = isWaveRunning && attacker.isAlive() ? randomTarget(attacker) : nullptr;
    if (!target) return;
    const Blow blow = strike(attacker, *target);
    run(sequence(
        delay(FighterObjects::breathSeconds - FighterObjects::windUpSeconds), call([this, &attacker, target] {
            FightEffects::addBolt(*field, attacker, *target, FightEffects::boltSeconds);
        }),
        delay(FightEffects::boltSeconds), call([this, target, blow, isFatal = !target->isAlive()] {
            Sound::playEffect(soundFight3Path + "hit-" + std::to_string(Random::between(1, hitSounds)) +
                              ".mp3");
            FightEffects::addHitAnimation(stageOf(*target), *target, target->bodyHeight() / 2, hitSize);
            FightEffects::setTaggedLabel(stageOf(*target), blow, numberSize);
            showWound(*target, isFatal);
            flinch(*target);
        })));
}

void FightDragon_Auto_3::showWound(FighterObjects& target, bool isFatal) {
    target.updateProgressBar();
    for (size_t i = 0; i < ownedFighters.size(); ++i)
        if (ownedFighters[i].get() == &target) powerButtons[i]->updateOwnedHealthProgress();
    if (!isFatal) return;
    FightEffects::loadDeadAnimation(stageOf(target), target);
    after(fallSeconds, [this] { endWaveIfDecided(); });
}

// A flinch neither interrupts the fighter's blow in progress nor delays its next one, otherwise the smaller
// team would hardly ever attack. The body is resumed first, because a power may have paused it.
void FightDragon_Auto_3::flinch(FighterObjects& target) {
    if (!isWaveRunning || !target.isAlive() || &target == powerAttacker ||
        target.fightAnimation == DragonSequence::wincing || target.fighterNode->isScheduled(blowTimer))
        return;
    target.body->resume();
    target.setFightAnimation(DragonSequence::wincing);
}

// --- the powers ---

void FightDragon_Auto_3::updatePowerButtonTime(float) {
    for (int i = 0; i < std::ssize(powerButtons); ++i)
        if (powerButtons[i]->tick() && isAutoPower) powerAttackStart(i);
}

void FightDragon_Auto_3::pauseAll(bool pauses) {
    for (const auto* team : {&ownedFighters, &opponentFighters})
        for (const auto& fighter : *team) {
            if (pauses && (fighter.get() == powerAttacker || !fighter->isAlive())) continue;
            for (Node* node : {fighter->fighterNode.get(), static_cast<Node*>(fighter->body.get())})
                pauses ? node->pause() : node->resume();
        }
}

void FightDragon_Auto_3::powerAttackStart(int index) {
    if (!isWaveRunning || powerAttacker) return;
    FighterObjects& attacker = *ownedFighters[index];
    FighterObjects* target = randomTarget(attacker);
    if (!target) return;  // while the last opponent falls, the power is kept for the next wave

    powerButtons[index]->restartCooldown();
    powerAttacker = &attacker;
    pauseAll(true);
    attacker.fighterNode->unschedule(attackTimer);
    attacker.fighterNode->unschedule(blowTimer);
    attacker.setFightAnimation(DragonSequence::striking);
    attacker.fighterNode->stopAllActions();
    attacker.fighterNode->run(easeBackOut(
        scaleTo(growSeconds, attacker.bodyScaleX * powerGrowth, attacker.bodyScaleY * powerGrowth)));
    FightEffects::addAura(*field, attacker, attacker.element(), powerAuraSeconds, FightZ::fighters - 1);

    const unsigned slot = Random::system() % powerSlots;
    const DBSkillInfo skill = slot < attacker.skills.size() ? attacker.skills[slot]
                                                            : DBSkillInfo::create(DBSkillInfo::defaultSkill);
    FightEffects::playPowerSound(skill.skillid);
    FightEffects::addSkillAnimation(*battleLayer, attacker, *target, skill, panelSize.height,
                                    [this, &attacker, target] { finishPowerAttack(attacker, *target); });
    after(FightEffects::impactSeconds, [this, &attacker, target] { showPowerHit(attacker, *target); });
}

// finishPowerAttack applies the damage.
void FightDragon_Auto_3::showPowerHit(const FighterObjects& attacker, FighterObjects& target) {
    if (!powerAttacker) return;  // already finished, because the power's figure is missing
    flinch(target);
    target.flash(FightEffects::colorOfElement(attacker.element()));
    FightEffects::shake(*field, powerShake);
}

void FightDragon_Auto_3::finishPowerAttack(FighterObjects& attacker, FighterObjects& target) {
    powerAttacker = nullptr;
    pauseAll(false);
    attacker.fighterNode->stopAllActions();
    attacker.fighterNode->run(scaleTo(shrinkSeconds, attacker.bodyScaleX, attacker.bodyScaleY));
    attackAfter(attacker, pauseAfterPower);

    FightEffects::setTaggedLabel(*battleLayer, strike(attacker, target));
    showWound(target, !target.isAlive());
}
