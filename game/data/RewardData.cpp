#include "game/data/RewardData.h"

#include <typeinfo>

#include "game/Panels.h"
#include "game/data/Resources.h"

RewardData RewardData::create() {
    updateUserInfo(typeid(RewardData*).name());
    return {};
}

RewardData RewardData::create(const ResourceList& list) {
    RewardData reward;
    for (const auto& [id, amount] : list) {
        if (id == ResourceId::foods)
            reward.foods = amount;
        else if (id == ResourceId::bucks)
            reward.bucks = amount;
        else if (id == ResourceId::experience)
            reward.experience = amount;
        else
            reward.coins = amount;
    }
    return reward;
}
