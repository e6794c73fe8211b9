// The list of dragon eggs for sale, used by the market's tab and the pop-up. For new players a tap starts
// placing the egg; later a tap opens the kind's details, and the list includes store offers.
#pragma once

#include <vector>

#include "game/market/MarketTab.h"
#include "game/market/ProductPurchasePanel.h"

class InAppUnit;

class DragonShop : public MarketTab, public ProductPurchasePanelDelegate {
public:
    bool init() override;
    void ProductPurchasePanelDelegateCallBack() override;

protected:
    explicit DragonShop(const char* name) : MarketTab({name, GoalType::buyDragon, GuidanceStep::buyDragon}) {}

    // False for new players and, in the market's tab, while the store is closed. Then there are no offers,
    // and a tap starts placing the egg.
    virtual bool isFullShop() const;
    virtual void reorderAllSelectedProduct();  // lists the kinds of the selected element
    void listItems() override;
    ShopCard* loadCellContent(const ShopItem& item) override;
    void renew();  // call it when the player's dragons have changed; also chooses new offers

    int selectedElement = 0;  // 0: all

private:
    Node* makeCard(int position) override;
    void buttonClicked(int position) override;
    void buy(const ShopItem& item) override;

    std::vector<InAppUnit*> inAppUnits;
};
