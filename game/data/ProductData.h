// A dragon with all its rows: one of the player's, an egg, or an opponent. There is only one record for each
// dragon, so changes are visible everywhere. Save a row after changing it.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "game/data/DBFighterEvolve.h"
#include "game/data/DBFighterInfo.h"
#include "game/data/DBFighterUpdate.h"
#include "game/data/DBMyFighter.h"
#include "game/data/DBMyProduct.h"
#include "game/data/DBProductInfo.h"

class NurseryData;
class Product;

class ProductData {
public:
    using Pointer = std::shared_ptr<ProductData>;
    using List = std::vector<Pointer>;

    // With `owned` the player's dragon by its `my_productid`, else any fighter by its `my_fighterid`.
    static Pointer create(int key, bool owned);
    // Updates fighterUpdate, fighterEvolve and updatePrice. Call it after an evolution and after a new level.
    void setUpdateInfo();
    void setFighterUpdatePrice() { updatePrice = myProduct.getUpdatePrice(); }

    // --- the player's dragons on the current island ---
    static void reloadProductData();
    static void restoreProduct();
    // Adds a dragon, or an egg at a place "nursery,slot"; if that is empty, in the nursery with
    // index eggNurseryIndex. False when the kind, island or nursery doesn't exist or saving fails; nothing is
    // added then.
    static bool createProductInDatabase(int productId, bool egg, int level, const std::string& place);
    static void removeProductData(int index, bool egg);

    // The dragon's index in the list of hatched dragons, found by its key. Without a match the first and
    // the last function return -1, the other two 0.
    static int getObjectAtIndex(const ProductData& dragon);
    static int getProductDataIndex(const ProductData& dragon);
    static int getProductDataIndex(int position, const List& list);
    static int getProductDataIndex(int productId, int myProductId);

    // Hatched dragons; null when there is none.
    static Pointer getProductData(int myProductId);
    static Pointer getProductDataForProductId(int productId);

    // Hatched dragons in list order.
    static const List& allActiveProductData();
    static List allActiveProductData(int element, int star);
    static List allActiveProductDataForElemental(int element);
    static List allActiveProductDataForStar(int star);
    static List allActiveProductDataForProductId(int productId);
    static List allIventoryProductData();  // those without a habitat
    static List getFighterList(int team);  // the members of a team, a BattleType, sorted by place
    // `order` 1 sorts by level and 2 by stars, highest first; else the newest are first.
    static List sortAllProductData(int order);

    static int getAvarageProductLevel();
    static int getHighestProductLevel();
    static int getSecondEvolveCount();  // number of dragons that have evolved at least twice

    // --- opponents ---
    // Null when there is no such kind.
    static Pointer createOpponentFighterInDatabase(int productId, int level, int battleId, int wave);
    static List getOpponentFighterList();

    DBMyFighter myFighter;
    DBMyProduct myProduct;  // for an opponent empty, with key 0
    DBFighterInfo fighterInfo;
    DBProductInfo productInfo;
    DBFighterUpdate fighterUpdate;  // this row and the next are empty for an opponent
    DBFighterEvolve fighterEvolve;
    ResourceList updatePrice;       // price of the next level; empty for an opponent
    engine::WeakPtr<Product> node;  // the figure on the island; null for eggs and opponents

private:
    static Pointer create(DBMyProduct row);
    void readKind();
    static Pointer add(DBMyProduct row);

    // Update the figures on the island; defined in game/park/MapObjects.cpp.
    static void makeFigure(std::size_t index);
    static void renumberFigures(int from);  // because figures and habitats store a dragon's index
    static void showEgg(const Pointer& egg, const NurseryData& nursery);
};
