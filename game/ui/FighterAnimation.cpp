#include "game/ui/FighterAnimation.h"

#include "game/app/Constants.h"

FighterAnimation* FighterAnimation::create(int id, int ageLevel, bool walks) {
    return create(id, ageLevel, walks, skeletalAnimationAnimalPath + std::to_string(id) + "/");
}

void FighterAnimation::startNewAnimation(int sequence) {
    constexpr const char* missingKey = "missing sequence";
    constexpr float missingSeconds = 0.4f;
    unschedule(missingKey);
    ProductBody::startNewAnimation(sequence);
    if (hasSequence(sequence)) return;
    stopAllPartsActions();
    scheduleOnce(missingKey, [this](float) { callNextSequence(); }, missingSeconds);
}

void FighterAnimation::callNextSequence() {
    constexpr int largestDistance = 3;
    stopAllPartsActions();
    int distance = 1;
    for (Node* node = parent(); node && distance <= largestDistance; node = node->parent(), ++distance) {
        auto* holder = dynamic_cast<FighterAnimationHolder*>(node);
        if (holder && holder->holdsFiguresAt(distance)) return holder->setDragonAnimation(this);
    }
}
