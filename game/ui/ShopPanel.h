// The base of shops: a list of cards in two columns. A tap on a card buys the item or shows what is missing.
// Derived classes define the items, the cards' content and what buying does.
#pragma once

#include <string>
#include <vector>

#include "game/data/ResourceList.h"
#include "game/ui/CardList.h"
#include "game/ui/ShopCard.h"
#include "game/ui/StorePanel.h"

class InAppUnit;

struct ShopItem {
    int id = 0;
    int level = 0;               // required player level
    ResourceList price;          // used for both the card and the payment
    InAppUnit* offer = nullptr;  // if set, a store offer is shown in this place
    bool isUnlocked() const;
};

class ShopPanel : public StorePanel {
public:
    virtual void buttonClicked(int position);

protected:
    // `bottom` and `top` are heights above the panel's lower edge; without a width the list has the panel's.
    void loadTableView(float bottom, float top, CardList::Grid grid, float width = 0);
    virtual Node* makeCard(int position);

    virtual ShopCard* loadCellContent(const ShopItem& item) = 0;  // without price, level and arrow
    virtual void buy(const ShopItem& item) = 0;
    // Whether the player can pay the price. If not, offers resources.
    virtual bool checkPrice(const ShopItem& item);
    virtual void offerResources(const ShopItem&) {}
    virtual void showLevelAlert(const ShopItem& item);
    virtual void levelAlertClosed() {}  // called after "OK" in the alert of showLevelAlert

    // For items sorted by level: puts the available ones first, newest to oldest, then the others.
    void putNewestFirst();

    std::vector<ShopItem> items;  // in list order
    int guidedId = -1;  // the item needed for a goal: scrolled into view, with an arrow if it can be bought
    WeakPtr<CardList> tableView;
};
