#include "game/data/ProductData.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/data/BuildingData.h"
#include "game/data/DBSkillInfo.h"
#include "game/data/FighterAttributes.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlayerState.h"
#include "game/data/ProductLandData.h"
#include "game/data/Trade.h"

namespace {

const char* const fighterNames[] = {"Soi", "MiKe", "Gigi", "Furu", "Kuku", "Mikeey"};

// A new fighter starts with the first skill of its kind; the others are unlocked later.
std::string firstSkillsOf(int productId) {
    std::string skills;
    for (const DBSkillInfo& skill : DBSkillInfo::skillsForProduct(productId)) {
        const int id = skill.skillid ? skill.skillid : DBSkillInfo::defaultSkill;
        skills += (skills.empty() ? "" : ",") + std::to_string(id) + (skills.empty() ? "-1" : "-0");
    }
    return skills;
}

bool hasThreeSkills(const std::string& skills) {
    const auto entries = componentsSeparatedByString(skills, ",");
    return entries.size() == 3 && std::ranges::all_of(entries, [](const std::string& entry) {
               const auto idAndLevel = componentsSeparatedByString(entry, "-");
               return idAndLevel.size() == 2 && engine::toInt(idAndLevel[0]) != 0;
           });
}

DBMyFighter insertFighter(const DBProductInfo& kind, const DBFighterInfo& info, int myProductId, int level,
                          DBMyFighter::Ownership ownership, int battleId, int wave) {
    const auto attributes = FighterAttributes::create(kind, info, level);
    auto fighter = DBMyFighter::create();
    fighter.my_productid = myProductId;
    fighter.productid = kind.productid;
    fighter.battleid = battleId;
    fighter.fighter_name = fighterNames[engine::Random::system() % std::size(fighterNames)];
    fighter.fighter_level = level;
    fighter.power = attributes.power;
    fighter.attack = attributes.attack;
    fighter.defence = attributes.defence;
    fighter.health = attributes.maxHealth;
    fighter.speed = attributes.speed;
    fighter.skills = firstSkillsOf(info.productid);
    fighter.ownership = ownership;
    fighter.c1 = std::to_string(wave);
    fighter.insertIntoDatabase();
    return fighter;
}

template <class Test>
ProductData::List dragonsWhere(Test test) {
    ProductData::List result;
    std::ranges::copy_if(IslandRecords::activeProducts, std::back_inserter(result),
                         [&test](const auto& dragon) { return test(*dragon); });
    return result;
}

// The index of the first hatched dragon that passes the test; `otherwise` when none does.
template <class Test>
int indexWhere(Test test, int otherwise) {
    const auto& dragons = IslandRecords::activeProducts;
    const auto found = std::ranges::find_if(dragons, [&test](const auto& dragon) { return test(*dragon); });
    return found == dragons.end() ? otherwise : static_cast<int>(found - dragons.begin());
}

template <class Test>
ProductData::Pointer dragonWhere(Test test) {
    const int position = indexWhere(test, -1);
    return position < 0 ? nullptr : IslandRecords::activeProducts[position];
}

// While the player has no more dragons than a team, a new one takes the lowest free place in the teams of both
// campaigns. Later, the place of a sold dragon stays free for a strong one.
void joinTeams(ProductData& dragon) {
    for (const int team : {1, 2}) {
        std::vector<bool> taken(TagManager::maxFighterInTeam(team));
        if (IslandRecords::activeProducts.size() > taken.size()) continue;
        for (const auto& member : ProductData::getFighterList(team)) {
            const int place = member->myFighter.getFighterOrder(team) - 1;
            if (place >= 0 && place < std::ssize(taken)) taken[place] = true;
        }
        const auto free = std::ranges::find(taken, false);
        if (free != taken.end())
            dragon.myFighter.addFighterInTeam(team, static_cast<int>(free - taken.begin()) + 1);
    }
}

}  // namespace

// ---------------------------------------------------------------- records

ProductData::Pointer ProductData::create(int key, bool owned) {
    if (owned) return create(DBMyProduct::create(key));
    auto record = std::make_shared<ProductData>();
    record->myFighter = DBMyFighter::create(key, true);
    record->readKind();
    return record;
}

ProductData::Pointer ProductData::create(DBMyProduct row) {
    auto record = std::make_shared<ProductData>();
    record->myFighter = DBMyFighter::create(row.my_productid, false);
    record->myProduct = std::move(row);
    record->readKind();
    record->setUpdateInfo();
    return record;
}

