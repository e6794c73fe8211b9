// The piggy bank's panel: how full the jar is and what fills it, or the full jar with the button to break it.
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

    PiggyBankManager::Jar jar;  // state when the panel was opened
    WeakPtr<ImageItem> claimButton;
};

// One picture that explains the bank.
class PiggyBankTutorial : public PopUpWindow {
public:
    static PiggyBankTutorial* create() { return make<PiggyBankTutorial>(); }
    bool init() override;
};
