#include "game/ui/CanvasList.h"

bool CanvasList::init(Size view, Content content) {
    shownRows = std::move(content);
    rowWidth = view.width;
    return TableView::init(this, view);
}

Size CanvasList::tableCellSizeForIndex(TableView*, std::ptrdiff_t row) {
    return {rowWidth, scaled(shownRows.height(static_cast<int>(row)))};
}

TableViewCell* CanvasList::tableCellAtIndex(TableView*, std::ptrdiff_t row) {
    TableViewCell* cell = freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    shownRows.fill(DesignCanvas::addTo(*cell, tableCellSizeForIndex(this, row).middle()),
                   static_cast<int>(row));
    return cell;
}
