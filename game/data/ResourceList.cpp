#include "game/data/ResourceList.h"

#include "engine/core/Numbers.h"
#include "game/app/Texts.h"

// Uses only the first two numbers of an entry and skips entries with fewer.
ResourceList ResourceList::read(std::string_view text) {
    ResourceList list;
    for (const std::string& entry : componentsSeparatedByString(text, ";")) {
        const auto parts = componentsSeparatedByString(entry, ",");
        if (parts.size() >= 2) list.emplace_back(engine::toInt(parts[0]), engine::toInt(parts[1]));
    }
    return list;
}

ResourceList& ResourceList::operator+=(const ResourceList& more) {
    insert(end(), more.begin(), more.end());
    return *this;
}

std::string ResourceList::text() const {
    std::string text;
    for (const auto& [resource, amount] : *this)
        text += (text.empty() ? "" : ";") + std::to_string(resource) + "," + std::to_string(amount);
    return text;
}
