#include "game/data/WithinReach.h"

#include <cstdint>
#include <map>

#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"

bool isWithinReach(int level, const ResourceList& price) {
    return PlayerState::currentUser && PlayerState::currentUser->level >= level &&
           missingResource(price) == 0;
}

int missingResource(const ResourceList& price) {
    std::map<int, std::int64_t> needed;  // a list may contain a resource more than once
    for (const auto& [id, amount] : price)
        if (id != ResourceId::experience &&
            Resources::sharedManager()->amountOfResource(id) < (needed[id] += amount))
            return id;
    return 0;
}