void ProductData::readKind() {
    fighterInfo = DBFighterInfo::getFighterInfo(myFighter.productid);
    productInfo = DBProductInfo::getProductInfo(myFighter.productid);
    if (fighterInfo.skills != "0" && hasThreeSkills(myFighter.skills)) return;
    const std::string skills = firstSkillsOf(fighterInfo.productid);
    if (skills == myFighter.skills) return;
    myFighter.skills = skills;
    myFighter.updateDatabase();
}

void ProductData::setUpdateInfo() {
    fighterUpdate = DBFighterUpdate::create(myProduct.my_tier, productInfo.rarity);
    fighterEvolve = DBFighterEvolve::create(myProduct.my_tier, productInfo.rarity);
    setFighterUpdatePrice();
}

// ---------------------------------------------------------------- the player's dragons

void ProductData::reloadProductData() {
    IslandRecords::activeProducts.clear();
    IslandRecords::eggProducts.clear();
    for (auto& row : DBMyProduct::select("WHERE screenid=?", PlayerState::currentScreenId()))
        add(std::move(row));
}

// Dragons of kinds that aren't listed stay in the save but aren't shown.
ProductData::Pointer ProductData::add(DBMyProduct row) {
    if (DBProductInfo::getProductInfo(row.productid).productid == 0) return nullptr;
    auto record = create(std::move(row));
    if (record->productInfo.productid == 0) return nullptr;
    const bool egg = record->myProduct.my_level < 1;
    (egg ? IslandRecords::eggProducts : IslandRecords::activeProducts).push_back(record);
    return record;
}

void ProductData::restoreProduct() {
    for (std::size_t index = 0; index < IslandRecords::activeProducts.size(); ++index) makeFigure(index);
}

bool ProductData::createProductInDatabase(int productId, bool egg, int level, const std::string& place) {
    const auto kind = DBProductInfo::getProductInfo(productId);
    const auto info = DBFighterInfo::create(productId);
    if (kind.productid == 0 || PlayerState::currentScreenId() == 0) return false;

    auto row = DBMyProduct::create();
    row.productid = productId;
    row.screenid = PlayerState::currentScreenId();
    row.my_name = info.name;
    const auto& nurseries = IslandRecords::nurseries;
    const int nurseryIndex = IslandRecords::eggNurseryIndex;
    const bool hasNursery = nurseryIndex >= 0 && nurseryIndex < std::ssize(nurseries);
    if (egg) {
        if (place.empty() && !hasNursery) return false;
        row.time_stamp = getTime();
        row.c1 = !place.empty() ? place
                                : std::to_string(nurseries[nurseryIndex]->activeDecor.active_decorid) + "," +
                                      std::to_string(nurseries[nurseryIndex]->freeSlotIndex());
    } else {
        row.my_level = level;
    }

    Pointer record;
    const bool saved = Trade::write([&] {
        if (!row.insertIntoDatabase()) return false;
        insertFighter(kind, info, row.my_productid, level, DBMyFighter::playersOwn, 0, 0);
        Trade::change(egg ? IslandRecords::eggProducts : IslandRecords::activeProducts);
        record = add(std::move(row));
        if (!record) return false;
        if (!egg) joinTeams(*record);
        return true;
    });
    if (!saved || !IslandRecords::islandSceneReady) return saved;

    if (!egg) {
        makeFigure(IslandRecords::activeProducts.size() - 1);
    } else if (hasNursery) {
        Trade::afterCommit([record, nursery = nurseries[nurseryIndex]] { showEgg(record, *nursery); });
    }
    return true;
}

void ProductData::removeProductData(int index, bool egg) {
    List& list = egg ? IslandRecords::eggProducts : IslandRecords::activeProducts;
    if (index < 0 || index >= std::ssize(list)) return;
    const Pointer record = list[index];
    const bool removed = Trade::write([&] {
        DBMyProduct::deleteDatabase(record->myProduct.my_productid);
        DBMyFighter::deleteDatabase(record->myFighter.my_fighterid);
        if (!egg) Trade::onRollback([index] { renumberFigures(index); });
        Trade::change(list).erase(list.begin() + index);
    });
    if (removed && !egg) renumberFigures(index);
}

// ---------------------------------------------------------------- looking dragons up

