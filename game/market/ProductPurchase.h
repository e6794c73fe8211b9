// Sells the egg of a dragon kind that is missing for a fusion.
#pragma once

#include "engine/core/Delegate.h"
#include "game/market/EggWindow.h"
#include "game/store/PackOffer.h"

class ProductPurchaseDelegate {
public:
    virtual ~ProductPurchaseDelegate() = default;
    // Called when the player starts placing the egg. Close your panel, so that the island is visible.
    virtual void productPurchaseDelegateCallBack() {}
};

class ProductPurchase : public EggWindow {
public:
    using Opener = Delegate<ProductPurchaseDelegate>;
    static ProductPurchase* createWithProductId(int productId, Opener opener) {
        return make<ProductPurchase>(productId, std::move(opener));
    }
    static void loadPanel(int productId, Opener opener) {
        showOnHud(createWithProductId(productId, std::move(opener)), hudZ);
    }
    bool init(int productId, Opener opener);

private:
    void placingStarted() override;
    void offerResources() override { openPackOffer("BuyProduct"); }

    Opener delegate;
};
