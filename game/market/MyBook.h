// Panel 108, the book of all dragons. The player's own come first; a tap opens the dragon's panel. The kinds
// that he doesn't own are grey; a tap offers the egg. Tabs filter by ownership or number of stars.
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
