#include "game/store/StoreCatalogue.h"

#include <algorithm>
#include <optional>

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/files/PropertyList.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GemPrice.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/app/ValueMapFromJSON.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Resources.h"

using namespace engine;

namespace {

enum Field {
    name,
    price,
    contents,
    kind,
    fullPrice,
    normalContents,
    reservedNumber,
    reservedFlag,
    fieldCount
};
enum Piece { gems, coins, foods, dragon, evolutionMaterial, maxPieces };

constexpr const char* contentsOfUnknownKind = "1,100";             // 100 coins
constexpr int largestAmount = 100'000'000, highestPrice = 10'000;  // larger numbers mean damaged data

bool isAmount(const std::string& text) {
    const int amount = toInt(text, -1);
    return amount >= 0 && amount <= largestAmount &&
           text.find_first_not_of("0123456789 ") == std::string::npos;
}

bool isPrice(const std::string& text) {
    const double dollars = toDouble(text, -1);
    return dollars >= 0 && dollars <= highestPrice &&
           text.find_first_not_of("0123456789. ") == std::string::npos;
}

// Converts an amount, or amounts separated by hyphens, to the text of a resource list. Returns an empty text
// when the input is invalid.
std::string getAmountValue(const std::string& text, const InAppUnit& unit) {
    const auto pieces = componentsSeparatedByWord(text, "-");
    if (!std::ranges::all_of(pieces, isAmount)) return {};
    if (pieces.size() == 1) {
        const int amount = toInt(text);
        if (unit.isKind("coins")) return ResourceList(ResourceId::coins, amount).text();
        if (unit.isKind("bucks")) return ResourceList(ResourceId::bucks, amount).text();
        return unit.isKind("foods") ? ResourceList(ResourceId::foods, amount).text() : contentsOfUnknownKind;
    }
    if (pieces.size() <= dragon || pieces.size() > maxPieces) return {};
    ResourceList pairs{{ResourceId::bucks, toInt(pieces[gems])},
                       {ResourceId::coins, toInt(pieces[coins])},
                       {ResourceId::foods, toInt(pieces[foods])}};
    if (pieces.size() > evolutionMaterial)
        pairs.emplace_back(ResourceId::evolutionMaterial, toInt(pieces[evolutionMaterial]));
    return pairs.text();
}

std::optional<InAppUnit> readUnit(const std::string& id, const std::string& text) {
    const auto fields = componentsSeparatedByWord(text, ",");
    if (fields.size() < fieldCount || !isPrice(fields[price])) return {};
    InAppUnit unit;
    unit.unitId = id;
    unit.displayName = fields[name];
    unit.kind = fields[kind];
    unit.price = fields[price];
    unit.fullPrice = isPrice(fields[fullPrice]) ? fields[fullPrice] : unit.price;
    unit.identifier = Config::sharedManager()->storePackageId + "." + unit.kind + unit.price;
    unit.rewardList = getAmountValue(fields[contents], unit);
    unit.normalRewardList = getAmountValue(fields[normalContents], unit);
    if (unit.rewardList.empty()) return {};
    if (unit.normalRewardList.empty()) unit.normalRewardList = unit.rewardList;
    if (PlayerState::bucksOnlyPrices)
        for (std::string* list : {&unit.rewardList, &unit.normalRewardList})
            *list = getBucksOnlyPrice(*list, 0).text();
    const auto pieces = componentsSeparatedByWord(fields[contents], "-");
    if (pieces.size() > dragon && toInt(pieces[dragon]) != 0) unit.productId = toInt(pieces[dragon]);
    if (unit.productId != -1 && DBProductInfo::getProductInfo(unit.productId).productid == 0) return {};
    unit.reservedNumber = toInt(fields[reservedNumber]);
    unit.reservedFlag = toInt(fields[reservedFlag]) != 0;
    unit.picturePath = inAppPurchasePath + id + ".png";
    const char* box = unit.isKind("chest") ? "chest" : unit.isKind("bucks") ? "bucks" : "pack";
    unit.boxPicturePath = inAppPurchasePath + box + "-extention.png";
    return unit;
}

ValueMap remoteOverrides() {
    const std::string text = TagManager::getInAppPurchaseNewValue();
    if (text == "0") return {};
    ValueMap overrides = ValueMapFromJSON::getValueMapFromJsonString(text);
    if (overrides.empty()) logLine("The remote catalogue names no unit");
    return overrides;
}

}  // namespace

StoreCatalogue& StoreCatalogue::shared() {
    static StoreCatalogue catalogue(
        PropertyList::read(Config::sharedManager()->gtmContainerFile)["inapppurchasenew"].asMap(),
        remoteOverrides());
    return catalogue;
}

StoreCatalogue::StoreCatalogue(const ValueMap& packaged, const ValueMap& overrides) {
    if (packaged.empty()) logLine("The store's catalogue is empty");
    for (const auto& [id, text] : packaged) {
        std::optional<InAppUnit> unit;
        if (const auto remote = overrides.find(id); remote != overrides.end()) {
            unit = readUnit(id, remote->second.asText());
            if (!unit) logLine("The remote text of the store unit {} is damaged", id);
        }
        if (!unit) unit = readUnit(id, text.asText());
        if (!unit) {
            logLine("The store unit {} is damaged and not for sale", id);
            damaged.insert(id);
            continue;
        }
        unit->displayName = componentsSeparatedByWord(text.asText(), ",")[name];
        units.emplace(id, std::move(*unit));
    }
}

InAppUnit* StoreCatalogue::find(const std::string& id) {
    const auto found = units.find(id);
    return found == units.end() ? nullptr : &found->second;
}

InAppUnit::List StoreCatalogue::all() {
    InAppUnit::List list;
    for (auto& [id, unit] : units) list.push_back(&unit);
    return list;
}
