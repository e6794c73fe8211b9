// The piggy bank: how far the jar is filled and what fills it, or the full jar with the button that breaks it.
#pragma once

#include "game/store/PiggyBankManager.h"
#include "game/ui/PopUpWindow.h"

class PiggyBankPanel : public PopUpWindow {
public:
    static PiggyBankPanel* create() { return make<PiggyBankPanel>(); }
    bool init() override;

private:
    void loadPiggyBankInfo();
    void loadPiggyBankFullInfo();
    void loadTimeInfo();
    void loadPiggyBankTutorial();
    void setClaimButton();
    void claimCallBack();

    PiggyBankManager::Jar jar;  // as it was at the opening
    WeakPtr<ImageItem> claimButton;
};

// One picture that explains the bank.
class PiggyBankTutorial : public PopUpWindow {
public:
    static PiggyBankTutorial* create() { return make<PiggyBankTutorial>(); }
    bool init() override;
};
