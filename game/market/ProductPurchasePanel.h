// Shows a dragon kind and sells its egg. Opened from the market's lists and the dragon book. If the current
// goal is to buy this kind, an arrow points to the button.
#pragma once

#include "engine/core/Delegate.h"
#include "game/market/EggWindow.h"

class ProductPurchasePanelDelegate {
public:
    virtual ~ProductPurchasePanelDelegate() = default;
    // Called when the player starts placing the egg. Close your panel, so that the island is visible.
    virtual void ProductPurchasePanelDelegateCallBack() {}
};

class ProductPurchasePanel : public EggWindow {
public:
    using Opener = Delegate<ProductPurchasePanelDelegate>;
    static ProductPurchasePanel* createWithProductId(int productId, Opener opener) {
        return make<ProductPurchasePanel>(productId, std::move(opener));
    }
    static void loadPanel(int productId, Opener opener) {
        showOnHud(createWithProductId(productId, std::move(opener)), hudZ);
    }
    bool init(int productId, Opener opener);

private:
    void guide();
    void placingStarted() override;
    void offerResources() override;

    Opener delegate;
};
