// A building, decoration, tree or rock on an island. Habitats and farms have their own tables.
#pragma once

#include "game/data/Row.h"

class DBActiveDecor : public SaveRow<DBActiveDecor> {
public:
    TABLE(active_decor, integer(active_decorid),
          integer(decorid),    // key of its row in `decor`
          integer(screenid),   // its island
          integer(positionx),  // where it was placed, in points from the grid's lower left, at scale 1
          integer(positiony), integer(zindex), integer(tilex), integer(tiley),
          integer(roadID),  // nursery: number of egg slots
          integer(c2),      // 0 on the island, 1 put away
          integer(c3),
          integer(c4),  // tree or rock: when its removal began, 0 not begun
          integer(c5),  // egg decoration: the kind whose egg it shows
          integer(c6))  // breed lab: its level

    // The number of objects with this decorid on all islands.
    static int numberOfDecorid(int decorId) {
        return database().integer("SELECT count(*) FROM active_decor WHERE decorid=?", decorId);
    }
    // The first object on any island that boosts the element; defaults when there is none.
    static DBActiveDecor boostDecorElementId(int element);
    using SaveRow::create;
    // The first object with this decorid on any island; if `any` is false, only objects that are put away
    // count. Defaults when there is none.
    static DBActiveDecor create(int decorId, bool any);
    // Reads from a save in the format of OldSave.h while it is migrated. Currently unused.
    static DBActiveDecor createWithOldDatabase(int key);
};
