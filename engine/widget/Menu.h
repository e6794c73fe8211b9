// Holds buttons and brings the player's taps to them.
//
// A menu has no size; its items are placed from its position, and a new menu stands in the middle of the
// window. It takes a touch only when that hits an item, the topmost one; what lies below hears nothing then.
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
    // From scaled sizes, in order of adding, the group centred on the menu.
    void alignInRow(float gap);
    void alignInColumn(float gap);  // the first on top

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
