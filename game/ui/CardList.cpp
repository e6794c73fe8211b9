#include "game/ui/CardList.h"

#include <utility>

#include "game/ui/Layout.h"

CardList* CardList::create(Size view, Grid grid, MakeCard makeCard) {
    return make<CardList>(view, grid, std::move(makeCard));
}

bool CardList::init(Size view, Grid measures, MakeCard function) {
    grid = measures;
    makeCard = std::move(function);
    return TableView::init(this, view);
}

void CardList::showCards(int cards) {
    count = cards;
    reload();
}

void CardList::scrollToCard(int position) {
    if (position >= 0 && position < count) scrollToCell(position / 2);
}

Size CardList::cellSizeForTable(TableView*) {
    return {size().width, scaled(grid.rowHeight)};
}

TableViewCell* CardList::tableCellAtIndex(TableView*, std::ptrdiff_t row) {
    TableViewCell* cell = freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    const Vec2 middle = cellSizeForTable(this).middle();
    const float side = scaled(grid.columnDistance) / 2;
    const int left = 2 * static_cast<int>(row);
    for (const int position : {left, left + 1})
        if (position < count)
            cell->add(makeCard(position), middle + Vec2{position == left ? -side : side, 0});
    return cell;
}
