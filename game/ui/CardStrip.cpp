#include "game/ui/CardStrip.h"

#include <algorithm>
#include <utility>

bool CardStrip::init(Size view) {
    if (!TableView::init(this, view)) return false;
    setDirection(Direction::horizontal);
    return true;
}

void CardStrip::fill(int cardCount, float width, Draw drawing) {
    count = cardCount;
    cardWidth = width;
    draw = std::move(drawing);
    reload();
}

void CardStrip::showCard(int card) {
    const float middle = marginBefore(0) + cardWidth * (static_cast<float>(card) + 0.5f);
    setOffset(limited({size().width / 2 - middle, 0}));
}

DesignCanvas* CardStrip::cardAt(int card) const {
    const TableViewCell* cell = cellAt(card);
    return cell ? static_cast<DesignCanvas*>(cell->children().front()) : nullptr;
}

float CardStrip::marginBefore(std::ptrdiff_t card) const {
    return card == 0 ? std::max(size().width - cardWidth * static_cast<float>(count), 0.f) / 2 : 0;
}

Size CardStrip::tableCellSizeForIndex(TableView*, std::ptrdiff_t card) {
    return {marginBefore(card) + cardWidth, size().height};
}

TableViewCell* CardStrip::tableCellAtIndex(TableView*, std::ptrdiff_t card) {
    TableViewCell* cell = freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    cell->setSize(tableCellSizeForIndex(this, card));
    draw(DesignCanvas::within(*cell, {marginBefore(card) + cardWidth / 2, size().height / 2}),
         static_cast<int>(card));
    return cell;
}
