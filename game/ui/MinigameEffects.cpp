#include "game/ui/MinigameEffects.h"

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/scene/Sprite.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/FighterAnimation.h"
#include "game/ui/OneTimeAnimation.h"

namespace {

constexpr int evolveFlash = 7557, puffFigure = 8202;
constexpr float effectSeconds = 2;

}  // namespace

void addEvolveFlash(Node& parent, Vec2 foot, float scale, int z) {
    auto* flash =
        parent.add(OneTimeAnimation::create(evolveFlash, 1, true, skeletalAnimationOtherPath), foot, z);
    flash->setName("updateAnimation");
    flash->setScale(scale);
    flash->addBlendMode();
    flash->startNewAnimation(0);
}

Node* addEffect(Node& parent, FighterAnimation* figure, Vec2 place, int z) {
    figure->startNewAnimation(0);
    figure->run(sequence(delay(effectSeconds), removeSelf()));
    return parent.add(figure, place, z);
}

void addStarBurst(Node& parent, Vec2 place) {
    constexpr int aboveAll = 1000;
    constexpr float shrinkSeconds = 3, shrunk = 0.3f, fadeSeconds = 0.4f;
    parent.add(Sprite::create(imagesMinigamePuzzleGamePath + "star-blust.png"), place, aboveAll)
        ->run(together(scaleTo(shrinkSeconds, shrunk), sequence(fadeOut(fadeSeconds), removeSelf())));
}

FighterAnimation* createPuff() {
    return FighterAnimation::create(puffFigure, DragonAge::young, false, skeletalAnimationOtherPath);
}

FighterAnimation* createPowerFigure(int id) {
    return FighterAnimation::create(id, DragonAge::adult, true,
                                    skeletalAnimationPowerPath + std::to_string(id) + "/");
}

void playHitSound() {
    Sound::playEffect(soundMinigameDragonEvolutionPath + "hit-enemy-" +
                      std::to_string(Random::between(1, 2)) + ".mp3");
}
