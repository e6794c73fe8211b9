#include "game/data/DBUserEvents.h"

#include "game/app/PLOMApplicationWrapper.h"

void DBUserEvents::setDefaultValue() {
    Row::setDefaultValue();
    country = PLOMApplicationWrapper::getUserCountryCode();
}

const std::vector<DBUserEvents>& DBUserEvents::getAllUserEvents() {
    static DatabaseCache<std::vector<DBUserEvents>> cache(Databases::save);
    return cache.get([] { return select("ORDER BY eventid"); });
}
