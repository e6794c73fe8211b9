#include "game/ui/CardList.h"

#include <algorithm>
#include <utility>

#include "engine/app/Stage.h"

namespace {
constexpr float designWidth = 640;
}

float CardList::growth() {
    return std::max(1.f, Stage::safeArea().width / scaled(designWidth));
}

CardList* CardList::create(Size view, Grid grid, MakeCard makeCard) {
    return make<CardList>(view, grid, std::move(makeCard));
}

bool CardList::init(Size view, Grid measures, MakeCard function) {
    grid = measures;
    if (grid.enlargesCards) cardScale = growth();
    makeCard = std::move(function);
    return TableView::init(this, view);
}

void CardList::showCards(int cards) {
    count = cards;
    reload();
}

void CardList::scrollToCard(int position) {
    if (position >= 0 && position < count) scrollToCell(position / grid.columns);
}

Size CardList::cellSizeForTable(TableView*) {
    return {size().width, rowHeight()};
}

TableViewCell* CardList::tableCellAtIndex(TableView*, std::ptrdiff_t row) {
    TableViewCell* cell = freeCell();
    if (!cell) cell = TableViewCell::create();
    cell->removeAllChildren();
    const Vec2 middle = cellSizeForTable(this).middle();
    const float distance = cardScale * scaled(grid.columnDistance);
    const auto columns = static_cast<float>(grid.columns);
    // In a panel with a wide frame, the list may be narrower than a row of cards.
    const float fit = std::min(1.f, size().width / (columns * distance));
    for (int column = 0; column < grid.columns; ++column) {
        const int position = grid.columns * static_cast<int>(row) + column;
        if (position >= count) break;
        Node* card = makeCard(position);
        card->setScale(fit * cardScale * card->scale());
        cell->add(card, middle + Vec2{fit * distance * (static_cast<float>(column) - (columns - 1) / 2), 0},
                  card->z());
    }
    return cell;
}
