#include "game/market/DragonCare.h"

#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/Breeding.h"
#include "game/data/BuildingData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/data/WithinReach.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/Goal.h"
#include "game/park/BreedLab.h"
#include "game/park/Nursery.h"
#include "game/park/Product.h"
#include "game/park/ProductLand.h"
#include "game/store/PiggyBankManager.h"
#include "game/ui/RewardQueue.h"

namespace DragonCare {
namespace {

// A sale refunds the food for this many level-ups, and this share of the gems paid for evolutions.
constexpr int levelUpsRefunded = 5;
constexpr float evolutionShareRefunded = 0.6f;
constexpr int piggyBankGems = 3, reportedTier = 2;

bool canPay(const ResourceList& price) {
    return Resources::sharedManager()->checkResourceAvailable(price, false);
}

// The table's prices in evolution material are charged in gems.
int gemsFor(const DBFighterEvolve& tier) {
    return Resources::getAmountResource(tier.price, ResourceId::evolutionMaterial);
}

// Returns the gems paid for the dragon's evolutions, or their current prices if nothing was recorded.
int gemsPaidFor(const ProductData& dragon) {
    int gems = Resources::getAmountResource(dragon.myProduct.cost, ResourceId::bucks);
    if (gems > 0) return gems;
    for (int tier = 1; tier <= dragon.myProduct.my_tier; ++tier)
        gems += gemsFor(DBFighterEvolve::create(tier, dragon.productInfo.rarity));
    return gems;
}

void addLevel(DBMyFighter& fighter, const DBFighterUpdate& gain) {
    ++fighter.fighter_level;
    fighter.power += gain.power;
    fighter.attack += gain.attack;
    fighter.defence += gain.defence;
    fighter.health += gain.health;
    fighter.speed += gain.speed;
}

void addTier(DBMyFighter& fighter, const DBFighterEvolve& tier) {
    fighter.power += tier.power_bonus;
    fighter.attack += tier.attack_bonus;
    fighter.defence += tier.defence_bonus;
    fighter.health += tier.health_bonus;
    fighter.speed += tier.speed_bonus;
}

// grow and growIntoNextTier change only the record in memory.
void grow(ProductData& dragon) {
    ++dragon.myProduct.my_level;
    addLevel(dragon.myFighter, dragon.fighterUpdate);
    dragon.setFighterUpdatePrice();
}

void growIntoNextTier(ProductData& dragon) {
    ++dragon.myProduct.my_tier;
    dragon.setUpdateInfo();
    addTier(dragon.myFighter, dragon.fighterEvolve);
    grow(dragon);
}

bool save(const ProductData& dragon) {
    return dragon.myProduct.updateDatabase() && dragon.myFighter.updateDatabase();
}

Strength strengthOf(const ProductData& dragon) {
    const DBMyFighter& fighter = dragon.myFighter;
    return {dragon.fighterEvolve.level_cap, fighter.power, fighter.health, fighter.attack, fighter.defence};
}

}  // namespace

int maxLevel(const ProductData& dragon) {
    return DBFighterEvolve::create(dragon.productInfo.max_tier, dragon.productInfo.rarity).level_cap;
}

Step nextStep(const ProductData& dragon) {
    const int level = dragon.myProduct.my_level;
    if (level < dragon.fighterEvolve.level_cap) return Step::levelUp;
    if (level >= maxLevel(dragon)) return Step::maxLevel;
    return dragon.myProduct.my_tier < dragon.productInfo.max_tier ? Step::evolution : Step::none;
}

bool canGuideToNextStep(const ProductData& dragon) {
    const Step step = nextStep(dragon);
    if (step != Step::evolution) return step == Step::levelUp;
    const auto evolution = nextEvolution(dragon);
    return evolution && isWithinReach(0, evolution->price());
}

// --- feeding ---

ResourceList LevelPrice::list() const {
    return {{ResourceId::foods, food}, {ResourceId::coins, coins}};
}

LevelPrice levelUpPrice(const ProductData& dragon) {
    const int divisor = TagManager::getBuyCostMultiplier();
    const auto charged = [&](int resource) {
        const int amount = Resources::getAmountResource(dragon.updatePrice, resource);
        return divisor < 1
                   ? amount
                   : static_cast<int>(static_cast<float>(amount) * (1.f / static_cast<float>(divisor)));
    };
    return {charged(ResourceId::foods), charged(ResourceId::coins)};
}

bool levelUp(ProductData& dragon, const LevelPrice& price) {
    if (nextStep(dragon) != Step::levelUp || !canPay(price.list())) return false;
    const int levelBefore = dragon.myFighter.fighter_level;
    const bool isPaid = Trade::pay(price.list(), {}, [&] {
        grow(Trade::change(dragon));
        if (!save(dragon)) return false;
        DailyTaskData::currentDailyTaskComplete(DailyTaskType::raiseDragon);
        Goal::checkGoalCompletion(GoalType::raiseDragon, std::to_string(dragon.productInfo.productid) + "," +
                                                             std::to_string(dragon.myProduct.my_level));
        Goal::checkGoalCompletion(GoalType::raiseSeveral, "0");
        RoyalPassManager::checkGoalComplition(PassGoalType::dragonLevelUp, 1);
        RoyalPassManager::checkGoalComplition(PassGoalType::elementLevelUp, 1, dragon.productInfo.element);
        return true;
    });
    if (!isPaid) return false;
    ResourceEventsManager::getInstance()->addEventForFood("gaeFoodSpend", "ProductUpgrade",
                                                          std::to_string(levelBefore), price.food);
    return true;
}

// --- evolving ---

ResourceList Evolution::price() const {
    return gems > 0 ? ResourceList(ResourceId::bucks, gems) : ResourceList();
}

std::optional<Evolution> nextEvolution(const ProductData& dragon) {
    ProductData evolved = dragon;
    growIntoNextTier(evolved);
    if (evolved.fighterEvolve.fighter_evolve_id == 0) return std::nullopt;
    return Evolution{gemsFor(evolved.fighterEvolve), strengthOf(dragon), strengthOf(evolved)};
}

bool evolve(ProductData& dragon) {
    const auto evolution = nextEvolution(dragon);
    if (nextStep(dragon) != Step::evolution || !evolution || !canPay(evolution->price())) return false;
    const bool isPaid =
        Trade::pay(evolution->price(), {"ProductEvolve", std::to_string(dragon.myProduct.my_tier)}, [&] {
            const int gemsPaid = gemsPaidFor(dragon) + evolution->gems;
            growIntoNextTier(Trade::change(dragon));
            dragon.myProduct.cost = ResourceList(ResourceId::bucks, gemsPaid).text();
            if (!save(dragon)) return false;
            Goal::checkGoalCompletion(GoalType::raiseSeveral, "0");
            DailyTaskData::currentDailyTaskComplete(DailyTaskType::evolveDragon);
            PiggyBankManager::addGemsInPiggyBankGems(piggyBankGems, PiggyBankRewardType::evolution);
            return true;
        });
    if (!isPaid) return false;
    PLOMFirebaseManager::sendAnalyticsEvent("ProductEvolve", "ProductEvolve",
                                            "Cost_" + evolution->price().text());
    if (dragon.myProduct.my_tier == reportedTier)
        PLOMFirebaseManager::sendAnalyticsEvent("gaeSecondEvolveComplete",
                                                std::to_string(ProductData::getSecondEvolveCount()));
    return true;
}

// --- selling ---

ResourceList Refund::list() const {
    ResourceList pairs{ResourceId::foods, food};
    if (gems > 0) pairs.emplace_back(ResourceId::bucks, gems);
    return pairs;
}

Refund refund(const ProductData& dragon) {
    return {levelUpsRefunded * Resources::getAmountResource(dragon.updatePrice, ResourceId::foods),
            static_cast<int>(static_cast<float>(gemsPaidFor(dragon)) * evolutionShareRefunded)};
}

bool sell(const ProductData& dragon) {
    const int index = ProductData::getObjectAtIndex(dragon);
    if (index < 0) return false;
    const auto habitat = ProductLandData::getProductLandData(dragon);
    const bool isSold = Trade::grant(refund(dragon).list(), {}, [&] {
        RewardQueue::forgetJigsawPrize(dragon.myProduct.productid, dragon.myProduct.my_productid);
        if (Breeding::isParent(dragon)) BreedLab::finishCrossBreed();
        if (habitat && habitat->node) habitat->node->removeMovingProduct(index);
        ProductData::removeProductData(index, false);
    });
    if (!isSold) return false;
    if (dragon.node) dragon.node->removeFromParent();
    for (const auto& nursery : IslandRecords::nurseries)
        if (nursery->node) nursery->node->loadInventoryProduct();
    return true;
}

}  // namespace DragonCare
