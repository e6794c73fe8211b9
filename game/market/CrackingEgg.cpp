#include "game/market/CrackingEgg.h"

#include "game/app/Constants.h"
#include "game/battle/FightEffects.h"
#include "game/ui/OneTimeAnimation.h"

namespace {

constexpr int hatchFigure = 6302;

// All eggs share one figure, which is tinted in a pale version of the element's colour.
Color3B shellColor(int element) {
    const Color3B strong = FightEffects::colorOfElement(element);
    const auto pale = [](uint8_t part) { return static_cast<uint8_t>((part + 255) / 2); };
    return {pale(strong.r), pale(strong.g), pale(strong.b)};
}

}  // namespace

OneTimeAnimation* createCrackingEgg(int element) {
    OneTimeAnimation* egg = OneTimeAnimation::create(hatchFigure, 1, false, skeletalAnimationOtherPath);
    if (!egg) return nullptr;
    egg->setTintsChildren(true);
    egg->setColor(shellColor(element));
    egg->startNewAnimation(0);
    return egg;
}
