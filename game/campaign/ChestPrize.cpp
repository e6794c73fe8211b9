#include "game/campaign/ChestPrize.h"

#include <utility>

#include "engine/core/Random.h"
#include "game/data/Resources.h"

namespace {

using engine::Random::between;

constexpr int weightingDraws = 101;
// Numbers from 1 to 80 choose the first prize, up to 95 the second, up to 100 the third, and 101 none.
constexpr int lastNumberOfPrize[] = {80, 95, 100};
constexpr int minScoreForGems = 10, coinsPercent = 67;

ChestPrize coins(int level) {
    return {ResourceId::coins, between(10, 20) * level};
}

ChestPrize food(int level) {
    return {ResourceId::foods, between(5, 10) * level};
}

ChestPrize::Three orderedByDraws(ChestPrize first, ChestPrize second) {
    ChestPrize::Three prizes{first, second, {ResourceId::bucks, ChestPrize::bestGems}};
    for (int draw = 0; draw < weightingDraws; ++draw) {
        const int number = between(1, weightingDraws);
        size_t prize = 0;
        while (prize < prizes.size() && number > lastNumberOfPrize[prize]) ++prize;
        if (prize < prizes.size()) ++prizes[prize].drawCount;
    }
    ChestPrize::sortByDrawCount(prizes);
    return prizes;
}

}  // namespace

ChestPrize::Three ChestPrize::randomUsualPrizes(int playerLevel) {
    const bool foodFirst = between(1, 100) > 50;
    const ChestPrize first = foodFirst ? food(playerLevel) : coins(playerLevel);
    return orderedByDraws(first, foodFirst ? coins(playerLevel) : food(playerLevel));
}

ChestPrize::Three ChestPrize::randomBallGamePrizes(int playerLevel, int score) {
    const bool gemsFirst = score >= minScoreForGems && between(1, 100) > coinsPercent;
    const ChestPrize first = gemsFirst ? ChestPrize{ResourceId::bucks, between(1, 3)} : coins(playerLevel);
    return orderedByDraws(first, {ResourceId::bucks, between(3, 5)});
}

// Compares all pairs, because a stable sort would order equal counts differently.
void ChestPrize::sortByDrawCount(Three& prizes) {
    for (ChestPrize& one : prizes)
        for (ChestPrize& other : prizes)
            if (one.drawCount > other.drawCount) std::swap(one, other);
}
