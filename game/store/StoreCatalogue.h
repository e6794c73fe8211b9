// Parses the catalogue and owns its units. Each unit is a text with eight fields:
//
//     name,price,contents,kind,full price,normal contents,0,0
//
// Contents are one amount of the resource named by the kind, or "gems-coins-food-dragon" with evolution
// material as an optional fifth number.
// Screens use InAppUnit instead.
#pragma once

#include <map>
#include <set>
#include <string>

#include "engine/core/Value.h"
#include "game/store/InAppUnit.h"

class StoreCatalogue {
public:
    // The packaged catalogue with the remote changes known at the first call.
    static StoreCatalogue& shared();
    // An override replaces everything except a unit's name, and can't add units. Invalid texts, for example
    // with a dragon that doesn't exist, are logged and ignored.
    StoreCatalogue(const engine::ValueMap& packaged, const engine::ValueMap& overrides);

    InAppUnit* find(const std::string& id);
    bool isDamaged(const std::string& id) const { return damaged.contains(id); }
    InAppUnit::List all();

private:
    std::map<std::string, InAppUnit> units;
    std::set<std::string> damaged;
};
