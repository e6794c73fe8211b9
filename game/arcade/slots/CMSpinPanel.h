// Panel 26, the slot machine: a spin wins food, gems, more spins or a video for gems. The prize is determined
// and saved in the same transaction as the spin's payment; reels, bars and counter only animate it.
#pragma once

#include "game/ads/AdDelegates.h"
#include "game/arcade/slots/CMSpinController.h"
#include "game/arcade/slots/SlotResult.h"
#include "game/ui/StorePanel.h"

class CMSlotMachine;

class CMSpinPanel : public StorePanel, public CMSpinControllerDelegate, public FBANDelegate {
public:
    static CMSpinPanel* create() { return make<CMSpinPanel>(); }
    bool init() override;
    void onClose() override;

    bool grantPrize() override;
    void spinbuttonClicked() override;
    void notEnoughResourceWithType(int type) override;
    void provideContentForFBAN(const std::string&) override;

private:
    void loadSpinBoard();
    Label* loadBar(int resource, int fromRight);
    void updateScore();
    void setRewardText(const std::string& text);

    void reelsStopped(int reels);
    void slotMachineSpinCompleted();
    void showResources(int resource, int amount);
    void showExtraSpins(int spins);
    void adsWatchPanel();
    void showVideoGems();
    void offerInterstitial();

    bool newItems = false;  // a remote value selects other symbols and prizes, and a video for spins
    SlotResult result;
    int runningSoundId = 0;
    WeakPtr<CMSlotMachine> slotMachine;
    WeakPtr<CMSpinController> spinController;
    WeakPtr<Label> foodAmountLabel, gemsAmountLabel, rewardLabel;
};
