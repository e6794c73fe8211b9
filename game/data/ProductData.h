// One dragon with all its rows: the player's, an egg, or an opponent. All code that shows, feeds, breeds or fights
// with dragons passes these around. There is one record for each dragon, so a change of its rows is seen by all;
// saving them is up to who changes them.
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

    // An owned dragon by its `my_productid`, else any fighter by its `my_fighterid`.
    static Pointer create(int key, bool owned);
    // After an evolution, and after a new level.
    void setUpdateInfo();
    void setFighterUpdatePrice() { updatePrice = myProduct.getUpdatePrice(); }

    // --- the player's dragons on the present island ---
    static void reloadProductData();
    static void restoreProduct();
    // Adds a dragon, or an egg at a place "nursery row,slot"; without a place it goes to the nursery that
    // IslandRecords names. False when there is no such kind, island or nursery: nothing is added then.
    static bool createProductInDatabase(int productId, bool egg, int level, const std::string& place);
    static void removeProductData(int index, bool egg);

    // Positions in the list of hatched dragons, found by the dragon's key. The first gives -1 without a match, the
    // next two 0, the last one -1.
    static int getObjectAtIndex(const ProductData& dragon);
    static int getProductDataIndex(const ProductData& dragon);
    static int getProductDataIndex(int position, const List& list);
    static int getProductDataIndex(int productId, int myProductId);

    // Hatched dragons; null when there is none.
    static Pointer getProductData(int myProductId);
    static Pointer getProductDataForProductId(int productId);

    // Lists of hatched dragons in their order.
    static const List& allActiveProductData();
    static List allActiveProductData(int element, int star);
    static List allActiveProductDataForElemental(int element);
    static List allActiveProductDataForStar(int star);
    static List allActiveProductDataForProductId(int productId);
    static List allIventoryProductData();  // those without a habitat
    static List getFighterList(int team);
    // By level (1) or star (2), highest first.
    static List sortAllProductData(int kind);

    static int getAvarageProductLevel();
    static int getHighestProductLevel();
    static int getSecondEvolveCount();

    // --- opponents ---
    // Null when there is no such kind.
    static Pointer createOpponentFighterInDatabase(int productId, int level, int battleId, int wave);
    static List getOpponentFighterList();

    DBMyFighter myFighter;
    DBMyProduct myProduct;  // key 0 for an opponent, like the two growth rows
    DBFighterInfo fighterInfo;
    DBProductInfo productInfo;
    DBFighterUpdate fighterUpdate;
    DBFighterEvolve fighterEvolve;
    ResourceList updatePrice;       // of the next level; empty for an opponent
    engine::WeakPtr<Product> node;  // the figure on the island; eggs and opponents have none

private:
    static Pointer create(DBMyProduct row);
    void readKind();
    static Pointer add(DBMyProduct row);

    // What is seen of them on the island: game/park/MapObjects.cpp.
    static void makeFigure(std::size_t index);
    static void renumberFigures(int from);  // figures and habitats know a dragon by its position in the list
    static void showEgg(const Pointer& egg, const NurseryData& nursery);
};
