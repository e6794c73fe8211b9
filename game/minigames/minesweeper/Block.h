// A minesweeper cell: a stone above a number or a bomb, with or without a flag. Anchored at its centre.
#pragma once

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class Block : public Sprite {
public:
    static constexpr int mine = 9;

    static Block* create() { return make<Block>(); }
    bool init() override;

    // Shows `value`, which is the number of mines around the cell or `mine`, and removes the stone after
    // `wait` seconds. Only the first call has an effect.
    void uncover(int value, float wait);
    void showFlag(bool flagged) { flagPicture->setVisible(flagged); }

private:
    WeakPtr<Sprite> cover, flagPicture;
};
