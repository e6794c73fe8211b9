// How a cell of the minesweeper looks: a stone over a number or a bomb, with or without a flag. Its anchor is its middle.
#pragma once

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class Block : public Sprite {
public:
    static constexpr int mine = 9;

    static Block* create() { return make<Block>(); }
    bool init() override;

    // The stone crumbles after `wait` seconds. Only the first call counts.
    void uncover(int value, float wait);
    void showFlag(bool flagged) { flagPicture->setVisible(flagged); }

private:
    WeakPtr<Sprite> cover, flagPicture;
};
