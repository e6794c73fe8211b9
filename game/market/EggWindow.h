// A window that presents a kind of dragon, grown up in its element's land, and sells its egg. Nothing is paid here: the
// egg is handed to a nursery with a free place, where the player confirms it.
#pragma once

#include "game/data/DBProductInfo.h"
#include "game/market/LandscapeWindow.h"

class EggWindow : public LandscapeWindow {
public:
    // Hands the egg over, or says that the nurseries are full.
    static bool sendToNursery(const DBProductInfo& kind);

protected:
    static constexpr int hudZ = 10;

    bool initWithKind(int productId);  // false for an unknown kind

    // The window has closed before either is called.
    virtual void eggSent() = 0;
    virtual void offerResources() = 0;

    DBProductInfo productInfo;
    WeakPtr<ImageItem> buyButton;  // none while the kind is locked

private:
    void loadScene(bool isLocked);
    void loadFighterInfo();
    void buyProductCallBack();
};
