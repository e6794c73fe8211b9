// A vertical list of rows with different heights. Each row is drawn again whenever it comes into view or is
// reloaded, on a canvas with its origin at the row's centre.
#pragma once

#include <functional>

#include "engine/widget/TableView.h"
#include "game/ui/DesignCanvas.h"

class CanvasList : public TableView, public TableViewDataSource {
public:
    // Everything that the functions refer to must outlive the list.
    struct Content {
        int count = 0;
        std::function<float(int row)> height;  // in design points
        std::function<void(DesignCanvas&, int row)> fill;
        float width = 0;            // design width of a row; rows shrink in a narrower list
        bool enlargesRows = false;  // in a list that is wider than `width`
    };

    static CanvasList* create(Size view, Content content) {
        return make<CanvasList>(view, std::move(content));
    }
    // Creates a list as wide as `room`, an area that begins at the parent's origin. If the rows don't fill
    // the area's height, the list is only as high as its rows and centred vertically.
    static CanvasList* createInMiddleOf(Size room, Content content);
    bool init(Size view, Content content);

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return shownRows.count; }
    Size tableCellSizeForIndex(TableView*, std::ptrdiff_t row) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t row) override;

private:
    Content shownRows;
    float rowWidth = 0, rowScale = 1;
};
