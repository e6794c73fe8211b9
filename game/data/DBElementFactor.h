// The effectiveness of an element's attack against another element. Pairs without a row have factor 1.
#pragma once

#include "game/data/Row.h"

class DBElementFactor : public DesignRow<DBElementFactor> {
public:
    TABLE(element_factor, integer(eleid),
          integer(elementid1),  // attacker
          integer(elementid2),  // defender
          real(factor),         // above 1 strong, below 1 weak
          text(c1), text(c2), text(c3), text(c4), text(c5))

    void setDefaultValue();

    using DesignRow::create;
    static DBElementFactor create(int attacker, int defender);
    // An element that the given one is strong or weak against; 0 when there is none.
    static int strongElementOfElement(int element);
    static int weakElementOfElement(int element);
};
