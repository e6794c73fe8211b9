// A row of cards of one size, in points of the design. It stands in the middle while it fits, and else scrolls sideways.
#pragma once

#include <functional>

#include "engine/widget/ScrollView.h"
#include "game/ui/DesignCanvas.h"

class CardStrip : public ScrollView {
public:
    static CardStrip* create(Size view) { return make<CardStrip>(view, nullptr); }

    // Replaces the cards and stays where it was scrolled to. Each is drawn around its canvas's origin.
    void fill(int count, float cardWidth, const std::function<void(DesignCanvas&, int card)>& draw);
    void showCard(int card);

private:
    float step = 0;
};
