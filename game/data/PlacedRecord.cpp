#include "game/data/PlacedRecord.h"

#include "game/data/BuildingData.h"
#include "game/data/FarmData.h"
#include "game/data/IslandRecords.h"
#include "game/data/ProductLandData.h"
#include "game/data/Trade.h"

template <class Self, class MapObject>
void PlacedRecord<Self, MapObject>::append(std::shared_ptr<Self> record) {
    Self::records().push_back(std::move(record));
    Trade::onRollback([added = Self::records().back()] { std::erase(Self::records(), added); });
    if (IslandRecords::islandSceneReady)
        Trade::afterCommit([index = Self::records().size() - 1] { makeMapObject(index); });
}

template <class Self, class MapObject>
void PlacedRecord<Self, MapObject>::makeMapObjects() {
    for (std::size_t index = 0; index < Self::records().size(); ++index) makeMapObject(index);
}

template class PlacedRecord<ProductLandData, ProductLand>;
template class PlacedRecord<FarmData, Farm>;
template class PlacedRecord<NurseryData, Nursery>;
template class PlacedRecord<BreedLabData, BreedLab>;
template class PlacedRecord<FusionData, Fusion>;
template class PlacedRecord<ColosseumData, Colosseum>;
template class PlacedRecord<OuterDecorData, OuterDecor>;
