#include "game/arcade/slots/SlotResult.h"

#include <algorithm>
#include <initializer_list>
#include <vector>

#include "engine/core/Random.h"
#include "game/activities/Prize.h"

namespace {

using enum SlotSymbol;
using Kind = SlotReward::Kind;

constexpr const char *fewCoins = "coin-slots-normal-coin", *manyCoins = "coin-slots-big-coin",
                     *box = "coin-slots-medium-box", *bells = "coin-slots-spin-add";

// One row for each symbol, with the reward for three of it. The first row whose `rollsBelow` is greater than
// the rolled number is the result.
struct Triple {
    int rollsBelow;
    SlotReward reward, newReward{};
};
constexpr Triple triples[SlotResult::symbolCount] = {
    {11, {Kind::gemVideo, 0, box}},
    {21, {Kind::food, 10, fewCoins}, {Kind::gems, 3, fewCoins}},
    {31, {Kind::food, 50, manyCoins}},
    {36, {Kind::spins, 5, bells}},
    {46, {Kind::food, 10, fewCoins}},
    {56, {Kind::food, 20, fewCoins}},
    {66, {Kind::gems, 5, box}, {Kind::gems, 1, box}}};
constexpr int pairsBelow = 96, chestPairsBelow = 61;  // chestPairsBelow applies to a second roll
constexpr int foodForBasket = 10, foodForMelon = 5;   // for each one, unless all three are equal

// Returns 0 to 100; 100 is very rare.
int roll() {
    const int hundredth = static_cast<int>(engine::Random::system() % 100);
    return hundredth + (engine::Random::system() % 101 == 100 ? 1 : 0);
}

SlotSymbol anyBut(std::initializer_list<SlotSymbol> excluded) {
    for (;;) {
        const auto symbol = static_cast<SlotSymbol>(engine::Random::system() % SlotResult::symbolCount);
        if (std::ranges::count(excluded, symbol) == 0) return symbol;
    }
}

// The kind of result: two equal symbols, or none. Smaller numbers mean three of the symbol with that number.
enum Shape { pairShape = SlotResult::symbolCount, mixedShape };

int getWeightedRandomPosition() {
    const int rolled = roll();
    for (int symbol = 0; symbol < SlotResult::symbolCount; ++symbol)
        if (rolled < triples[symbol].rollsBelow) return symbol;
    return rolled < pairsBelow ? pairShape : mixedShape;
}

std::vector<SlotSymbol> slotMachineCombination() {
    const int shape = getWeightedRandomPosition();
    if (shape < pairShape) return std::vector(SlotResult::reelCount, static_cast<SlotSymbol>(shape));
    if (shape == pairShape) {
        const SlotSymbol paired = roll() < chestPairsBelow ? chest : gem;
        return {paired, paired, anyBut({paired})};
    }
    const SlotSymbol first = anyBut({chest, gem}), second = anyBut({chest, gem, first});
    return {first, second, anyBut({chest, gem, first, second})};
}

}  // namespace

SlotResult SlotResult::randomResult() {
    std::vector<SlotSymbol> chosen = slotMachineCombination();
    engine::Random::shuffle(chosen);
    return {{chosen[0], chosen[1], chosen[2]}};
}

SlotReward SlotResult::reward(bool newItems) const {
    const auto count = [this](SlotSymbol symbol) {
        return static_cast<int>(std::ranges::count(symbols, symbol));
    };
    if (count(symbols[0]) == reelCount) {
        const Triple& triple = triples[static_cast<int>(symbols[0])];
        return newItems && triple.newReward.kind != Kind::nothing ? triple.newReward : triple.reward;
    }
    const int food = foodForBasket * count(basket) + foodForMelon * count(melon);
    return food > 0 ? SlotReward{Kind::food, food, fewCoins} : SlotReward{};
}
