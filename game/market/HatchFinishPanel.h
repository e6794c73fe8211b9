// Panel 107: an egg cracks open and the new dragon is celebrated. Display only.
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
