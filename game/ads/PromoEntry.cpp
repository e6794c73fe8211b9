#include "game/ads/PromoEntry.h"

#include <utility>

#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "game/app/Texts.h"

PromoEntry PromoEntry::parse(std::string_view line) {
    PromoEntry entry;
    std::string type, share;
    const std::vector<std::string> fields = componentsSeparatedByWord(line, ",");
    std::size_t next = 0;
    for (std::string* field :
         {&entry.name, &entry.packageId, &entry.icon, &entry.storeId, &entry.loadingPicture, &type, &share})
        if (next < fields.size()) *field = fields[next++];
    entry.adType = engine::toInt(type);
    entry.weight = engine::toInt(share);
    return entry;
}

PromoList shuffled(PromoList list) {
    engine::Random::shuffle(list);
    return list;
}
