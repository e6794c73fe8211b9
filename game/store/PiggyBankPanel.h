// The piggy bank: how far the jar is filled and what fills it, or the full jar with the button that breaks it. It closes
// when the bank's window of time runs out.
#pragma once

#include "game/store/PiggyBankManager.h"
#include "game/ui/StorePanel.h"

class CountdownLabel;
class DesignCanvas;

class PiggyBankPanel : public StorePanel {
public:
    static PiggyBankPanel* create() { return make<PiggyBankPanel>(); }
    bool init() override;

private:
    void loadPiggyBankInfo(DesignCanvas& window);
    void loadPiggyBankFullInfo(DesignCanvas& window);
    void loadTimeInfo(DesignCanvas& window);
    void loadPiggyBankTutorial();
    void setClaimButton();
    void claimCallBack();

    PiggyBankManager::Jar jar;  // as it was at the opening
    WeakPtr<ImageItem> claimButton;
    WeakPtr<CountdownLabel> timeLabel;
};

// One picture that explains the bank.
class PiggyBankTutorial : public StorePanel {
public:
    static PiggyBankTutorial* create() { return make<PiggyBankTutorial>(); }
    bool init() override;
};
