#include "game/data/DBUserEvents.h"

#include "host/Host.h"

void DBUserEvents::setDefaultValue() {
    Row::setDefaultValue();
    country = host::call("ApplicationManager", "getUserCountryCode").asText();
}

const std::vector<DBUserEvents>& DBUserEvents::getAllUserEvents() {
    static DatabaseCache<std::vector<DBUserEvents>> cache(Databases::save);
    return cache.get([] { return select("ORDER BY eventid"); });
}
