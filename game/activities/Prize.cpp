#include "game/activities/Prize.h"
#include "engine/core/Random.h"

#include <cstdint>

Prize Prize::grownBy(int factor) const {
    if (resource != ResourceId::coins && resource != ResourceId::foods) return *this;
    const auto grown = std::clamp<std::int64_t>(std::int64_t{amount} * factor, amount, INT32_MAX);
    return {resource, static_cast<int>(grown), weight};
}

bool Prize::grant(const std::string& logName, const Trade::Writes& writes) const {
    return Trade::grant(resource, amount, {resource == ResourceId::bucks ? logName : ""}, writes);
}

int randomIndexByWeight(std::span<const Prize> prizes) {
    unsigned sum = 0;
    for (const Prize& prize : prizes) sum += static_cast<unsigned>(prize.weight);
    if (sum == 0) return 0;
    // `number` is between 0 and the sum of the weights. 0 also selects the first prize; the sum itself occurs
    // only once in sum * (sum + 1) cases.
    const unsigned first = engine::Random::system() % sum;
    int number = static_cast<int>(first + engine::Random::system() % (sum + 1) / sum);
    int position = 0;
    while ((number -= prizes[position].weight) > 0) ++position;
    return position;
}
