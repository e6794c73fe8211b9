// The market's store tab: the premium pass, a free video, and all packs, chests and gems. A tap on the pass
// buys it; a tap on another unit opens its details (InAppUSDInfo), where it can be bought.
#pragma once

#include "game/store/InAppUnit.h"
#include "game/ui/CardList.h"
#include "game/ui/StorePanel.h"

class InAppPanelMarket : public StorePanel {
public:
    static InAppPanelMarket* create() { return make<InAppPanelMarket>(); }
    bool init() override;

    void loadAllTab();  // adds a row of filters above the list; currently unused
    static bool isBestValueInAppUnit(std::string_view unitId);
    static bool isBestSellInAppUnit(std::string_view unitId);

private:
    void reorderInAppPurchase();
    void offerPackForVideos();
    void guide();
    void loadTableView(float spaceAbove);
    void showSparkAniamtion();
    void tabCallBack(int tab);
    int firstAdsPackPosition() const { return (passUnit != nullptr) + showVideoCell; }
    int firstUnitPosition() const { return firstAdsPackPosition() + static_cast<int>(adsPackUnits.size()); }
    void showCards();
    Node* loadCellContent(int position);

    void royalPassButtonClicked();
    void adsButtonClicked();
    void showDetails(InAppUnit& unit, const char* event);

    int currentTab = 0;
    InAppUnit::List loadedUnits, shownUnits;
    InAppUnit::List adsPackUnits;   // units that can only be earned with videos; currently none
    InAppUnit* passUnit = nullptr;  // null while the pass isn't for sale
    bool showVideoCell = false;
    std::string guidedUnitId;
    WeakPtr<CardList> tableView;
};
