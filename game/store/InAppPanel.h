// The gem store: the six amounts of gems, and before them a free video while the island offers one. A tap on a card buys.
#pragma once

#include "game/store/InAppUnit.h"
#include "game/ui/CardList.h"
#include "game/ui/StorePanel.h"

class InAppPanel : public StorePanel {
public:
    static InAppPanel* create() { return make<InAppPanel>(); }
    bool init() override;
    void loadInAppButton();  // one that buys the first unit of the list; the store opens without it

private:
    void loadTableView(float drop);
    void showCards();
    Node* loadCellContent(int position);
    void buttonClicked(const InAppUnit& unit);
    void adsButtonClicked();

    InAppUnit::List units;
    bool showAdsCell = false;
    WeakPtr<CardList> tableView;
};
