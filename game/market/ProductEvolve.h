// Shows what the next tier gives a dragon, with a button that pays for it. Opened on the dragon's panel,
// which then animates the evolution. Doesn't open if there is no next tier.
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
