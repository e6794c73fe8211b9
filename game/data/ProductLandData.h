// The record of a habitat.
#pragma once

#include "engine/core/Geometry.h"
#include "game/data/DBMyProductsLand.h"
#include "game/data/DBProductsLandInfo.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlacedRecord.h"

class ProductLand;

class ProductLandData : public PlacedRecord<ProductLandData, ProductLand> {
public:
    explicit ProductLandData(DBMyProductsLand row);

    static auto& records() { return IslandRecords::productLands; }
    int drawOrder() const;

    static void reloadProductLandData();
    static void restoreProductLand() { makeMapObjects(); }
    static void createProductLandInDatabase(int kind, engine::Vec2 cell);

    // Moves a hatched dragon into a habitat, both given by their indices. The caller checks the capacity.
    static void addProductInProductLand(int productIndex, int landIndex);
    // The habitat in which a dragon lives; null when it has none.
    static std::shared_ptr<ProductLandData> getProductLandData(const ProductData& dragon);

    DBProductsLandInfo productsLandInfo;
    DBMyProductsLand myProductsLand;
};
