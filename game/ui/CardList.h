// A vertical list of cards in columns. Rows are created as they come into view; the owner makes the cards.
#pragma once

#include <functional>

#include "engine/widget/TableView.h"
#include "game/EngineNames.h"
#include "game/ui/Layout.h"

class CardList : public TableView, public TableViewDataSource {
public:
    struct Grid {
        float rowHeight, columnDistance;  // distances between the centres of two cards, in design points
        int columns = 2;
        bool enlargesCards = false;  // in a window that is wider than the design
    };
    static float growth();  // scale of enlarged cards; 1 in windows that aren't wider than the design
    // Creates the card at a position in the list, which then places it. Everything that the function refers
    // to must outlive the list.
    using MakeCard = std::function<Node*(int position)>;

    static CardList* create(Size view, Grid grid, MakeCard makeCard);
    bool init(Size view, Grid grid, MakeCard makeCard);

    float rowHeight() const { return cardScale * scaled(grid.rowHeight); }
    void showCards(int count);
    void scrollToCard(int position);

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override {
        return (count + grid.columns - 1) / grid.columns;
    }
    Size cellSizeForTable(TableView*) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t row) override;

private:
    MakeCard makeCard;
    Grid grid{};
    float cardScale = 1;
    int count = 0;
};
