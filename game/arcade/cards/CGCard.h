// A card of the card table: a random dragon kind whose value is its base power. Face down until it is shown.
#pragma once

#include <vector>

#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"
#include "game/EngineNames.h"

class CGCard : public Node {
public:
    static CGCard* create() { return make<CGCard>(); }
    bool init() override;

    void showCard();
    void cardValueAnimation(float low, float high);  // lets the value pulse between these scales

    static int nextProductCard();  // returns the kind of a random dragon
    // A standard deck of cards numbered 1 to 52. When it is empty, 1 is returned.
    static void resetPlayingCardList();
    static int nextPlayingCard();

    int cardPower = 0;

private:
    static inline std::vector<int> playingCardList;
    WeakPtr<Sprite> cardFace, cardBack;
    WeakPtr<Label> powerLabel;
};
