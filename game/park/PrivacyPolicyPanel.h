// Asks the player to accept the terms, which can be read in the browser. Only accepting closes it.
#pragma once

#include "game/ui/PopUpWindow.h"

class PrivacyPolicyPanel : public PopUpWindow {
public:
    static PrivacyPolicyPanel* create() { return make<PrivacyPolicyPanel>(); }
    bool init() override;

private:
    void btnCallBack();
};
