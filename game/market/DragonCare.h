// The rules for feeding, evolving and selling the player's dragons, without user interface. Each step is one
// transaction and reports to goals, daily tasks, battle pass and piggy bank.
#pragma once

#include <optional>

#include "game/data/ResourceList.h"

class ProductData;

namespace DragonCare {

enum class Step {
    levelUp,
    evolution,  // it has reached the last level of its tier
    none,       // the same in the highest tier, but below the maximum level
    maxLevel
};
Step nextStep(const ProductData& dragon);
// Whether guidance may point to its next step. A player who lacks food is then guided to some; one who lacks
// the gems for an evolution isn't.
bool canRise(const ProductData& dragon);
int maxLevel(const ProductData& dragon);  // the maximum of its kind's highest tier

struct LevelPrice {
    int food = 0, coins = 0;
    ResourceList list() const;
};
LevelPrice levelUpPrice(const ProductData& dragon);
// Charges the price that the player was shown. Returns false, without a change or a message, when the
// dragon's next step is another one or the player can't pay.
bool levelUp(ProductData& dragon, const LevelPrice& price);

struct Strength {
    int maxLevel = 0, power = 0, health = 0, attack = 0, defence = 0;
};
struct Evolution {
    int gems = 0;
    Strength before, after;
    ResourceList price() const;
};
std::optional<Evolution> nextEvolution(const ProductData& dragon);  // empty when there is no next tier
// Raises tier and level by one. Returns false like levelUp.
bool evolve(ProductData& dragon);

struct Refund {
    int food = 0, gems = 0;
    ResourceList list() const;  // omits gems when there are none
};
Refund refund(const ProductData& dragon);
// Removes it from its habitat, the teams and the save. The caller must keep the record alive during the call.
bool sell(const ProductData& dragon);

}  // namespace DragonCare
