#include "game/arcade/cards/CGCardPanel.h"

#include <algorithm>

#include "game/arcade/cards/CGCard.h"
#include "game/data/DBProductInfo.h"

namespace {

constexpr int cardCount = 7;
constexpr float cardWidth = 145, margin = 10;

}  // namespace

bool CGCardPanel::init() {
    if (!initWithTouch()) return false;
    loadBackground();
    loadTopBar();
    loadCrossButton();
    loadBarTitle("Dragons");
    loadCard();
    return true;
}

// The cards overlap if the window is too narrow.
void CGCardPanel::loadCard() {
    const int count = std::min(cardCount, static_cast<int>(DBProductInfo::getAllProductInfo().size()));
    const float step = std::min(scaled(cardWidth + margin),
                                (panelSize.width - scaled(cardWidth + 2 * margin)) / (cardCount - 1));
    for (int i = 0; i < count; ++i)
        fitWidth(*add(CGCard::create(),
                      panelSize.middle() + Vec2{step * static_cast<float>(i - cardCount / 2), 0}, 1),
                 scaled(cardWidth));
}
