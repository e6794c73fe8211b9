// The market's other tabs and offers, not built yet.
#pragma once

#include "game/ui/Layout.h"
#include "game/ui/StorePanel.h"

class TodaysOffer : public engine::Node {
public:
    static TodaysOffer* sharedManager() { return nullptr; }
};

// Coins, food and gems for money.
class InAppPanelMarket : public StorePanel {
public:
    static InAppPanelMarket* create() { return make<InAppPanelMarket>(); }
    bool init() override {
        if (!StorePanel::init()) return false;
        Label* note = createLabel("The merchant is still on his way.", scaled(26));
        addLabelOutline(note);
        add(note, panelSize.middle());
        return true;
    }
};
