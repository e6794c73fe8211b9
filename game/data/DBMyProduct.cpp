#include "game/data/DBMyProduct.h"

#include <algorithm>

#include "game/app/GemPrice.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlayerState.h"
#include "game/data/ProductData.h"
#include "game/data/ResourceList.h"
#include "game/data/Resources.h"

namespace {

struct Price {
    int food, coins;
};

// The prices for raising a dragon by one level, indexed by its level (0 to 99).
const Price updatePrices[] = {
    {0, 0},           {20, 80},         {25, 100},        {30, 120},        {35, 140},
    {40, 160},        {45, 180},        {50, 200},        {55, 220},        {60, 240},
    {72, 576},        {122, 685},       {137, 766},       {151, 847},       {166, 927},
    {180, 1008},      {259, 1089},      {278, 1169},      {298, 1250},      {317, 1331},
    {336, 1411},      {576, 1690},      {648, 1901},      {720, 2112},      {792, 2323},
    {864, 2534},      {1248, 2746},     {1344, 2957},     {1440, 3168},     {1536, 3379},
    {1632, 4308},     {2160, 4769},     {2280, 5034},     {2400, 5299},     {2520, 5564},
    {2640, 5829},     {3312, 6094},     {3456, 6359},     {3600, 6624},     {3744, 6889},
    {3888, 8346},     {4704, 9032},     {4872, 9354},     {5040, 9677},     {5208, 9999},
    {5376, 10322},    {6336, 10644},    {6528, 10967},    {6720, 11290},    {6912, 11612},
    {7296, 14008},    {8640, 15360},    {9072, 16128},    {10560, 16896},   {11040, 17664},
    {11520, 18432},   {12000, 19200},   {12480, 19968},   {14256, 21565},   {14784, 22364},
    {15312, 26058},   {16104, 27406},   {16896, 28754},   {19296, 30102},   {20160, 31450},
    {21024, 32797},   {23712, 35459},   {24648, 36858},   {27552, 38258},   {28560, 39658},
    {29568, 45619},   {30912, 47693},   {32256, 49766},   {36000, 53760},   {37440, 55910},
    {38880, 58061},   {40320, 60211},   {41760, 62362},   {46080, 64512},   {47616, 66662},
    {49152, 79135},   {54264, 85163},   {56304, 88364},   {61776, 91566},   {63936, 94767},
    {66096, 97969},   {72048, 105000},  {74328, 108000},  {80640, 112000},  {83040, 115000},
    {85440, 134000},  {92736, 143000},  {95760, 148000},  {104000, 152000}, {107000, 157000},
    {110000, 161000}, {119000, 171000}, {122000, 176000}, {131000, 181000}, {134000, 186000},
};

}  // namespace

ResourceList DBMyProduct::getUpdatePrice() const {
    const int last = std::size(updatePrices) - 1;
    const Price& price = updatePrices[my_level < 0 || my_level > last ? last : my_level];
    const ResourceList list{{ResourceId::foods, price.food}, {ResourceId::coins, price.coins}};
    return PlayerState::bucksOnlyPrices ? getBucksOnlyPrice(list, 0) : list;
}

int DBMyProduct::totalProductNumber(int productId) {
    if (IslandRecords::activeProducts.empty())
        return database().integer("SELECT count(*) FROM my_product WHERE productid=?", productId);
    const auto isKind = [productId](const auto& dragon) { return dragon->myProduct.productid == productId; };
    return static_cast<int>(std::ranges::count_if(IslandRecords::activeProducts, isKind) +
                            std::ranges::count_if(IslandRecords::eggProducts, isKind));
}

int DBMyProduct::totalProductNumberForLevel(int level) {
    return static_cast<int>(std::ranges::count_if(IslandRecords::activeProducts, [level](const auto& dragon) {
        return dragon->myProduct.my_level >= level;
    }));
}
