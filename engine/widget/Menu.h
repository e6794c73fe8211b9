// Contains buttons and delivers touches to them.
//
// A menu has no size; its items are positioned relative to it, and a new menu is placed in the middle of the
// window. It swallows touches that hit an item or just miss a small one, and lets all others through.
#pragma once

#include <vector>

#include "engine/widget/ImageItem.h"
#include "engine/widget/LabelItem.h"
#include "engine/widget/MenuItem.h"

namespace engine {

class Menu : public Node {
public:
    static Menu* create();
    static Menu* create(const std::vector<MenuItem*>& items);
    bool init() override;

    void setEnabled(bool on) { enabled = on; }
    bool isEnabled() const { return enabled; }
    // Arranges the items in the order in which they were added, centred on the menu, with `gap` between their
    // scaled sizes.
    void alignInRow(float gap);
    void alignInColumn(float gap);  // the first item is on top

private:
    MenuItem* itemAt(Vec2 world) const;
    std::optional<Vec2> aim(Vec2 world) const;
    bool press(Touch* touch);
    void showPressed(Touch* touch);
    void release(Touch* touch, bool activates);

    WeakPtr<MenuItem> held;
    int holdingFinger = -1;
    bool enabled = true;
};

}  // namespace engine
