#include "game/data/DBActiveDecor.h"

#include "game/data/DBDecorInfo.h"

DBActiveDecor DBActiveDecor::boostDecorElementId(int element) {
    for (const DBActiveDecor& placed : select("ORDER BY active_decorid"))
        if (DBDecorInfo::create(placed.decorid).c4 == element) return placed;
    return create();
}

DBActiveDecor DBActiveDecor::createWithOldDatabase(int key) {
    const auto rows = selectFrom(Databases::legacy, "WHERE active_decorid=?", key);
    return rows.empty() ? create() : rows.front();
}

DBActiveDecor DBActiveDecor::create(int decorId, bool any) {
    const auto rows = select(any ? "WHERE decorid=?" : "WHERE decorid=? AND c2=1", decorId);
    return rows.empty() ? create() : rows.front();
}
