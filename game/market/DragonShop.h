// A list of dragon eggs for sale, as the market's tab and the pop-up share it. For new players a tap hands the egg to a
// nursery at once; later the store's offers stand among the cards, and a tap opens the kind's own card.
#pragma once

#include <vector>

#include "game/market/MarketTab.h"
#include "game/market/ProductPurchasePanel.h"

class InAppUnit;

class DragonShop : public MarketTab, public ProductPurchasePanelDelegate {
public:
    void ProductPurchasePanelDelegateCallBack() override;

protected:
    explicit DragonShop(const char* name) : MarketTab({name, GoalType::buyDragon, GuidanceStep::buyDragon}) {}

    virtual bool showsOffers() const;
    virtual void reorderAllSelectedProduct();  // lists the kinds of the selected element
    void listWares() override;
    ShopCard* loadCellContent(const Ware& ware) override;
    void renew();  // after a purchase: other offers, too

    int selectedElement = 0;  // 0: all

private:
    Node* makeCard(int position) override;
    void buttonClicked(int position) override;
    void buy(const Ware& ware) override;

    std::vector<InAppUnit*> inAppUnits;
};
