// The two columns of buttons at the left and right edge of the island. A button names its place in the order, and the
// column does the rest: hidden and removed buttons leave no gap, neighbours of the same name say it once, and all shrink
// together when the screen is too low.
#pragma once

#include <vector>

#include "engine/widget/Menu.h"
#include "game/EngineNames.h"

// From the top down. Buttons of the same place stand in the order in which they came.
enum class HudPlace {
    // left
    goals,
    dailyTasks,
    dailyBonus,
    freeGems,
    keys,
    jigsaw,
    shortcuts,
    vip,
    // right
    packs,
    pass,
    challenges,
    offers,
    piggyBank,
    luckyGifts,
    promotion
};

class HudColumns : public Node {
public:
    // Puts a button, at the scale it has, on the HUD in a menu of its own. Hide or remove either to give up the place.
    // Captions and badges are children of the button. Null while there is no HUD.
    static Menu* add(HudPlace place, MenuItem* button);
    static void arrange();  // at once, not in the next frame

    void update(float) override;

private:
    struct Entry {
        HudPlace place;
        WeakPtr<Node> menu, button;
        Size room;
    };

    static HudColumns* current();
    void layOut();
    void layOutColumn(bool right);

    std::vector<Entry> entries;
};
