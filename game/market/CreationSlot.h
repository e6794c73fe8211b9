// Lets the player choose the dragons for one slot of the open fusion panel. Currently unused.
#pragma once

#include "game/market/FusionRecipe.h"
#include "game/ui/PopUpWindow.h"

class CardList;

class CreationSlot : public PopUpWindow {
public:
    static CreationSlot* create(const FusionCreationInfo& slotInfo, int slot) {
        return make<CreationSlot>(slotInfo, slot);
    }
    bool init(const FusionCreationInfo& slotInfo, int slot);

    void updateSelectedData();  // shows the fusion panel's current choice

private:
    Node* makeCard(int position);
    void buttonCallBack(int position);
    void selectBtnCallBack();

    int slotIndex = 0, neededDragons = 0;
    ProductData::List candidates, choice;
    WeakPtr<CardList> tableView;
};
