// The gem store: cards for six amounts of gems and, while the island offers one, for a free video. A tap buys
// the gems or starts the video.
#pragma once

#include "game/store/InAppUnit.h"
#include "game/ui/CardList.h"
#include "game/ui/StorePanel.h"

class InAppPanel : public StorePanel {
public:
    static InAppPanel* create() { return make<InAppPanel>(); }
    bool init() override;
    void loadInAppButton();  // adds a button that buys the first unit; currently unused

private:
    void loadTableView(float spaceAbove);
    void showCards();
    Node* loadCellContent(int position);
    void buttonClicked(const InAppUnit& unit);
    void adsButtonClicked();

    InAppUnit::List units;
    bool showAdsCell = false;
    WeakPtr<CardList> tableView;
};
