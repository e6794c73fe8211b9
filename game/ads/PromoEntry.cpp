#include "game/ads/PromoEntry.h"

#include <utility>

#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "game/app/Texts.h"

PromoEntry PromoEntry::parse(std::string_view line) {
    PromoEntry entry;
    std::string typeText, weightText;
    const std::vector<std::string> fields = componentsSeparatedByWord(line, ",");
    std::size_t next = 0;
    for (std::string* field : {&entry.name, &entry.packageId, &entry.icon, &entry.storeId,
                               &entry.loadingPicture, &typeText, &weightText})
        if (next < fields.size()) *field = fields[next++];
    entry.adType = engine::toInt(typeText);
    entry.weight = engine::toInt(weightText);
    return entry;
}

PromoList shuffled(PromoList list) {
    engine::Random::shuffle(list);
    return list;
}
