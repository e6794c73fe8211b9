// A panel that sells: a list of cards, two in a row. A tap on one buys, or says what is still missing. A shop's own file
// says what it sells, what stands on a card and what buying does.
#pragma once

#include <string>
#include <vector>

#include "game/data/ResourceList.h"
#include "game/ui/CardList.h"
#include "game/ui/ShopCard.h"
#include "game/ui/StorePanel.h"

class InAppUnit;

struct Ware {
    int id = 0;
    int level = 0;               // that the player needs
    ResourceList price;          // what the card shows is what is paid
    InAppUnit* offer = nullptr;  // an offer of the store stands in this place instead
    bool isUnlocked() const;
};

class ShopPanel : public StorePanel {
public:
    virtual void buttonClicked(int position);

protected:
    // The list lies between these heights above the panel's lower edge; without a width it has the panel's.
    void loadTableView(float bottom, float top, CardList::Grid grid, float width = 0);
    virtual Node* makeCard(int position);

    virtual ShopCard* loadCellContent(const Ware& ware) = 0;  // without price, level and arrow
    virtual void buy(const Ware& ware) = 0;
    // Tests the price once; a player who is short is offered resources.
    virtual bool checkPrice(const Ware& ware);
    virtual void offerResources(const Ware&) {}
    virtual void refuseLevel(const Ware& ware);
    virtual void levelRefusalRead() {}  // the player has pressed its "OK"

    // Wares that were listed by their levels: what the player may buy, the newest first, then what comes next.
    void putNewestFirst();

    std::vector<Ware> wares;  // in the order of the list
    int guidedId = -1;        // the ware that a goal asks for: the list shows it, with an arrow
    WeakPtr<CardList> tableView;
};
