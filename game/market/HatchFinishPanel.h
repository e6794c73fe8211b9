// Panel 107: the egg of the dragon at placingProductIndex cracks open, and the dragon is celebrated. It only shows, and
// doesn't open without a dragon.
#pragma once

#include <memory>

#include "game/ui/PopUpWindow.h"

class ProductData;

class HatchFinishPanel : public PopUpWindow {
public:
    static HatchFinishPanel* create() { return make<HatchFinishPanel>(); }
    bool init() override;

private:
    void loadProductEgg();
    void loadEveolveAnimation();
    void loadProductInfo();
    void loadProduct();
    void loadLoveAnimation();
    void loadBrandNewLabel();
    int level() const;

    std::shared_ptr<ProductData> product;
    WeakPtr<Node> eggSprite, hatchEffect;
};
