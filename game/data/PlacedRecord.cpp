#include "game/data/PlacedRecord.h"

#include "game/data/BuildingData.h"
#include "game/data/FarmData.h"
#include "game/data/IslandRecords.h"
#include "game/data/ProductLandData.h"
#include "game/data/Trade.h"
#include "game/park/BreedLab.h"
#include "game/park/Colosseum.h"
#include "game/park/Farm.h"
#include "game/park/Fusion.h"
#include "game/park/Nursery.h"
#include "game/park/OuterDecor.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/ProductLand.h"

template <class Self, class MapObject>
void PlacedRecord<Self, MapObject>::append(std::shared_ptr<Self> record) {
    Self::records().push_back(std::move(record));
    Trade::onUndo([added = Self::records().back()] { std::erase(Self::records(), added); });
    if (IslandRecords::islandSceneReady)
        Trade::afterwards([index = Self::records().size() - 1] { makeMapObject(index); });
}

template <class Self, class MapObject>
void PlacedRecord<Self, MapObject>::makeMapObjects() {
    for (std::size_t index = 0; index < Self::records().size(); ++index) makeMapObject(index);
}

template <class Self, class MapObject>
void PlacedRecord<Self, MapObject>::makeMapObject(std::size_t index) {
    MapObject* object = MapObject::create(static_cast<int>(index));
    Self& record = *Self::records()[index];
    record.node = object;
    if (object) PLOMTiledMap::sharedManager()->parent()->addChild(object, record.drawOrder());
}

template class PlacedRecord<ProductLandData, ProductLand>;
template class PlacedRecord<FarmData, Farm>;
template class PlacedRecord<NurseryData, Nursery>;
template class PlacedRecord<BreedLabData, BreedLab>;
template class PlacedRecord<FusionData, Fusion>;
template class PlacedRecord<ColosseumData, Colosseum>;
template class PlacedRecord<OuterDecorData, OuterDecor>;
