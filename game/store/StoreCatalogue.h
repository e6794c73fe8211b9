// Reads the texts of the catalogue into units and owns them. A text has eight fields:
//
//     name,price,contents,kind,full price,normal contents,0,0
//
// Contents are one amount, or "gems-coins-food-dragon" with evolution material as a fifth piece. Screens ask InAppUnit.
#pragma once

#include <map>
#include <set>
#include <string>

#include "engine/core/Value.h"
#include "game/store/InAppUnit.h"

class StoreCatalogue {
public:
    // The packaged one, with the remote changes that are known at the first call.
    static StoreCatalogue& shared();
    // An override changes all of a unit but its name, and adds none. A damaged text, also one that promises a dragon that
    // doesn't exist, is logged and not used.
    StoreCatalogue(const engine::ValueMap& packaged, const engine::ValueMap& overrides);

    InAppUnit* find(const std::string& id);
    bool isDamaged(const std::string& id) const { return damaged.contains(id); }
    InAppUnit::List all();

private:
    std::map<std::string, InAppUnit> units;
    std::set<std::string> damaged;
};
