#include "game/data/ProductLandData.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/data/PlayerState.h"
#include "game/data/ProductData.h"
#include "game/data/Trade.h"

namespace {
const char* const ownCapacityText = "6";
}

ProductLandData::ProductLandData(DBMyProductsLand row)
    : productsLandInfo(DBProductsLandInfo::create(row.product_landid)), myProductsLand(std::move(row)) {}

int ProductLandData::drawOrder() const {
    return drawOrderOnGrid(myProductsLand.tilex, myProductsLand.tiley, productsLandInfo.width,
                           productsLandInfo.height);
}

void ProductLandData::reloadProductLandData() {
    records().clear();
    for (auto& row : DBMyProductsLand::select("WHERE screenid=?", PlayerState::currentScreenId()))
        append(std::make_shared<ProductLandData>(std::move(row)));
}

void ProductLandData::createProductLandInDatabase(int kind, engine::Vec2 cell) {
    const auto info = DBProductsLandInfo::create(kind);
    auto row = DBMyProductsLand::create();
    row.product_landid = info.products_landid;
    row.screenid = PlayerState::currentScreenId();
    row.tilex = static_cast<int>(cell.x);
    row.tiley = static_cast<int>(cell.y);
    row.land_level = 1;
    row.last_time_coin_collection = getTime();
    if (info.element == DBProductsLandInfo::ownCapacity) row.c2 = ownCapacityText;
    if (row.insertIntoDatabase()) append(std::make_shared<ProductLandData>(std::move(row)));
}

void ProductLandData::addProductInProductLand(int productIndex, int landIndex) {
    const auto& dragons = IslandRecords::activeProducts;
    if (productIndex < 0 || productIndex >= std::ssize(dragons) || landIndex < 0 ||
        landIndex >= std::ssize(records()))
        return;
    DBMyProductsLand& land = Trade::change(records()[landIndex]->myProductsLand);
    const std::string id = std::to_string(dragons[productIndex]->myProduct.my_productid);
    land.my_productid = land.my_productid == "0" ? id : land.my_productid + "," + id;
    land.updateDatabase();
}

std::shared_ptr<ProductLandData> ProductLandData::getProductLandData(const ProductData& dragon) {
    const int id = dragon.myProduct.my_productid;
    const auto land = std::ranges::find_if(records(), [id](const auto& record) {
        return std::ranges::any_of(
            componentsSeparatedByString(record->myProductsLand.my_productid, ","),
            [id](const std::string& each) { return id != 0 && engine::toInt(each) == id; });
    });
    return land == records().end() ? nullptr : *land;
}
