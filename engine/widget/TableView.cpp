#include "engine/widget/TableView.h"

#include <algorithm>
#include <vector>

namespace engine {

struct TableView::Rows {
    std::vector<float> starts{0};  // distance of each row from the start, then the total length
    std::vector<RefPtr<TableViewCell>> shown, free;
    WeakPtr<TableViewCell> highlighted;
    bool loaded = false, loading = false;
    // While data source or delegate are being called, reloads that they request are postponed.
    bool inCallback = false, reloadRequested = false;

    std::ptrdiff_t count() const { return static_cast<std::ptrdiff_t>(starts.size()) - 1; }
    float start(std::ptrdiff_t index) const { return starts[static_cast<std::size_t>(index)]; }
};

TableView::TableView() : rows(std::make_unique<Rows>()) {}
TableView::~TableView() = default;

TableView* TableView::create(Delegate<TableViewDataSource> source, Size view) {
    return make<TableView>(std::move(source), view);
}

bool TableView::init(Delegate<TableViewDataSource> data, Size view) {
    source = std::move(data);
    setDirection(Direction::vertical);
    return ScrollView::init(view, nullptr);
}

void TableView::setTableDelegate(Delegate<TableViewDelegate> receiver) {
    setDelegate(receiver);
    cellDelegate = std::move(receiver);
}

void TableView::onEnter() {
    ScrollView::onEnter();
    if (!rows->loaded) return reload();
    if (overhang > 0) showCells();
}

// --- loading ---

void TableView::reload() {
    if (rows->inCallback || rows->loading) {
        rows->reloadRequested = true;
        return;
    }
    rows->loading = true;
    load();
    // Reloads once more if the data source asked for it meanwhile, but not endlessly.
    if (std::exchange(rows->reloadRequested, false)) load();
    rows->loading = rows->reloadRequested = false;
}

void TableView::load() {
    const float distance = rows->loaded ? distanceFromStart() : 0;
    while (!rows->shown.empty()) recycle(*rows->shown.back());

    rows->inCallback = true;
    rows->starts.assign(1, 0);
    if (const auto data = source.lock()) {
        const std::ptrdiff_t count = data->numberOfCellsInTableView(this);
        for (std::ptrdiff_t i = 0; i < count; ++i) {
            const Size cell = data->tableCellSizeForIndex(this, i);
            rows->starts.push_back(rows->starts.back() + (horizontal() ? cell.width : cell.height));
        }
    }
    rows->inCallback = false;
    rows->loaded = true;

    const float total = rows->starts.back();
    setContainerSize(horizontal() ? Size{total, size().height} : Size{size().width, total});
    setOffset(limited(offsetAt(distance)));
}

void TableView::reloadCell(std::ptrdiff_t index) {
    TableViewCell* cell = cellAt(index);
    if (!cell || rows->inCallback) return;
    recycle(*cell);
    showCell(index);
}

// --- cells ---

void TableView::didScroll() {
    showCells();
    ScrollView::didScroll();
}

void TableView::showCells() {
    if (rows->inCallback) return;
    const float from = distanceFromStart(), to = from + length() + overhang;
    const auto visible = [&](std::ptrdiff_t i) {
        return i < rows->count() && rows->start(i) < to && rows->start(i + 1) > from;
    };
    for (std::size_t i = rows->shown.size(); i-- > 0;)
        if (!visible(rows->shown[i]->row)) recycle(*rows->shown[i]);

    const auto firstEnd = std::upper_bound(rows->starts.begin() + 1, rows->starts.end(), from);
    for (std::ptrdiff_t i = firstEnd - rows->starts.begin() - 1; visible(i); ++i)
        if (!cellAt(i)) showCell(i);
    if (rows->reloadRequested && !rows->loading) reload();
}

void TableView::showCell(std::ptrdiff_t index) {
    const auto data = source.lock();
    if (!data) return;
    rows->inCallback = true;
    const RefPtr<TableViewCell> cell = data->tableCellAtIndex(this, index);
    rows->inCallback = false;
    if (!cell) return;
    // A data source may return a cell that is already shown; that moves it.
    std::erase(rows->shown, cell);
    cell->row = index;
    cell->setPosition(horizontal() ? Vec2{rows->start(index), 0}
                                   : Vec2{0, rows->starts.back() - rows->start(index + 1)});
    rows->shown.push_back(cell);
    if (cell->parent() != container()) addChild(cell.get());
}

// Ends the cell's own actions; everything inside the cell is paused until it is reused.
void TableView::recycle(TableViewCell& gone) {
    const RefPtr<TableViewCell> cell = &gone;
    std::erase(rows->shown, cell);
    const bool wasInCallback = std::exchange(rows->inCallback, true);
    if (const auto receiver = cellDelegate.lock()) receiver->tableCellWillRecycle(this, cell.get());
    rows->inCallback = wasInCallback;
    cell->row = -1;
    cell->stopAllActions();
    cell->removeFromParentAndCleanup(false);
    rows->free.push_back(cell);
}

TableViewCell* TableView::freeCell() {
    if (rows->free.empty()) return nullptr;
    TableViewCell* cell = rows->free.back().get();
    cell->retain();
    ReleasePool::add(cell);
    rows->free.pop_back();
    return cell;
}

TableViewCell* TableView::cellAt(std::ptrdiff_t index) const {
    for (const auto& cell : rows->shown)
        if (cell->row == index) return cell.get();
    return nullptr;
}

void TableView::pressed(Vec2 world) {
    for (const auto& cell : rows->shown) {
        const Vec2 inCell = cell->toNode(world);
        const float along = horizontal() ? inCell.x : inCell.y;
        if (along < 0 || along > rows->start(cell->row + 1) - rows->start(cell->row)) continue;
        rows->highlighted = cell;
        if (const auto receiver = cellDelegate.lock()) receiver->tableCellHighlight(this, cell.get());
        return;
    }
}

void TableView::released(bool tap) {
    const RefPtr<TableViewCell> cell = rows->highlighted.get();
    rows->highlighted = nullptr;
    if (!cell || !isInScene()) return;
    if (const auto receiver = cellDelegate.lock()) {
        receiver->tableCellUnhighlight(this, cell.get());
        if (tap && cell->row >= 0) receiver->tableCellTouched(this, cell.get());
    }
}

// --- places ---

bool TableView::horizontal() const {
    return direction == Direction::horizontal;
}

float TableView::length() const {
    return horizontal() ? size().width : size().height;
}

float TableView::distanceFromStart() const {
    return horizontal() ? -offset().x : offset().y - minimumOffset().y;
}

Vec2 TableView::offsetAt(float distance) const {
    return horizontal() ? Vec2{-distance, 0} : Vec2{0, minimumOffset().y + distance};
}

void TableView::scrollToCell(std::ptrdiff_t index, bool animated) {
    if (!rows->loaded) reload();
    if (rows->count() == 0) return;
    const Vec2 target =
        limited(offsetAt(rows->start(std::clamp<std::ptrdiff_t>(index, 0, rows->count() - 1))));
    animated ? moveOffset(target) : setOffset(target);
}

}  // namespace engine
