// The one pack or chest that is offered in this run, and its window.
#pragma once

#include "game/store/SingleOfferWindow.h"

class PackChestSinglePanelManager {
public:
    static PackChestSinglePanelManager* sharedManager();
    void init();  // chooses a random offer

    InAppUnit* getInAppOffer() const { return offerUnit; }  // null when the catalogue has none
    void loadOffer() const;  // opens the window; only from the player's third session on

private:
    InAppUnit* offerUnit = nullptr;
};

class PackChestSinglePanel : public SingleOfferWindow {
public:
    static PackChestSinglePanel* create() { return make<PackChestSinglePanel>(); }
    bool init() override;
};
