// The hand that shows a new player where to tap. It points to the left and moves back and forth.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"
#include "game/app/Constants.h"
#include "game/ui/GuideArrow.h"

// Use `scale` 1 on a button, which is already scaled. A touch on the hand presses the button around it.
inline Node* addPointingHand(Node& parent, Vec2 place, float scale = 1, int z = 2) {
    const Vec2 swing{20, 0};
    Sprite* hand = parent.add(Sprite::create(storeProductUpdatePath + "hand.png"), place, z);
    hand->setName("Arrow");
    hand->setScale(scale);
    hand->setRotation(90);
    hand->run(forever(sequence(moveTo(0.5f, place + swing), moveTo(0.5f, place))));
    letPress(*hand);
    return hand;
}
