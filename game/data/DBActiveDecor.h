#pragma once

#include "game/data/Row.h"

// A building, decoration, tree or rock that stands on an island. Habitats and farms have tables of their own.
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

    using SaveRow::create;
    // The first one of a catalogue id; without `anywhere` only one that was put away.
    static DBActiveDecor create(int decorId, bool anywhere);
    // How many of a catalogue id stand on all islands.
    static int numberOfDecorid(int decorId);
    // The first one that boosts an element, or a row of defaults.
    static DBActiveDecor boostDecorElementId(int element);
    // Those of the older release's save.
    static std::vector<DBActiveDecor> allOldActiveDecor() { return selectFrom(Databases::legacy, ""); }
};
