// A card in the bridge game's tray: a brick and how many of them are left.
#pragma once

#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"
#include "game/minigames/bridge/BridgeCrossGameLevel.h"

class PatternBrickBtn : public Node {
public:
    static PatternBrickBtn* create(BridgeCrossGameLevel::Stock stock) { return make<PatternBrickBtn>(stock); }
    bool init(BridgeCrossGameLevel::Stock ofStock);

    BrickKind kind() const { return stock.kind; }
    bool isAvailable() const { return stock.amount > 0; }
    void decreaseAmount();

private:
    BridgeCrossGameLevel::Stock stock{};
    WeakPtr<Label> amountLabel;
};
