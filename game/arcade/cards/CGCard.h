// A card of the card table: a dragon kind drawn by chance, worth its base power. It lies face down until it is shown.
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
    void cardValueAnimation(float low, float high);  // the power swells and shrinks for ever

    static int nextProductCard();  // any listed kind
    // A classic pack, numbered 1 to 52. An empty one deals 1.
    static void resetPlayingCardList();
    static int nextPlayingCard();

    int cardPower = 0;

private:
    static inline std::vector<int> playingCardList;
    WeakPtr<Sprite> cardFace, cardBack;
    WeakPtr<Label> powerLabel;
};
