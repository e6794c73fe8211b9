#include "game/campaign/BoxPrize.h"

#include <optional>
#include <utility>

#include "engine/core/Random.h"
#include "game/data/Resources.h"

using engine::Random::between;

int BoxPrize::getFirstRewardResourceType(int prize) {
    // In percent; the remainder is gems.
    constexpr struct {
        int coins, food;
    } chances[] = {{25, 50}, {0, 50}, {0, 0}};
    const int roll = between(1, 100);
    if (roll <= chances[prize].coins) return ResourceId::coins;
    return roll <= chances[prize].coins + chances[prize].food ? ResourceId::foods : ResourceId::bucks;
}

BoxPrize::Three BoxPrize::randomPrizes(const ResourceList& battleReward, int level) {
    std::optional<int> food;
    for (const auto& [resource, amount] : battleReward)
        if (resource == ResourceId::foods) food = amount;
    const auto coinsOrFood = [&](int resource, int timesFood) {
        return BoxPrize{resource, food ? *food * timesFood : between(10, 20) * level};
    };
    const auto gems = [](int least, int most) { return BoxPrize{ResourceId::bucks, between(least, most)}; };

    Three prizes;
    const int small = getFirstRewardResourceType(0), medium = getFirstRewardResourceType(1);
    prizes[0] =
        small == ResourceId::bucks ? gems(1, 3) : coinsOrFood(small, small == ResourceId::coins ? 5 : 1);
    prizes[1] = medium == ResourceId::bucks ? gems(3, 5) : coinsOrFood(medium, 2);
    prizes[2] = prizes[1].type == ResourceId::bucks ? gems(10, 13) : gems(12, 15);

    // Deliberately not a fair shuffle: in five of six cases the small prize stays first.
    int order[] = {0, 1, 2};
    for (const int i : {0, 1}) std::swap(order[i], order[i + between(0, 2 - i)]);
    for (const int i : {0, 1, 2}) std::swap(prizes[i], prizes[order[i]]);
    return prizes;
}
