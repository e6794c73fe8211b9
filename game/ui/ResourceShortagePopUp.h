// "Oops!": the player's gems don't suffice for a dragon. What "Get Gems" leads to is the delegate's affair.
#pragma once

#include "engine/core/Delegate.h"
#include "game/ui/PopUpWindow.h"

class ResourceShortagePopUpDelegate {
public:
    virtual ~ResourceShortagePopUpDelegate() = default;
    virtual void resourceShortagePopUpDelegateCallBack() {}  // "Get Gems" was pressed
};

class ResourceShortagePopUp : public PopUpWindow {
public:
    static ResourceShortagePopUp* create() { return make<ResourceShortagePopUp>(); }
    bool init() override;

    Delegate<ResourceShortagePopUpDelegate> delegate;

private:
    void btnCallBack();
};
