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
        float width = 0;     // that the rows need; in a narrower list they shrink
        bool grows = false;  // with a wider list
    };

    static CanvasList* create(Size view, Content content) {
        return make<CanvasList>(view, std::move(content));
    }
    // As wide as a room that begins at its parent's origin; when the rows are few, it stands half way up.
    static CanvasList* createInMiddleOf(Size room, Content content);
    bool init(Size view, Content content);

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return shownRows.count; }
    Size tableCellSizeForIndex(TableView*, std::ptrdiff_t row) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t row) override;

private:
    Content shownRows;
    float rowWidth = 0, rowScale = 1;
};
