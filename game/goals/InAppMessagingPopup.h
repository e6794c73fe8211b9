// "Welcome Back!": offers the gems or the dragon egg of MessageRewards. If the player closes it without
// collecting the gift, it is paid at the next start.
#pragma once

#include "game/ui/StorePanel.h"

class InAppMessagingPopup : public StorePanel {
public:
    static InAppMessagingPopup* create();
    bool init() override;

private:
    void fitToScreen();
    void loadRewardIcon();
    void loadMessagingInfo();
    void loadClaimButton();
    void buttonCallBack();
    Node* createDragonCard() const;

    bool isEgg = false;
    int rewardValue = 0;  // gems, or the dragon's kind
};
