// A panel with a title, tabs, a scrolling list with buttons inside, and a close button.
#pragma once

#include "engine/text/Label.h"
#include "engine/widget/Menu.h"
#include "engine/widget/TableView.h"

class ListPanel : public engine::Node, public engine::TableViewDataSource {
public:
    static ListPanel* create() { return engine::make<ListPanel>(); }
    bool init() override;

    std::ptrdiff_t numberOfCellsInTableView(engine::TableView*) override;
    engine::Size cellSizeForTable(engine::TableView*) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, std::ptrdiff_t index) override;

private:
    void addTabs();
    void showTab(engine::MenuItem* tab);
    void buy(engine::Node* button);

    engine::WeakPtr<engine::TableView> list;
    engine::WeakPtr<engine::Label> title;
    engine::WeakPtr<engine::MenuItem> openTab;
    int bought = 0;
};
