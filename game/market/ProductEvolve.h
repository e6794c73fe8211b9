// What the next tier brings a dragon, and the button that pays for it. It stands on the dragon's
// panel, which shows the evolution. It doesn't open for a dragon without a next tier.
#pragma once

#include <memory>

#include "game/market/DragonCare.h"
#include "game/ui/PopUpWindow.h"

class ProductEvolve : public PopUpWindow {
public:
    static ProductEvolve* create(const std::shared_ptr<ProductData>& dragon) {
        return make<ProductEvolve>(dragon);
    }
    bool init(const std::shared_ptr<ProductData>& dragon);
    void onClose() override;

private:
    void loadProductBody();
    void loadEvolveInfo();
    void loadEvolveButton();
    void showArrowSprite(Node& button);
    void evolveCallBack();
    void offerGems();

    std::shared_ptr<ProductData> product;
    DragonCare::Evolution evolution;
};
