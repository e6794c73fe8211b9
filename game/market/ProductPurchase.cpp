#include "game/market/ProductPurchase.h"

namespace {

constexpr TextPlace description{{0, -428}, 22, {560, 60}};  // below the window

}  // namespace

bool ProductPurchase::init(int productId, Opener opener) {
    if (!initWithKind(productId)) return false;
    delegate = std::move(opener);
    if (productInfo.isPrize())
        canvas->text("Limited time Dragon. More information will be available later.", description);
    return true;
}

void ProductPurchase::placingStarted() {
    if (const auto opener = delegate.lock()) opener->productPurchaseDelegateCallBack();
}
