// The window for players who lack a resource: packs, chests or a mixed list (see PackOffer.h). A tap on a
// card opens the unit's details or, depending on a remote value, buys the unit at once.
#pragma once

#include "game/store/InAppUnit.h"
#include "game/ui/PopUpWindow.h"

class PackChestOffer : public PopUpWindow {
public:
    static PackChestOffer* create() { return make<PackChestOffer>(); }
    bool init() override;
    void onClose() override;

private:
    std::string chooseUnits();  // returns the window's title
    void loadTableView();
    void checkNetConnecion();
    void buttonClicked(InAppUnit& unit);

    InAppUnit::List units;
};