int ProductData::getObjectAtIndex(const ProductData& dragon) {
    const int id = dragon.myProduct.my_productid;
    return indexWhere([id](const auto& each) { return each.myProduct.my_productid == id; }, -1);
}

int ProductData::getProductDataIndex(const ProductData& dragon) {
    return std::max(0, getObjectAtIndex(dragon));
}

int ProductData::getProductDataIndex(int position, const List& list) {
    return position >= 0 && position < std::ssize(list) ? getProductDataIndex(*list[position]) : 0;
}

int ProductData::getProductDataIndex(int productId, int myProductId) {
    return indexWhere(
        [=](const auto& each) {
            return each.myProduct.productid == productId && each.myProduct.my_productid == myProductId;
        },
        -1);
}

ProductData::Pointer ProductData::getProductData(int myProductId) {
    return dragonWhere([=](const auto& each) { return each.myProduct.my_productid == myProductId; });
}

ProductData::Pointer ProductData::getProductDataForProductId(int productId) {
    return dragonWhere([=](const auto& each) { return each.myProduct.productid == productId; });
}

const ProductData::List& ProductData::allActiveProductData() {
    return IslandRecords::activeProducts;
}

ProductData::List ProductData::allActiveProductData(int element, int star) {
    return dragonsWhere([=](const auto& each) {
        return each.productInfo.element == element && each.productInfo.star == star;
    });
}

ProductData::List ProductData::allActiveProductDataForElemental(int element) {
    return dragonsWhere([=](const auto& each) { return each.productInfo.element == element; });
}

ProductData::List ProductData::allActiveProductDataForStar(int star) {
    return dragonsWhere([=](const auto& each) { return each.productInfo.star == star; });
}

ProductData::List ProductData::allActiveProductDataForProductId(int productId) {
    return dragonsWhere([=](const auto& each) { return each.productInfo.productid == productId; });
}

ProductData::List ProductData::allIventoryProductData() {
    return dragonsWhere([](const auto& each) { return !ProductLandData::getProductLandData(each); });
}

// Sorted by the places in the team, because battles use this order.
ProductData::List ProductData::getFighterList(int team) {
    const auto placeOf = [team](const auto& dragon) { return dragon->myFighter.getFighterOrder(team); };
    List members = dragonsWhere([=](const auto& each) { return each.myFighter.getFighterOrder(team) != -1; });
    std::ranges::stable_sort(members, {}, placeOf);
    return members;
}

ProductData::List ProductData::sortAllProductData(int order) {
    List dragons = IslandRecords::activeProducts;
    const auto byLevel = [](const Pointer& dragon) { return dragon->myProduct.my_level; };
    const auto byStar = [](const Pointer& dragon) { return dragon->productInfo.star; };
    if (order == 1)
        std::ranges::stable_sort(dragons, std::greater(), byLevel);
    else if (order == 2)
        std::ranges::stable_sort(dragons, std::greater(), byStar);
    else
        std::ranges::reverse(dragons);
    return dragons;
}

int ProductData::getAvarageProductLevel() {
    const auto& dragons = IslandRecords::activeProducts;
    const int sum = std::accumulate(dragons.begin(), dragons.end(), 0, [](int levels, const auto& each) {
        return levels + each->myProduct.my_level;
    });
    return dragons.empty() ? 0 : sum / static_cast<int>(dragons.size());
}

int ProductData::getHighestProductLevel() {
    int highest = 0;
    for (const Pointer& dragon : IslandRecords::activeProducts)
        highest = std::max(highest, dragon->myProduct.my_level);
    return highest;
}

int ProductData::getSecondEvolveCount() {
    return static_cast<int>(dragonsWhere([](const auto& each) { return each.myProduct.my_tier > 1; }).size());
}

// ---------------------------------------------------------------- opponents

ProductData::Pointer ProductData::createOpponentFighterInDatabase(int productId, int level, int battleId,
                                                                  int wave) {
    const auto kind = DBProductInfo::create(productId);
    const auto info = DBFighterInfo::create(productId);
    if (kind.productid == 0 || info.productid == 0) return nullptr;
    return create(insertFighter(kind, info, 0, level, DBMyFighter::opponent, battleId, wave).my_fighterid,
                  false);
}

ProductData::List ProductData::getOpponentFighterList() {
    List opponents;
    for (const auto& fighter : DBMyFighter::select("WHERE ownership=?", int(DBMyFighter::opponent)))
        opponents.push_back(create(fighter.my_fighterid, false));
    return opponents;
}
