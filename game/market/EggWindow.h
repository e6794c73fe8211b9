// A window that presents an adult dragon in its element's landscape and sells its egg. The player pays later,
// by tapping a nursery with a free place.
#pragma once

#include "game/data/DBProductInfo.h"
#include "game/market/LandscapeWindow.h"

class EggWindow : public LandscapeWindow {
public:
    // Starts placing the egg. Returns false, after an alert, when all nurseries are full.
    static bool startPlacingEgg(const DBProductInfo& kind);

protected:
    static constexpr int hudZ = 10;

    bool initWithKind(int productId);  // false for an unknown kind

    virtual void placingStarted() = 0;  // called after the window has closed and placing has started
    virtual void offerResources() = 0;  // called after the window has closed because the player can't pay

    DBProductInfo productInfo;
    WeakPtr<ImageItem> buyButton;  // null while the kind is locked

private:
    void loadScene(bool isLocked);
    void loadFighterInfo();
    void buyProductCallBack();
};
