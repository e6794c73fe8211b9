// The functions of game/data's records that create their map objects. They are defined here because game/data
// must not include headers of game/park.
#include "engine/action/Action.h"
#include "game/data/BuildingData.h"
#include "game/data/FarmData.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlacedRecord.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/park/BreedLab.h"
#include "game/park/Colosseum.h"
#include "game/park/Farm.h"
#include "game/park/Fusion.h"
#include "game/park/Nursery.h"
#include "game/park/OuterDecor.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/Product.h"
#include "game/park/ProductLand.h"

namespace {

constexpr float newObjectScale = 0.6f, growSeconds = 0.35f;

void growIn(Node& object) {
    const float scale = object.scale();
    object.setScale(newObjectScale * scale);
    object.run(easeBackOut(scaleTo(growSeconds, scale)));
}

}  // namespace

template <class Self, class MapObject>
void PlacedRecord<Self, MapObject>::makeMapObject(std::size_t index) {
    MapObject* object = MapObject::create(static_cast<int>(index));
    Self& record = *Self::records()[index];
    record.node = object;
    if (!object) return;
    PLOMTiledMap::sharedManager()->parent()->addChild(object, record.drawOrder());
    // Not when the island is being restored at the start.
    if (IslandRecords::islandSceneReady) growIn(*object);
}

template void PlacedRecord<ProductLandData, ProductLand>::makeMapObject(std::size_t);
template void PlacedRecord<FarmData, Farm>::makeMapObject(std::size_t);
template void PlacedRecord<NurseryData, Nursery>::makeMapObject(std::size_t);
template void PlacedRecord<BreedLabData, BreedLab>::makeMapObject(std::size_t);
template void PlacedRecord<FusionData, Fusion>::makeMapObject(std::size_t);
template void PlacedRecord<ColosseumData, Colosseum>::makeMapObject(std::size_t);
template void PlacedRecord<OuterDecorData, OuterDecor>::makeMapObject(std::size_t);

void ProductData::makeFigure(std::size_t index) {
    IslandRecords::activeProducts[index]->node = Product::create(static_cast<int>(index));
}

void ProductData::renumberFigures(int from) {
    const auto& dragons = IslandRecords::activeProducts;
    for (int index = from; index < std::ssize(dragons); ++index)
        if (dragons[index]->node) dragons[index]->node->updateObjectAtIndex(index);
    ProductLand::allResetProductAtIndex();
}

void ProductData::showEgg(const Pointer& egg, const NurseryData& nursery) {
    const List& eggs = IslandRecords::eggProducts;
    const auto found = std::ranges::find(eggs, egg);
    if (nursery.node && found != eggs.end())
        nursery.node->loadActiveProductOfIndex(static_cast<int>(found - eggs.begin()));
}
