// A field that the player has coloured in a picture of the colouring game.
#pragma once

#include "game/data/Row.h"

class DBMyColored : public SaveRow<DBMyColored> {
public:
    TABLE(my_image_table, integer(my_image_id),
          integer(my_imageid),  // the picture
          integer(pos_x),       // a point in the field, in pixels from the picture's upper left
          integer(pos_y), text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8),
          text(c9))

    static std::vector<DBMyColored> getAllByImageid(int pictureId) {
        return select("WHERE my_imageid=? ORDER BY my_image_id", pictureId);
    }
    // Inserts the field if it isn't saved yet.
    bool updateDatabase() { return my_image_id == 0 ? insertIntoDatabase() != 0 : SaveRow::updateDatabase(); }
    // Takes a picture's id, not a row's, and deletes all its fields.
    static bool deleteDatabase(int pictureId) {
        return database().run("DELETE FROM my_image_table WHERE my_imageid=?", pictureId);
    }
};
