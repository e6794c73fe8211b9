// A scroll view of cells that are made, and filled anew, as they come into view. Vertical tables fill from
// the top.
#pragma once

#include <cstddef>

#include "engine/widget/ScrollView.h"

namespace engine {

class TableView;

class TableViewCell : public Node {
public:
    static TableViewCell* create();
    std::ptrdiff_t index() const { return row; }

private:
    friend class TableView;
    std::ptrdiff_t row = -1;
};

class TableViewDataSource {
public:
    virtual ~TableViewDataSource() = default;
    virtual std::ptrdiff_t numberOfCellsInTableView(TableView* table) = 0;  // asked first
    virtual Size cellSizeForTable(TableView*) { return {}; }
    virtual Size tableCellSizeForIndex(TableView* table, std::ptrdiff_t) { return cellSizeForTable(table); }
    // Takes table->freeCell() (null when there is none) or makes one, and fills it.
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
    static TableView* create(TableViewDataSource* source, Size view);
    using ScrollView::init;
    virtual bool init(TableViewDataSource* source, Size view);

    void setDataSource(TableViewDataSource* data) { source = data; }
    void setTableDelegate(TableViewDelegate* receiver);
    // The first load shows the start, a later one keeps the distance from it.
    void reload();
    void reloadCell(std::ptrdiff_t index);
    void scrollToCell(std::ptrdiff_t index, bool animated = true);
    TableViewCell* cellAt(std::ptrdiff_t index) const;  // null when off screen
    // An empty cell for use, or null.
    TableViewCell* freeCell();

protected:
    ~TableView() override;
    void didScroll() override;

private:
    struct Rows;
    std::unique_ptr<Rows> rows;
    TableViewDataSource* source = nullptr;
    TableViewDelegate* cellDelegate = nullptr;
};

}  // namespace engine
