// A scroll view whose cells are created and reused as they come into view. Vertical tables fill from the top,
// horizontal ones from the left. A cell's origin is its lower-left corner; scale and z that were set on a
// cell stay with it.
#pragma once

#include <cstddef>

#include "engine/widget/ScrollView.h"

namespace engine {

class TableView;

class TableViewCell : public Node {
public:
    static TableViewCell* create() { return make<TableViewCell>(); }
    std::ptrdiff_t index() const { return row; }  // -1 while it shows no row

private:
    friend class TableView;
    std::ptrdiff_t row = -1;
};

class TableViewDataSource {
public:
    virtual ~TableViewDataSource() = default;
    virtual std::ptrdiff_t numberOfCellsInTableView(TableView* table) = 0;  // called before the others
    virtual Size cellSizeForTable(TableView*) { return {}; }
    virtual Size tableCellSizeForIndex(TableView* table, std::ptrdiff_t) { return cellSizeForTable(table); }
    // Reuse table->freeCell() or, when it is null, create a cell; then fill it.
    virtual TableViewCell* tableCellAtIndex(TableView* table, std::ptrdiff_t index) = 0;
};

class TableViewDelegate : public ScrollViewDelegate {
public:
    virtual void tableCellTouched(TableView*, TableViewCell*) {}
    virtual void tableCellHighlight(TableView*, TableViewCell*) {}
    virtual void tableCellUnhighlight(TableView*, TableViewCell*) {}
    virtual void tableCellWillRecycle(TableView*, TableViewCell*) {}
};

class TableView : public ScrollView {
public:
    TableView();
    static TableView* create(Delegate<TableViewDataSource> source, Size view);
    bool init(Delegate<TableViewDataSource> source, Size view);

    void setTableDelegate(Delegate<TableViewDelegate> receiver);
    // The first load scrolls to the start, later ones keep the distance from it. If never called, the table
    // loads itself when it enters the scene.
    void reload();
    void reloadCell(std::ptrdiff_t index);
    void scrollToCell(std::ptrdiff_t index, bool animated = true);  // to the top or left of the view
    TableViewCell* cellAt(std::ptrdiff_t index) const;              // null when off screen
    // A cell for reuse, still with its old children, or null.
    TableViewCell* freeCell();

    void onEnter() override;

protected:
    ~TableView() override;
    void didScroll() override;
    void pressed(Vec2 world) override;
    void released(bool tap) override;

private:
    struct Rows;
    void load();
    void showCells();
    void showCell(std::ptrdiff_t index);
    void recycle(TableViewCell& cell);
    bool horizontal() const;
    float length() const;             // the view's size in scrolling direction
    float distanceFromStart() const;  // how far the table is scrolled
    Vec2 offsetAt(float distanceFromStart) const;

    std::unique_ptr<Rows> rows;
    Delegate<TableViewDataSource> source;
    Delegate<TableViewDelegate> cellDelegate;
};

}  // namespace engine
