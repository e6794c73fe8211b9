// The market's tab of the store: the premium pass, a free video, and all packs, chests and gems. A unit is bought in its
// details; only the pass is sold here.
#pragma once

#include "game/store/InAppUnit.h"
#include "game/ui/CardList.h"
#include "game/ui/StorePanel.h"

class InAppPanelMarket : public StorePanel {
public:
    static InAppPanelMarket* create() { return make<InAppPanelMarket>(); }
    bool init() override;

    void loadAllTab();  // a row of filters above the list; the market opens without it

private:
    void reorderInAppPurchase();
    void offerPackForVideos();
    void guide();
    void loadTableView(float drop);
    void showSparkAniamtion();
    void tabCallBack(int tab);
    int firstUnitPosition() const { return (passUnit != nullptr) + showVideoCell; }
    void showCards();
    Node* loadCellContent(int position);

    void royalPassButtonClicked();
    void adsButtonClicked();
    void buttonClicked(InAppUnit& unit);

    int currentTab = 0;
    InAppUnit::List loadedUnits, shownUnits;
    InAppUnit* passUnit = nullptr;  // null while the pass is not on sale
    bool showVideoCell = false;
    std::string guidedUnitId;
    WeakPtr<CardList> tableView;
};
