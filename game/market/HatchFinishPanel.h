// Panel 107: the egg of a dragon cracks open, and the dragon is celebrated. It only shows.
#pragma once

#include <memory>

#include "game/market/LandscapeWindow.h"

class ProductData;

class HatchFinishPanel : public LandscapeWindow {
public:
    static HatchFinishPanel* create(const std::shared_ptr<ProductData>& dragon) {
        return make<HatchFinishPanel>(dragon);
    }
    bool init(const std::shared_ptr<ProductData>& dragon);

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
