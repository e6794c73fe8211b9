#include "game/minigames/frame/HintHand.h"

#include "engine/action/Action.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"

namespace HintHand {
namespace {

constexpr Vec2 fingerTip{0.43f, 0.83f};  // shares of the picture's size
constexpr float pressedScale = 0.8f, liftSeconds = 0.35f, pressSeconds = 0.3f, restSeconds = 0.25f;

}  // namespace

Node* add(Node& parent, Vec2 tip, float scale, int z) {
    Sprite* hand = parent.add(Sprite::create(imagesMinigameTowerMinigamePath + "tutorial-hand.png"), tip, z);
    hand->setName("hint-hand");
    hand->setAnchor(fingerTip);
    hand->setScale(pressedScale * scale);
    return hand;
}

Node* addTapping(Node& parent, Vec2 tip, float scale, int z) {
    Node* hand = add(parent, tip, scale, z);
    hand->run(forever(sequence(scaleTo(liftSeconds, scale), scaleTo(pressSeconds, pressedScale * scale))));
    return hand;
}

Node* addDragging(Node& parent, const std::vector<Vec2>& way, float seconds, float scale, int z) {
    Node* hand = add(parent, way.front(), scale, z);
    hand->setScale(scale);
    std::vector<ActionPtr> steps{scaleTo(pressSeconds, pressedScale * scale)};
    for (size_t i = 1; i < way.size(); ++i)
        steps.push_back(moveTo(seconds / static_cast<float>(way.size() - 1), way[i]));
    steps.insert(steps.end(), {scaleTo(liftSeconds, scale), fadeOut(restSeconds), moveTo(0, way.front()),
                               fadeIn(restSeconds)});
    hand->run(forever(sequence(std::move(steps))));
    return hand;
}

}  // namespace HintHand
