// A vertical list of rows that may differ in height. Each is drawn anew, on a canvas in its middle, when it comes into
// view or is reloaded.
#pragma once

#include <functional>

#include "engine/widget/TableView.h"
#include "game/ui/DesignCanvas.h"

class CanvasList : public TableView, public TableViewDataSource {
public:
    // Whoever gives them lives longer than the list.
    struct Content {
        int count = 0;
        std::function<float(int row)> height;  // in points of the design
        std::function<void(DesignCanvas&, int row)> fill;
        float width = 0;  // that the rows need; in a narrower list they shrink
    };

    static CanvasList* create(Size view, Content content) {
        return make<CanvasList>(view, std::move(content));
    }
    using TableView::init;
    virtual bool init(Size view, Content content);

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return shownRows.count; }
    Size tableCellSizeForIndex(TableView*, std::ptrdiff_t row) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t row) override;

private:
    Content shownRows;
    float rowWidth = 0, rowScale = 1;
};
