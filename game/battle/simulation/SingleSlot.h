// A team slot in the fight simulation: a dragon's portrait with health and level. Display only. Anchored at
// its centre, in design points.
#pragma once

#include <functional>
#include <memory>

#include "game/ui/DesignCanvas.h"

class ProductData;

class SingleSlot : public Node {
public:
    enum class Side { own = 1, opponent = 2 };
    enum class Role { none, attack, defence };

    // Positions itself in its parent: the player's slots to the left of the origin, the opponents' to the
    // right. There are three slots in a column; the first column is nearest to the origin.
    static SingleSlot* create(Side side, int index, std::function<void()> pressed) {
        return make<SingleSlot>(side, index, std::move(pressed));
    }
    bool init(Side ofSide, int index, std::function<void()> pressed);

    void addProduct(const std::shared_ptr<ProductData>& dragon);  // null empties the slot
    void removeProduct();
    // Currently not used: show who attacks whom, and the damage.
    void setAttackDefance(Role role);
    void setMinusLabel(int health, int damage);

    int productId = 0, fighterId = 0;  // 0 while the slot is empty
    int level = 1;

private:
    Side side{};
    WeakPtr<ImageItem> plate;
    WeakPtr<DesignCanvas> content;
    WeakPtr<Label> healthLabel;
};
