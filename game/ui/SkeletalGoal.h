// A figure that repeats its sequence: the characters of goals and speech bubbles.
#pragma once

#include "game/ui/ProductBody.h"

class SkeletalGoal : public ProductBody {
public:
    static SkeletalGoal* create(int id, int ageLevel, bool walks, std::string_view folder) {
        return make<SkeletalGoal>(id, ageLevel, walks, folder);
    }

protected:
    void callNextSequence() override { startNewAnimation(currentSequence()); }
};

using TutorialAnimationBody = SkeletalGoal;
