// "Welcome Back!": offers the gems or the dragon egg of MessageRewards. Its close button declines the gift.
#pragma once

#include "game/ui/StorePanel.h"

class InAppMessagingPopup : public StorePanel {
public:
    static InAppMessagingPopup* create();
    bool init() override;

protected:
    void crossCallBack(MenuItem* sender) override;

private:
    void fitToScreen();
    void loadRewardIcon();
    void loadMessagingInfo();
    void loadClaimButton();
    void buttonCallBack();
    Node* createDragonCard() const;
    int rewardType() const;

    bool isEgg = false;
    int rewardValue = 0;  // gems, or the dragon's kind
};
