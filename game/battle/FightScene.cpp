#include "game/battle/FightScene.h"

#include <utility>

#include "engine/action/Action.h"
#include "engine/sound/Sound.h"
#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/battle/FightEffects.h"
#include "game/campaign/FightWinLoose.h"
#include "game/data/ProductData.h"
#include "game/park/GameNode.h"

namespace {

constexpr float cheerSeconds = 1;

// Stops drawing the island and its sky, because the stage covers them, and keeps the screen on.
void pauseIsland(bool pauses) {
    Application::keepScreenOn(pauses);
    const auto& island = GameApplication::sharedApplication()->gameNode;
    const Node* hud = hudNode();
    if (!island || !hud || !hud->parent()) return;
    island->objectIsCulling(pauses);
    for (Node* layer : hud->parent()->children())
        if (layer->z() < hud->z()) layer->setVisible(!pauses);
}

}  // namespace

FightScene::FightScene(FightKind kind) : battle(kind), mapData(battle.mapData) {}

bool FightScene::initFight(const std::string& className, float fighterSize) {
    if (!initWithTouch()) return false;
    setName(className);
    pauseIsland(true);
    field = add(Node::create(), {}, 1);
    for (const auto& dragon : ProductData::getFighterList(static_cast<int>(battle.type)))
        ownedFighters.push_back(FighterObjects::create(dragon, true, fighterSize));
    for (const auto& dragon : ProductData::getOpponentFighterList())
        opponentFighters.push_back(FighterObjects::create(dragon, false, fighterSize));
    for (const auto& opponent : opponentFighters) opponent->loseHealth(battle.bossDamage());
    updateUserInfo(className);
    return true;
}

void FightScene::setDragonAnimation(FighterAnimation* figure) {
    for (const auto* team : {&ownedFighters, &opponentFighters})
        for (const auto& fighter : *team) {
            if (fighter->body != figure) continue;
            if (!isFightOver) return onSequenceEnd(*fighter);
            if (fighter->isAlive()) fighter->setFightAnimation(DragonSequence::resting);
        }
}

void FightScene::after(float seconds, std::function<void()> step) {
    run(sequence(delay(seconds), call([this, step = std::move(step)] {
                     if (!isFightOver) step();
                 })));
}

void FightScene::callWinLoose(bool won) {
    if (isFightOver) return;
    isFightOver = true;
    Sound::stopMusic();
    for (const auto* team : {&ownedFighters, &opponentFighters})
        for (const auto& fighter : *team)
            if (fighter->isAlive())
                fighter->setFightAnimation(fighter->isOwned == won ? DragonSequence::happy
                                                                   : DragonSequence::resting);
    run(sequence(delay(cheerSeconds), call([this, won] { loadWinLoose(won); })));
}

void FightScene::loadWinLoose(bool won) {
    showOnHud(FightWinLoose::create(this, won), FightWinLoose::hudZ);
    if (whenDecided) whenDecided(won);
}

// The damage is kept for the next fight. With several opponents the smallest damage is used, so that none
// starts defeated.
void FightScene::updateChallenge9Data(bool won) const {
    if (opponentFighters.empty()) return;
    const auto damageOf = [](const auto& fighter) { return fighter->maxHealth - fighter->health; };
    const auto& leastDamaged = *std::ranges::min_element(opponentFighters, {}, damageOf);
    battle.storeBossDamage(won ? 0 : damageOf(leastDamaged));
}

void FightScene::onClose() {
    isFightOver = true;
    pauseIsland(false);
    Sound::playMusic(GameApplication::getBackSound());
    StorePanel::onClose();
    if (const auto callback = std::exchange(whenClosed, nullptr)) callback();
}
