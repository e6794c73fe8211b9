// The two columns of buttons at the left and right edge of the island. Each button has a fixed HudPlace; the
// column closes the gaps of hidden and removed buttons, shows a name shared by neighbours only once, and
// shrinks all buttons when the screen is too low.
#pragma once

#include <vector>

#include "engine/widget/Menu.h"
#include "game/EngineNames.h"

// From top to bottom. Buttons with the same place keep the order in which they were added.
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
    // Adds a button to the HUD in a menu of its own, keeping its scale. Hide or remove either of them to free
    // the place. Add captions and badges as children of the button. Null while there is no HUD.
    static Menu* add(HudPlace place, MenuItem* button);
    static void arrange();  // immediately instead of in the next frame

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
