#include "game/ui/CanvasList.h"

#include <algorithm>

bool CanvasList::init(Size view, Content content) {
    shownRows = std::move(content);
    rowWidth = view.width;
    rowScale = shownRows.width > 0 ? std::min(deviceScale(), view.width / shownRows.width) : deviceScale();
    return TableView::init(this, view);
}

Size CanvasList::tableCellSizeForIndex(TableView*, std::ptrdiff_t row) {
    return {rowWidth, rowScale * shownRows.height(static_cast<int>(row))};
}

TableViewCell* CanvasList::tableCellAtIndex(TableView*, std::ptrdiff_t row) {
    TableViewCell* cell = freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    DesignCanvas& canvas = DesignCanvas::addTo(*cell, tableCellSizeForIndex(this, row).middle());
    canvas.setScale(rowScale);
    shownRows.fill(canvas, static_cast<int>(row));
    return cell;
}
