#include "game/minigames/bridge/PatternBrickBtn.h"

#include "game/app/Constants.h"
#include "game/minigames/bridge/PatternBrick.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr Vec2 badgeInset{16, 16};
constexpr float amountSize = 35;

}  // namespace

bool PatternBrickBtn::init(BridgeCrossGameLevel::Stock ofStock) {
    stock = ofStock;
    Sprite* card = Sprite::create(imagesMinigameBridgeCrossPath + "card.png");
    setSize(card->size());
    setAnchor(0.5f, 0.5f);
    add(card, middle());
    add(PatternBrick::createLoose(stock.kind), middle());
    Sprite* badge = add(Sprite::create(imagesMinigameBridgeCrossPath + "red.png"), middle() * 2 - badgeInset);
    amountLabel =
        badge->add(PanelTexts::createLabel(std::to_string(stock.amount), amountSize), badge->middle());
    return Node::init();
}

void PatternBrickBtn::decreaseAmount() {
    stock.amount = std::max(stock.amount - 1, 0);
    amountLabel->setText(std::to_string(stock.amount));
}
