// A picture of the colouring game.
#pragma once

#include "game/data/Row.h"

class DBPaintNumbersInfo : public DesignRow<DBPaintNumbersInfo> {
public:
    TABLE(paintnumbers_info, integer(display_order),
          integer(paintnumbers_id),  // the picture's id
          integer(spare2), text(spare3), text(spare4),
          integer(price),  // gems that unlock it
          integer(spare6), text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8),
          text(c9))

    static constexpr const char* order = "ORDER BY display_order";
    static const std::vector<DBPaintNumbersInfo>& getAllPaintNumbersInfo() { return all(); }
    using DesignRow::create;
    static DBPaintNumbersInfo create(int pictureId) {  // looks up the id, which isn't the first column
        const DBPaintNumbersInfo* picture = getPaintNumbersInfoById(pictureId);
        return picture ? *picture : create();
    }
    // Null when there is no such picture.
    static const DBPaintNumbersInfo* getPaintNumbersInfoById(int pictureId);
};
