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

int drawByWeight(std::span<const Prize> prizes) {
    unsigned sum = 0;
    for (const Prize& prize : prizes) sum += static_cast<unsigned>(prize.weight);
    if (sum == 0) return 0;
    // `drawn` is between 0 and the sum of weights. The first prize also gets 0; the sum itself is drawn only
    // once in sum * (sum + 1) times.
    const unsigned first = engine::Random::system() % sum;
    int drawn = static_cast<int>(first + engine::Random::system() % (sum + 1) / sum);
    int position = 0;
    while ((drawn -= prizes[position].weight) > 0) ++position;
    return position;
}
