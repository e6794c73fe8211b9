#include "game/store/FirstPurchasePopUp.h"

#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"

namespace {
constexpr Vec2 buttonPlace{0, -222};
}

bool FirstPurchasePopUp::init() {
    if (!initWindow(inAppPurchaseSpecialOfferPath + "bg-first-Purchase-default.png", "First Purchase!"))
        return false;
    crossButton->add(Sprite::create(storePath + "cross-box.png"), crossButton->middle(), -1);
    canvas->button({.name = "get-gems",
                    .picture = buttonPath + "btn-rect-cir-green-nor-wide.png",
                    .title = "Get Gems",
                    .at = buttonPlace},
                   [this] { openStore(); });
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFirstPurchasePopUp_Open", "0", "0", 1);
    return true;
}

void FirstPurchasePopUp::onTouchEnded(Touch* touch, Event* event) {
    StorePanel::onTouchEnded(touch, event);
    if (!isClosed()) openStore();  // a tap outside has already closed the window
}

void FirstPurchasePopUp::openStore() {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFirstPurchasePopUp_Clicked", "0", "0", 1);
    playSound("resource-bucks-tap");
    loadStorePanel(Panel::gemStore);
    close();
}
