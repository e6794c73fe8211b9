#include "game/data/RewardData.h"

#include <typeinfo>

#include "engine/core/Numbers.h"
#include "game/Panels.h"
#include "game/app/Texts.h"
#include "game/data/Resources.h"

RewardData RewardData::create() {
    updateUserInfo(typeid(RewardData*).name());
    return {};
}

RewardData RewardData::create(std::string_view list) {
    RewardData reward;
    for (const auto& [id, amount] : resourceReward(list)) {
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

RewardData::Pairs RewardData::resourceReward(std::string_view list) {
    Pairs pairs;
    for (const std::string& entry : componentsSeparatedByString(list, ";")) {
        const auto parts = componentsSeparatedByString(entry, ",");
        if (parts.size() >= 2) pairs.emplace_back(engine::toInt(parts[0]), engine::toInt(parts[1]));
    }
    return pairs;
}

std::string RewardData::resourceList(const Pairs& pairs) {
    std::string list;
    for (const auto& [id, amount] : pairs)
        list += (list.empty() ? "" : ";") + std::to_string(id) + "," + std::to_string(amount);
    return list;
}

std::string RewardData::joinedLists(std::string_view first, std::string_view second) {
    const char* between = first.empty() || second.empty() ? "" : ";";
    return std::string(first) + between + std::string(second);
}
