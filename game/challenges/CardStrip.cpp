#include "game/challenges/CardStrip.h"

#include <algorithm>

void CardStrip::fill(int count, float cardWidth, const std::function<void(DesignCanvas&, int)>& draw) {
    step = cardWidth;
    const float needed = step * static_cast<float>(count), width = std::max(needed, size().width);
    setDirection(Direction::horizontal);
    container()->removeAllChildren();
    setContainerSize({width, size().height});
    for (int card = 0; card < count; ++card) {
        const float x = (width - needed) / 2 + step * (static_cast<float>(card) + 0.5f);
        draw(DesignCanvas::within(*container(), {x, size().height / 2}), card);
    }
    setOffset(limited(offset()));
}

void CardStrip::showCard(int card) {
    setOffset(limited({size().width / 2 - step * (static_cast<float>(card) + 0.5f), 0}));
}
