// Chooses an opponent for the fight simulation: any kind of dragon, at any level.
#pragma once

#include "game/battle/simulation/SimWindow.h"

class FSProductList : public SimWindow {
public:
    // Called on every change. Kind 0 empties the slot.
    using Picked = std::function<void(int kind, int level)>;

    static FSProductList* create(int kind, int level, Picked picked) {
        return make<FSProductList>(kind, level, std::move(picked));
    }
    bool init(int slotKind, int slotLevel, Picked picked);

private:
    void loadProductList();
    void loadRow(DesignCanvas& cell, int row);
    void loadLevel();
    void plusMinusCallBack(int step);
    void productCallBack(int pickedKind);

    int kind = 0, level = 1;
    Picked whenPicked;
    WeakPtr<Label> levelLabel;
};
