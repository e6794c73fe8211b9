#include "game/data/DBProductInfo.h"

#include "engine/core/Random.h"
#include "game/app/GemPrice.h"
#include "game/data/Resources.h"

namespace {

const int listedCategory = 2;
const int gemsForCoinPrice = 20;

template <class Test>
std::vector<DBProductInfo> kindsWhere(Test test) {
    std::vector<DBProductInfo> kinds;
    for (const DBProductInfo& kind : DBProductInfo::getAllProductInfo())
        if (test(kind)) kinds.push_back(kind);
    return kinds;
}

// In both functions, 0 allows any value.
bool matches(int wanted, int value) {
    return wanted == 0 || wanted == value;
}
bool isUpTo(int levelLimit, const DBProductInfo& kind) {
    return levelLimit == 0 || kind.level <= levelLimit;
}

}  // namespace

void DBProductInfo::afterReading() {
    price = getBucksOnlyPrice(price, gemsForCoinPrice).text();
    price_unused = getBucksOnlyPrice(price_unused, 1).text();
}

const std::vector<DBProductInfo>& DBProductInfo::getAllProductInfo() {
    static DatabaseCache<std::vector<DBProductInfo>> cache(Databases::design);
    return cache.get(
        [] { return allWhere([](const auto& kind) { return kind.categoryid == listedCategory; }); });
}

DBProductInfo DBProductInfo::getProductInfo(int productId) {
    const DBProductInfo* kind = find(productId);
    return kind && kind->categoryid == listedCategory ? *kind : create();
}

std::vector<DBProductInfo> DBProductInfo::getLevelALLProducts(int levelLimit) {
    return kindsWhere([=](const auto& kind) { return isUpTo(levelLimit, kind); });
}

std::vector<DBProductInfo> DBProductInfo::getElementaLALLProducts(int element, int levelLimit) {
    return kindsWhere(
        [=](const auto& kind) { return matches(element, kind.element) && isUpTo(levelLimit, kind); });
}

std::vector<DBProductInfo> DBProductInfo::getStarLALLProducts(int star, int levelLimit) {
    return kindsWhere([=](const auto& kind) { return matches(star, kind.star) && isUpTo(levelLimit, kind); });
}

std::vector<DBProductInfo> DBProductInfo::getElementalWithStarALLProducts(int element, int star,
                                                                          int levelLimit) {
    return kindsWhere([=](const auto& kind) {
        return kind.element == element && kind.star == star && isUpTo(levelLimit, kind);
    });
}

std::vector<DBProductInfo> DBProductInfo::getALLProductOfLevel(int level) {
    return kindsWhere([=](const auto& kind) { return kind.level == level; });
}

std::vector<DBProductInfo> DBProductInfo::getRarityALLProducts(int rarity) {
    return kindsWhere([=](const auto& kind) { return kind.rarity == rarity; });
}

std::vector<DBProductInfo> DBProductInfo::getStarALLProducts(int star) {
    return kindsWhere([=](const auto& kind) { return kind.star == star; });
}

int DBProductInfo::todaysOfferProductWithLebel(int playerLevel) {
    const auto kinds = kindsWhere([=](const auto& kind) {
        const auto prices = ResourceList(kind.price);
        return playerLevel >= 0 && kind.level <= playerLevel && prices.size() == 1 &&
               prices[0].first == ResourceId::bucks && prices[0].second > gemsForCoinPrice;
    });
    return kinds.empty() ? -1 : kinds[engine::Random::system() % kinds.size()].productid;
}
