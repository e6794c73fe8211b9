// A building, decoration, tree or rock that stands on an island. Habitats and farms have tables of their own.
#pragma once

#include "game/data/Row.h"

class DBActiveDecor : public SaveRow<DBActiveDecor> {
public:
    TABLE(active_decor, integer(active_decorid),
          integer(decorid),  // what it is, a row of decor
          integer(screenid),
          integer(positionx),  // point on the island when it was placed
          integer(positiony), integer(zindex), integer(tilex), integer(tiley),
          integer(roadID),  // nursery: its egg places
          integer(c2),      // 0 stands on its island, else put away
          integer(c3),
          integer(c4),  // tree or rock: start of its removal, 0 none
          integer(c5),  // egg decoration: the kind whose egg it shows
          integer(c6))  // breed lab: its level

    // How many of a catalogue id stand on all islands.
    static int numberOfDecorid(int decorId) {
        return database().integer("SELECT count(*) FROM active_decor WHERE decorid=?", decorId);
    }
    // The first one, on any island, that boosts the element; the defaults when there is none.
    static DBActiveDecor boostDecorElementId(int element);
    using SaveRow::create;
    // The first of a catalogue id on any island: any at all, or one that is put away. The defaults when there is none.
    static DBActiveDecor create(int decorId, bool any);
    static DBActiveDecor createWithOldDatabase(int key);
};
