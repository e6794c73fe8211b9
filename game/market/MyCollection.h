// Panel 6: all dragons of the player as small cards, highest level first. A card opens its dragon's panel.
#pragma once

#include "game/data/ProductData.h"
#include "game/ui/StorePanel.h"

class CardList;

class MyCollection : public StorePanel {
public:
    static MyCollection* create() { return make<MyCollection>(); }
    static MyCollection* sharedManager() { return findOpen<MyCollection>(); }
    bool init() override;
    void crossCallBack(MenuItem* sender) override;
    void onClose() override;

    void updateFighterInfo() { loadFighterInfo(0); }
    void loadFighterInfo(int element);  // filters by element; 0: all

private:
    void loadTableView();
    void loadFusionButton();
    Node* makeCard(int position);
    void buttonCallBack(int position);

    ProductData::List shown;
    WeakPtr<CardList> tableView;
};
