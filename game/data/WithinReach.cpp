#include "game/data/WithinReach.h"

#include <cstdint>
#include <map>

#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"

bool isWithinReach(int level, std::string_view price) {
    return PlayerState::currentUser && PlayerState::currentUser->level >= level &&
           missingResource(price) == 0;
}

int missingResource(std::string_view price) {
    std::map<int, std::int64_t> needed;  // a list may name a resource more than once
    for (const auto& [id, amount] : RewardData::resourceReward(price))
        if (id != ResourceId::experience &&
            Resources::sharedManager()->amountOfResource(id) < (needed[id] += amount))
            return id;
    return 0;
}
