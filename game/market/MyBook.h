// Panel 108, the book of all dragons: first the player's own, which open their panels, then in grey those
// that he doesn't own, whose eggs can be bought. Tabs filter by owned dragons or stars.
#pragma once

#include <vector>

#include "game/data/ProductData.h"
#include "game/market/ProductPurchasePanel.h"

class CardList;

class MyBook : public StorePanel, public ProductPurchasePanelDelegate {
public:
    static MyBook* create() { return make<MyBook>(); }
    static MyBook* sharedManager() { return findOpen<MyBook>(); }
    bool init() override;

    void ProductPurchasePanelDelegateCallBack() override { close(); }
    void alertViewCallBack(int tag, int button);  // opens the market; currently unused

private:
    void loadTableView();
    void loadTabButton();
    void tabBtnCallBack(int tab);
    void reloadAllData();
    Node* makeCard(int position);

    int currentTab = 0;
    ProductData::List owned;
    std::vector<DBProductInfo> catalogue;
    WeakPtr<CardList> tableView;
};
