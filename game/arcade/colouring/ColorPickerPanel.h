// The palette of the colouring screen: a strip along the right edge with a numbered button for each colour.
#pragma once

#include "engine/widget/TableView.h"
#include "game/ui/StorePanel.h"

class PlayerHolder;
struct ColorNum;

class ColorPickerPanel : public StorePanel, public TableViewDataSource {
public:
    static constexpr float stripWidth = 110;  // in points of the design

    static ColorPickerPanel* create(PlayerHolder* canvas);
    bool init(PlayerHolder* canvas);

    void loadUpdatedData();                 // keeps the scroll position
    const ColorNum* selectedColor() const;  // null before the first choice

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override;
    Size cellSizeForTable(TableView*) override;
    TableViewCell* tableCellAtIndex(TableView* table, std::ptrdiff_t index) override;

private:
    void loadTableView();
    void btnBuyCallBack(std::ptrdiff_t index);  // selects a colour

    WeakPtr<PlayerHolder> playerHolder;
    WeakPtr<TableView> tableView;
    std::ptrdiff_t selectedIndex = -1;
};
