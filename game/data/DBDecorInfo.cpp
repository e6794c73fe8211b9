#include "game/data/DBDecorInfo.h"

void DBDecorInfo::setDefaultValue() {
    *this = {};
    category = "No Cat";
    name = "NO Name";
}

DBDecorInfo DBDecorInfo::create(int key, bool byElement) {
    if (!byElement) return create(key);
    for (const DBDecorInfo& info : all())
        if (info.c4 == key) return info;
    return create();
}
