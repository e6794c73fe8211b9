// The card of a kind of dragon that the market's lists and the dragon book open. It takes part in the guidance.
#pragma once

#include "engine/core/Delegate.h"
#include "game/market/EggWindow.h"

class ProductPurchasePanelDelegate {
public:
    virtual ~ProductPurchasePanelDelegate() = default;
    virtual void ProductPurchasePanelDelegateCallBack() {}  // the egg waits at the nursery: clear the screen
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
    void eggSent() override;
    void offerResources() override;

    Opener delegate;
};
