// The window that a player meets who is short of something: packs, chests or a mixed list, as its opener has chosen
// (PackOffer.h). A tap on a card buys.
#pragma once

#include "game/store/InAppUnit.h"
#include "game/ui/PopUpWindow.h"

class PackChestOffer : public PopUpWindow {
public:
    static PackChestOffer* create() { return make<PackChestOffer>(); }
    bool init() override;
    void onClose() override;

private:
    std::string chooseUnits();  // gives the title
    void loadTableView();
    void checkNetConnecion();
    void buttonClicked(InAppUnit& unit);

    InAppUnit::List units;
};
