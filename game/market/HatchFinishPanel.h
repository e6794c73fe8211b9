// Panel 107: the egg of the dragon at placingProductIndex cracks open, and the dragon is celebrated. It only shows, and
// doesn't open without a dragon.
#pragma once

#include <memory>

#include "game/market/LandscapeWindow.h"

class ProductData;

class HatchFinishPanel : public LandscapeWindow {
public:
    static HatchFinishPanel* create() { return make<HatchFinishPanel>(); }
    bool init() override;

private:
    void loadScenery();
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
