#include "game/ui/CanvasList.h"

#include <algorithm>

CanvasList* CanvasList::createInMiddleOf(Size room, Content content) {
    float needed = 0;
    for (int row = 0; row < content.count; ++row) needed += content.height(row) * room.width / content.width;
    const float height = std::min(room.height, needed);
    content.enlargesRows = true;
    CanvasList* list = create({room.width, height}, std::move(content));
    list->setPosition(0, (room.height - height) / 2);
    return list;
}

bool CanvasList::init(Size view, Content content) {
    shownRows = std::move(content);
    rowWidth = view.width;
    rowScale = shownRows.width > 0 ? view.width / shownRows.width : deviceScale();
    if (!shownRows.enlargesRows) rowScale = std::min(rowScale, deviceScale());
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
