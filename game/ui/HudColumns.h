// The two columns of buttons at the left and right edge of the island. Each button has a fixed HudPlace; the
// column closes the gaps of hidden and removed buttons, shows a name shared by neighbours only once, and
// shrinks all buttons when the screen is too low.
#pragma once

#include <vector>

#include "engine/widget/Menu.h"
#include "game/EngineNames.h"

// The places of each column from top to bottom. Buttons with the same place are shown in the order in which
// they were added.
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
    // Adds a button to the HUD and returns the new menu that contains it, or null while there is no HUD. To
    // free the place, hide or remove the button or this menu. Add captions and badges to the button.
    static Menu* add(HudPlace place, MenuItem* button);
    static void arrange();  // updates the layout immediately instead of in the next frame

    void update(float) override;

private:
    struct Entry {
        HudPlace place;
        WeakPtr<Node> menu, button;
        Size buttonSize;
    };

    static HudColumns* findOrCreate();
    void layOut();
    void layOutColumn(bool right);

    std::vector<Entry> entries;
};
