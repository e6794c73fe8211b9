// The window for players who lack a resource: packs, chests or a mixed list, as chosen by the caller
// (PackOffer.h). A tap on a card buys it.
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
