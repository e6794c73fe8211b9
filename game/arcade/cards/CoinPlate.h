// A coin and an amount on a dark plate: the pot, the stakes and the player's purse at the card table.
#pragma once

#include <cstdint>

#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"
#include "game/EngineNames.h"

class CoinPlate : public Sprite {
public:
    static CoinPlate* create(std::int64_t amount) { return make<CoinPlate>(amount); }
    bool init(std::int64_t amount);

    void setAmount(std::int64_t amount, Color4B ink = white);

private:
    WeakPtr<Label> label;
};
