// "Oops!": the player doesn't have enough gems for a dragon. The delegate handles "Get Gems".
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
