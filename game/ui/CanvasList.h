// A vertical list of rows with different heights. Each row is redrawn on a canvas in its centre when it comes
// into view or is reloaded.
#pragma once

#include <functional>

#include "engine/widget/TableView.h"
#include "game/ui/DesignCanvas.h"

class CanvasList : public TableView, public TableViewDataSource {
public:
    // Whatever the functions refer to must outlive the list.
    struct Content {
        int count = 0;
        std::function<float(int row)> height;  // in points of the design
        std::function<void(DesignCanvas&, int row)> fill;
        float width = 0;     // needed by the rows, which shrink in a narrower list
        bool grows = false;  // whether the rows grow in a wider list
    };

    static CanvasList* create(Size view, Content content) {
        return make<CanvasList>(view, std::move(content));
    }
    // As wide as `room`, which begins at the parent's origin; few rows are centred vertically.
    static CanvasList* createInMiddleOf(Size room, Content content);
    bool init(Size view, Content content);

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return shownRows.count; }
    Size tableCellSizeForIndex(TableView*, std::ptrdiff_t row) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t row) override;

private:
    Content shownRows;
    float rowWidth = 0, rowScale = 1;
};
