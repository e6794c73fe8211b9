#include "game/data/DBDecorInfo.h"

void DBDecorInfo::setDefaultValue() {
    *this = {};
    category = "No Cat";
    name = "NO Name";
}
