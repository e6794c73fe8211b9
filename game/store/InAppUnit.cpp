#include "game/store/InAppUnit.h"

#include <algorithm>
#include <cmath>
#include <iomanip>
#include <sstream>

#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/store/StoreCatalogue.h"

using namespace engine;

namespace {

constexpr const char* standInUnit = "pack2";
constexpr std::pair<const char*, int> standardKinds[] = {{"pack", 10}, {"chest", 10}, {"bucks", 6}};
constexpr int packFigure = 7921, chestFigure = 7922;
constexpr double rateWithoutCents = 50;  // a currency with this many units to the dollar or more has no cents

InAppUnit::List selectedUnits;

std::string withDecimals(double number, int decimals) {
    std::ostringstream text;
    text.imbue(std::locale::classic());
    text << std::fixed << std::setprecision(decimals) << number;
    return text.str();
}

// Returns the percentage without decimals. The small addition prevents 29 of 100 from becoming 28.
int percentOf(double part, double whole) {
    constexpr double rounding = 1e-9, most = 1e6;
    return part > 0 && whole > 0 ? static_cast<int>(std::min(part / whole * 100 + rounding, most)) : 0;
}

}  // namespace

InAppUnit* InAppUnit::createInAppUnitNormal(const std::string& id) {
    if (InAppUnit* unit = StoreCatalogue::shared().find(id)) return unit;
    PLOMFirebaseManager::sendAnalyticsEvent("inAppPlistData_strInAppKey " + id, "0", "0", 1);
    return StoreCatalogue::shared().find(standInUnit);
}

InAppUnit::List InAppUnit::loadInAppForList(std::string_view commaList) {
    return loadInAppForList(componentsSeparatedByString(commaList, ","));
}

InAppUnit::List InAppUnit::loadInAppForList(const std::vector<std::string>& ids) {
    List list;
    for (const std::string& id : ids) {
        if (StoreCatalogue::shared().isDamaged(id)) continue;
        if (InAppUnit* unit = createInAppUnitNormal(id)) list.push_back(unit);
    }
    if (Random::system() % 2 != 0) std::ranges::reverse(list);
    return list;
}

InAppUnit::List InAppUnit::loadInAppOfKinds(std::initializer_list<std::string_view> kinds) {
    std::vector<std::string> ids;
    for (const auto& [word, count] : standardKinds)
        if (std::ranges::count(kinds, word) > 0)
            for (int number = 1; number <= count; ++number) ids.push_back(word + std::to_string(number));
    return loadInAppForList(ids);
}

InAppUnit* InAppUnit::randomOf(const List& units) {
    return units.empty() ? nullptr : units[Random::system() % units.size()];
}

InAppUnit::List InAppUnit::loadAllInApp() {
    return StoreCatalogue::shared().all();
}

InAppUnit* InAppUnit::loadInAppForProductIdentifier(std::string_view storeIdentifier) {
    for (InAppUnit* unit : loadAllInApp())
        if (unit->identifier == storeIdentifier) return unit;
    return nullptr;
}

void InAppUnit::loadSelectedInappUnit() {
    selectedUnits = loadInAppOfKinds({"pack", "chest", "bucks"});
    if (InAppUnit* unit = createInAppUnitNormal(GameApplication::sharedApplication()->selectedInAppUnitId))
        selectedUnits.push_back(unit);
}

std::string InAppUnit::getInappIdsBetween(int first, int end) {
    std::string joined;
    for (int i = std::max(first, 0); i < std::min(end, static_cast<int>(selectedUnits.size())); ++i)
        joined += (joined.empty() ? "" : ";") + selectedUnits[i]->identifier;
    return joined;
}

void InAppUnit::updateAllInAppUnit(const std::string& storeIdentifier, const std::string& currency,
                                   float amount) {
    if (currency.empty() || currency == "0" || currency == "USD") return;
    for (InAppUnit* unit : loadAllInApp()) {
        if (unit->identifier != storeIdentifier || unit->hasLocalPrice()) continue;
        unit->currencyCode = currency;
        unit->localPrice = withDecimals(amount, amount >= rateWithoutCents * toDouble(unit->price) ? 0 : 2);
    }
}

int InAppUnit::getInAppBonusPercentage(const InAppUnit* unit, int resourceId) {
    const int normal = Resources::getAmountResource(unit->normalRewardList, resourceId);
    return percentOf(Resources::getAmountResource(unit->rewardList, resourceId) - normal, normal);
}

int InAppUnit::getInAppPriceDiscountPercentage(const InAppUnit* unit) {
    const double full = toDouble(unit->fullPrice);
    return percentOf(full - toDouble(unit->price), full);
}

std::string InAppUnit::getOriginalLocalPrice(int discountPercent, float amount) {
    const int paidPercent = std::abs(100 - discountPercent);
    return withDecimals(paidPercent == 0 ? amount : 100.0 / paidPercent * amount, 2);
}

bool InAppUnit::isFirstTimePurchase() {
    return TagManager::getFirstTimePurchaseBonusEnable() && !PlayerState::hasPurchased();
}

bool InAppUnit::isBattlePass() const {
    return unitId == GameApplication::sharedApplication()->royalPassUnitId;
}

ResourceList InAppUnit::grantedList(bool allowsDoubling) const {
    ResourceList granted = rewardList;
    return allowsDoubling && isDoubled() ? granted += rewardList : granted;
}

int InAppUnit::gems() const {
    return Resources::getAmountResource(rewardList, ResourceId::bucks);
}

bool InAppUnit::hasLocalPrice() const {
    return localPrice != "0" && !currencyCode.empty() && currencyCode != "0";
}

bool InAppUnit::isDiscounted() const {
    return toDouble(fullPrice) > toDouble(price);
}

std::string InAppUnit::priceText() const {
    return hasLocalPrice() ? currencyCode + " " + localPrice : "$" + price;
}

std::string InAppUnit::oldPriceText() const {
    if (!hasLocalPrice()) return "$" + fullPrice;
    return currencyCode + " " +
           getOriginalLocalPrice(getInAppPriceDiscountPercentage(this), toFloat(localPrice));
}

int InAppUnit::offerPercentage() const {
    const int bonus = getInAppBonusPercentage(this, ResourceId::bucks);
    if (!isDiscounted()) return bonus;
    const bool isSpecialPack =
        unitId.find("special") != std::string::npos && unitId.find("pack") != std::string::npos;
    if (bonus < 1 || isSpecialPack) return getInAppPriceDiscountPercentage(this);
    const double worth =
        toDouble(fullPrice) * gems() / Resources::getAmountResource(normalRewardList, ResourceId::bucks);
    return percentOf(worth - toDouble(price), worth);
}

int InAppUnit::checkAnimationId() {
    const bool isOn = TagManager::getIsAnimationInAppEnabled() != 0 || GameApplication::isTestMode();
    animationId = !isOn                         ? 0
                  : unitId.starts_with("pack")  ? packFigure
                  : unitId.starts_with("chest") ? chestFigure
                                                : 0;
    return animationId;
}
