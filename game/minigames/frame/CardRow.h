// A row of equal cards that scrolls sideways inside a page that scrolls up and down. The owner fills the cells.
#pragma once

#include <functional>
#include <utility>

#include "engine/widget/TableView.h"
#include "game/EngineNames.h"

class CardRow : public TableView, public TableViewDataSource {
public:
    // The cell is empty and has its size. The owner lives longer than the row.
    using Fill = std::function<void(Node& cell, int index)>;

    static CardRow* create(float width, Size cell, int count, Fill fill) {
        return make<CardRow>(width, cell, count, std::move(fill));
    }
    using TableView::init;
    virtual bool init(float width, Size cell, int cards, Fill filler) {
        cellSize = cell;
        count = cards;
        fill = std::move(filler);
        if (!TableView::init(this, {width, cell.height})) return false;
        setDirection(Direction::horizontal);
        setSwallowsTouches(false);
        reload();
        return true;
    }

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return count; }
    Size cellSizeForTable(TableView*) override { return cellSize; }
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t index) override {
        TableViewCell* cell = freeCell();
        if (!cell) cell = TableViewCell::create();
        cell->removeAllChildren();
        cell->setSize(cellSize);
        fill(*cell, static_cast<int>(index));
        return cell;
    }

private:
    Size cellSize;
    int count = 0;
    Fill fill;
};
