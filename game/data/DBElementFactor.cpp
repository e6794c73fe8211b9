#include "game/data/DBElementFactor.h"

#include <algorithm>

namespace {

template <class Test>
int defenderWhere(Test test) {
    const auto row = std::ranges::find_if(DBElementFactor::all(), test);
    return row == DBElementFactor::all().end() ? 0 : row->elementid2;
}

}  // namespace

void DBElementFactor::setDefaultValue() {
    *this = {};
    factor = 1;
}

DBElementFactor DBElementFactor::create(int attacker, int defender) {
    for (const DBElementFactor& row : all())
        if (row.elementid1 == attacker && row.elementid2 == defender) return row;
    return create();
}

int DBElementFactor::strongElementOfElement(int element) {
    return defenderWhere([=](const auto& row) { return row.elementid1 == element && row.factor > 1; });
}

int DBElementFactor::weakElementOfElement(int element) {
    return defenderWhere([=](const auto& row) { return row.elementid1 == element && row.factor < 1; });
}
