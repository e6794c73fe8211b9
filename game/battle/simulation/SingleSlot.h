// One place of a team in the fight simulation: a dragon's portrait with its health and level. It only shows. Its origin is
// its middle, in points of the design.
#pragma once

#include <functional>
#include <memory>

#include "game/ui/DesignCanvas.h"

class ProductData;

class SingleSlot : public Node {
public:
    enum class Side { own = 1, opponent = 2 };
    enum class Role { none, attack, defence };

    // Places itself around its parent's origin: three in a column, the first column nearest the other side.
    static SingleSlot* create(Side side, int index, std::function<void()> pressed) {
        return make<SingleSlot>(side, index, std::move(pressed));
    }
    bool init(Side ofSide, int index, std::function<void()> pressed);

    void addProduct(const std::shared_ptr<ProductData>& dragon);  // null empties it
    void removeProduct();
    void setAttackDefance(Role role);
    void setMinusLabel(int health, int damage);

    int productId = 0, fighterId = 0;  // 0 while it is empty
    int level = 1;

private:
    Side side{};
    WeakPtr<ImageItem> plate;
    WeakPtr<DesignCanvas> content;
    WeakPtr<Label> healthLabel;
};
