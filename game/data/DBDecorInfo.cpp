#include "game/data/DBDecorInfo.h"

#include <algorithm>

#include "engine/core/Random.h"
#include "game/data/DBActiveDecor.h"
#include "game/data/DBProductInfo.h"

namespace {

constexpr int highestLevelWithoutDecorations = 45, levelsAboveLastDecoration = 10;
constexpr int themesWithoutBonus[] = {0, 99, 400, 450, 500, 975, 981, 985, 987, 998, 999};
constexpr int firstBonusKind = 1001, lastBonusKind = 9999, fallbackBonus = 35;
constexpr size_t maxBonusesPerList = 100;
constexpr int housePrices[] = {3, 5, 25, 50, 100}, laterHousePrice = 200;

std::vector<DBDecorInfo> levelDecorations() {
    auto list =
        DBDecorInfo::allWhere([](const auto& info) { return info.themeid == DBDecorInfo::levelDecoration; });
    std::ranges::stable_sort(list, {}, &DBDecorInfo::c3);
    return list;
}

std::vector<int> bonusDecorations(int level) {
    auto list = DBDecorInfo::allWhere([level](const auto& info) {
        return std::ranges::count(themesWithoutBonus, info.themeid) == 0 && info.buy_bucks > 0 &&
               info.special > 0 && info.special <= level;
    });
    std::ranges::stable_sort(list, {}, [](const auto& info) { return std::pair{-info.c2, info.special}; });
    std::vector<int> ids;
    for (const DBDecorInfo& info : list)
        if (ids.size() < maxBonusesPerList) ids.push_back(info.decorid);
    return ids;
}

std::vector<int> bonusKinds(int level) {
    std::vector<int> ids;
    for (const DBProductInfo& kind : DBProductInfo::getElementaLALLProducts(0, 0))
        if (ids.size() < maxBonusesPerList && kind.level > 0 && kind.level <= level &&
            kind.productid >= firstBonusKind && kind.productid <= lastBonusKind)
            ids.push_back(kind.productid);
    return ids;
}

}  // namespace

void DBDecorInfo::setDefaultValue() {
    *this = {};
    category = "No Cat";
    name = "NO Name";
}

DBDecorInfo DBDecorInfo::create(int key, bool byElement) {
    if (!byElement) return create(key);
    for (const DBDecorInfo& info : all())
        if (info.c4 == key) return info;
    return create();
}

int DBDecorInfo::highestProductLevel() {
    const std::vector<DBDecorInfo> decorations = levelDecorations();
    if (decorations.empty()) return highestLevelWithoutDecorations;
    int highest = decorations.back().c3 + levelsAboveLastDecoration;
    for (auto decoration = decorations.rbegin(); decoration != decorations.rend(); ++decoration) {
        if (DBActiveDecor::numberOfDecorid(decoration->decorid) > 0) break;
        highest = decoration->c3;
    }
    return highest;
}

int DBDecorInfo::updateProductLevelDecorId(int dragonLevel) {
    const std::vector<DBDecorInfo> decorations = levelDecorations();
    const auto decoration = std::ranges::find(decorations, dragonLevel, &DBDecorInfo::c3);
    return decoration == decorations.end() ? 0 : decoration->decorid;
}

int DBDecorInfo::leagueBonusDecorWithLebel(int level) {
    std::vector<int> candidates = bonusDecorations(level);
    std::ranges::copy(bonusKinds(level), std::back_inserter(candidates));
    return candidates.empty() ? fallbackBonus : candidates[engine::Random::system() % candidates.size()];
}

int DBDecorInfo::housePrice(int index) {
    return index >= 0 && index < std::ssize(housePrices) ? housePrices[index] : laterHousePrice;
}
