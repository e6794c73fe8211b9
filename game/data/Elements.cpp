#include "game/data/Elements.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numeric>

#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "game/app/GameFiles.h"
#include "game/app/TagManager.h"
#include "game/data/DBMyFighter.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBProductsLandInfo.h"

namespace {

struct Element {
    const char* name;
    double factor;
    int candy;     // number in the file names of its eggs
    int stageArt;  // number of the pedestal below its dragons
    const char* pack;
};
constexpr Element elementTable[] = {
    {"Water", 1.1, 1, 5502, "elementalpack1"},  {"Fire", 1.05, 6, 5501, "elementalpack2"},
    {"Nature", 1.3, 4, 5500, "elementalpack3"}, {"Air", 1.25, 1, 5502, "elementalpack4"},
    {"Earth", 1.0, 4, 5500, "elementalpack5"},  {"Electric", 1.15, 5, 5504, "elementalpack6"},
    {"Magic", 1.2, 7, 5503, "elementalpack7"},  {"Moon", 1.35, 7, 5503, "elementalpack8"},
    {"Sun", 1.4, 5, 5504, "elementalpack9"},    {"War", 1.45, 6, 5501, "elementalpack10"},
    {"King", 1.5, 5, 5504, "elementalpack11"},  {"Legendary", 1.55, 2, 5505, "elementalpack12"}};
static_assert(std::size(elementTable) == Elements::count);
constexpr int plainStageArt = 5500, fromStageToGlow = 100, fire = 2, minHighestLevel = 5;

struct Rarity {
    const char* name;
    int turns;      // number of turns in a battle
    int low, high;  // a random number in this range chooses the rarity
};
constexpr Rarity rarityTable[] = {{"Mage", 4, 1, 5},
                                  {"Ranger", 3, 6, 15},
                                  {"Warrior", 3, 16, 40},
                                  {"Assassin", 2, 41, 80},
                                  {"Priest", 2, 81, 150}};
static_assert(std::size(rarityTable) == Elements::numberofRarity());
constexpr int commonest = Elements::numberofRarity();

const Rarity* rarityRow(int rarity) {
    return rarity >= 1 && rarity <= commonest ? &rarityTable[rarity - 1] : nullptr;
}

double factorOf(int element) {
    return Elements::isElement(element) ? elementTable[element - 1].factor : 1;
}

using Triple = std::array<int, 3>;
// Sums of the factors of three elements.
constexpr double weakestTeam = 3, strongestTeam = 4.65, mediumTeam = 3.6, tolerance = 0.1;

std::vector<Triple> triplesAsStrongAs(double target) {
    const auto low = static_cast<float>(target - tolerance), high = static_cast<float>(target);
    std::vector<Triple> found;
    for (int i = 1; i <= Elements::count; ++i)
        for (int j = 1; j <= Elements::count; ++j)
            for (int k = 1; k <= Elements::count; ++k) {
                const auto sum = static_cast<float>(factorOf(i) + factorOf(j) + factorOf(k));
                if (sum >= low && sum <= high) found.push_back({i, j, k});
            }
    return found;
}

}  // namespace

std::string Elements::nameOfElement(int element) {
    return isElement(element) ? elementTable[element - 1].name : "";
}

std::string Elements::nameOfElement(const DBProductsLandInfo& habitat) {
    const std::string name = nameOfElement(habitat.element);
    return name.empty() ? habitat.name : name + " Habitat";
}

std::string Elements::nameOfRarity(int rarity) {
    const Rarity* row = rarityRow(rarity);
    return row ? row->name : "";
}

std::string Elements::getPackNameForProduct(int productId) {
    const int element = DBProductInfo::create(productId).element;
    return isElement(element) ? elementTable[element - 1].pack : "";
}

double Elements::factorForElement(int element, const std::string& elements) {
    return (factorOf(element) + factorOf(engine::toInt(elements.substr(0, elements.find(','))))) / 2;
}

double Elements::rarityFactorForProduct(const DBProductInfo* kind) {
    if (!kind) return 1;
    const float multiplier = static_cast<float>(TagManager::rarityFactorMultiplier()) / 100;
    return 1 + static_cast<double>(commonest - kind->rarity) * static_cast<double>(multiplier) / commonest;
}

int Elements::elementIdForLevel(int rank) {
    std::array<int, count> ids{};
    std::iota(ids.begin(), ids.end(), 1);
    std::ranges::sort(ids, {}, factorOf);
    return ids[std::clamp(rank, 1, count) - 1];
}

int Elements::maxLevelOfElement(int element) {
    int highest = minHighestLevel;
    for (const DBMyFighter& fighter : DBMyFighter::teamMember(DBMyFighter::playersOwn, false))
        if (DBProductInfo::create(fighter.productid).element == element)
            highest = std::max(highest, fighter.fighter_level);
    return highest;
}

std::vector<int> Elements::lowHighRarityForType(int rarity) {
    const Rarity* row = rarityRow(rarity);
    return row ? std::vector{row->low, row->high} : std::vector<int>{};
}

std::string Elements::getProbabilityRangeOfRarity(int rarity) {
    const Rarity* row = rarityRow(rarity);
    return row ? std::to_string(row->low) + "," + std::to_string(row->high) : "";
}

int Elements::rarityIypeForProbability(int value) {
    for (int rarity = 1; rarity < commonest; ++rarity)
        if (value >= rarityRow(rarity)->low && value <= rarityRow(rarity)->high) return rarity;
    return commonest;
}

int Elements::getFightTurnfromRarityType(int rarity) {
    return rarityRow(rarityRow(rarity) ? rarity : commonest)->turns;
}

int Elements::getFightTurnfromProbality(int value) {
    return getFightTurnfromRarityType(getProductRarityfromProbality(value));
}

int Elements::candyIdForElementId(int element) {
    return isElement(element) ? elementTable[element - 1].candy : element;
}

std::string Elements::eggNameForElementId(int element) {
    const std::string name =
        "nursery-egg-candy-element-id-" + std::to_string(candyIdForElementId(element)) + ".png";
    return isImageExistInProject(name) ? name : "default-egg.png";
}

int Elements::SPProductStageIdForCandyElementId(int element) {
    return isElement(element) ? elementTable[element - 1].stageArt : plainStageArt;
}

int Elements::SPProductGlowIdForCandyElementId(int element) {
    return SPProductStageIdForCandyElementId(element) + fromStageToGlow;
}

std::vector<int> Elements::getProductLeagueFinish(int league) {
    constexpr int leaguesPerRound = 7, firstRisingLeague = 15, passesBeforeMedium = 3;
    constexpr double risePerLeague = 0.02;
    const int leagues = league + leaguesPerRound * engine::Settings::getInt("totalLeagueCompleted");
    const double wanted =
        std::min(weakestTeam + risePerLeague * (leagues - firstRisingLeague), strongestTeam);
    auto target = static_cast<double>(static_cast<float>(std::round(wanted * 100) / 100));

    std::vector<Triple> triples;
    for (int pass = 1; (triples = triplesAsStrongAs(target)).empty(); ++pass)
        target = pass == passesBeforeMedium ? mediumTeam : target - tolerance;

    std::vector<int> team;
    for (const int element : triples[engine::Random::system() % triples.size()]) {
        auto kinds = DBProductInfo::getElementaLALLProducts(element, 0);
        if (kinds.empty()) kinds = DBProductInfo::getElementaLALLProducts(fire, 0);
        if (!kinds.empty()) team.push_back(kinds[engine::Random::system() % kinds.size()].productid);
    }
    return team;
}
