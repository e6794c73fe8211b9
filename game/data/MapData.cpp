#include "game/data/MapData.h"

#include <algorithm>
#include <map>

#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/data/DBLevelInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/ProductData.h"
#include "game/data/Trade.h"

namespace {

const int fallbackKind = 2808;  // second campaign: replaces opponents of unknown kinds

}  // namespace

struct MapData::Progress {
    DBMyMap map;
    std::vector<DBMyBattle> battles;
};

struct MapData::Cache {
    int timesOpened = 0;  // identifies the opened save that this was read from
    std::map<int, std::shared_ptr<Progress>> progressOfMap;
    std::map<BattleType, Pointer> currentOfMode;
    int lastCompleteBattleNumber = -1;
};

// The caller must hold the save's lock.
MapData::Cache& MapData::cache() {
    static Cache all;
    if (all.timesOpened != Databases::save.timesOpened()) {
        all = {};
        all.timesOpened = Databases::save.timesOpened();
    }
    return all;
}

void MapData::forgetProgress() {
    const auto held = Databases::save.lock();
    cache() = {};
}

MapData::Pointer MapData::create(int mapId) {
    updateUserInfo("MapData");
    return std::make_shared<MapData>(mapId);
}

MapData::Pointer MapData::create(int mapId, int battleId) {
    Pointer record = std::make_shared<MapData>(mapId);
    record->loadBattleData(battleId);
    return record;
}

MapData::MapData(int id) : mapId(id) {
    const auto held = Databases::save.lock();
    mapInfo = DBMapInfo::getMapInfo(mapId);
    battleInfos = DBBattleInfo::getAllBattleInfo(mapId);
    progress = cache().progressOfMap[mapId];
    if (!progress || progress->battles.size() != battleInfos.size()) {
        progress = std::make_shared<Progress>();
        // If saving fails, the rows are used only by this record; the next record tries again.
        if (readOrCreateProgress(*progress)) cache().progressOfMap[mapId] = progress;
    }
    myMap = &progress->map;
    myBattles = progress->battles;
}

// Reads the map's progress. When the map is first reached, unlocks it and its first battle. False when that
// couldn't be saved.
bool MapData::readOrCreateProgress(Progress& rows) const {
    return Trade::write([&] {
        rows.map = DBMyMap::create(mapId, false);
        if (rows.map.my_mapid == 0) {
            rows.map.map_id = mapId;
            rows.map.is_unlock = 1;
            rows.map.insertIntoDatabase();
        }
        for (const DBBattleInfo& info : battleInfos)
            rows.battles.push_back(readOrCreateBattle(info.battle_id, rows.battles.empty()));
    });
}

DBMyBattle MapData::readOrCreateBattle(int id, bool isFirst) const {
    DBMyBattle battle = DBMyBattle::create(id, false);
    const bool unlocks = isFirst && battle.is_unlock == 0;
    if (unlocks) {
        battle.is_unlock = 1;
        battle.last_time_collect = getCurrentMapId() == mapId ? getTime() : 0;
    }
    if (battle.my_battleid == 0) {
        battle.battleid = id;
        battle.insertIntoDatabase();
    } else if (unlocks) {
        battle.updateDatabase();
    }
    return battle;
}

DBMyBattle* MapData::loadBattleData(int id) {
    battleId = id;
    const auto found = std::ranges::find(battleInfos, id, &DBBattleInfo::battle_id);
    if (found != battleInfos.end()) {
        battleInfo = &*found;
        myBattle = &myBattles[found - battleInfos.begin()];
    }
    return myBattle;
}

int MapData::getRunningBattleIndex() const {
    const auto found = std::ranges::find_if(myBattles, &DBMyBattle::isCurrent);
    return found == myBattles.end() ? -1 : static_cast<int>(found - myBattles.begin());
}

int MapData::getBattleIndex() const {
    return battleInfo ? static_cast<int>(battleInfo - battleInfos.data()) : 0;
}

MapData::Pointer MapData::getCurrentMapData(bool rebuild) {
    return current(BattleType::Campaign, rebuild);
}

MapData::Pointer MapData::getMapDataForCampaign2(bool rebuild) {
    return current(BattleType::Campaign2, rebuild);
}

MapData::Pointer MapData::current(BattleType mode, bool rebuild) {
    const auto held = Databases::save.lock();
    if (!Databases::save.isOpen() || !Databases::design.isOpen()) return nullptr;
    Pointer& record = cache().currentOfMode[mode];
    if (!record || rebuild) record = findCurrent(mode);
    return record;
}

MapData::Pointer MapData::findCurrent(BattleType mode) {
    Pointer last;
    for (const DBMapInfo& map : DBMapInfo::getAllMapInfo(mode)) {
        const Pointer record = std::make_shared<MapData>(map.map_id);
        for (const DBBattleInfo& battle : record->battleInfos) {
            if (record->loadBattleData(battle.battle_id)->isCurrent()) return record;
            if (mode == BattleType::Campaign) cache().lastCompleteBattleNumber = battle.battle_id;
            last = record;
        }
    }
    return last ? last : create(1, 1);
}

int MapData::getCurrentMapId() {
    for (const DBMapInfo& map : DBMapInfo::getAllMapInfo(BattleType::Campaign)) {
        const DBMyMap row = DBMyMap::create(map.map_id, false);
        if (row.is_unlock == 1 && row.is_claim == 0) return map.map_id;
    }
    return 0;
}

int MapData::getLastCompleteBattleNumber() {
    const auto held = Databases::save.lock();
    getCurrentMapData(false);
    return cache().lastCompleteBattleNumber;
}

MapData::Pointer MapData::getLastCompleteMapData() {
    const Pointer record = getCurrentMapData(false);
    if (!record || !record->myBattle || !record->myBattle->isCurrent()) return nullptr;
    const DBBattleInfo* before = DBBattleInfo::find(getLastCompleteBattleNumber());
    return before ? create(before->map_id, before->battle_id) : nullptr;
}

void MapData::markFirstBattlesWon(int count) {
    for (const DBMapInfo& map : DBMapInfo::getAllMapInfo(BattleType::Campaign)) {
        if (count < 1) return;
        const MapData record(map.map_id);
        for (DBMyBattle& battle : record.myBattles) {
            battle.open(count > 0);
            if (count-- == 0) return;
        }
        record.myMap->complete();
    }
}

void MapData::matchLevelTo(int battlesWon, bool notify) {
    DBUserInfo* user = PlayerState::currentUser.get();
    if (!user) return;
    if (PlayerState::levelsFollowCampaign) {
        user->updateLevel(battlesWon < 1 ? 1 : getLastCompleteBattleNumber() + 1, notify);
    } else {
        Trade::change(user->experience) += DBLevelInfo::create(battlesWon + 1).experience;
        user->updateDatabase(true);
    }
}

bool MapData::setCompleteMapDataToBattle(int count, bool notify) {
    return Trade::write([&] {
        Trade::onRollback(forgetProgress);
        markFirstBattlesWon(count);
        getCurrentMapData(true);
        matchLevelTo(count, notify);
    });
}

void MapData::prepareBattle() const {
    loadOpponentFighter(*this);
    GameApplication* application = GameApplication::sharedApplication();
    application->mapId = mapId;
    application->battleId = currentBattleId();
    application->battleType = mapInfo.battleType();
}

bool MapData::loadOpponentFighter(const MapData& record) {
    return Trade::write([&record] {
        DBMyFighter::deleteOpponentDatabase();
        if (record.battleInfo) record.createOpponents();
    });
}

void MapData::createOpponents() const {
    const int teamSize = TagManager::maxFighterInTeam(static_cast<int>(BattleType::Campaign));
    const int battle = battleInfo->battle_id;
    if (mapInfo.battleType() != BattleType::Campaign2) {
        for (const auto& [kind, level] :
             DBBattleInfo::readOpponents(battleInfo->currentOpponents(), teamSize))
            ProductData::createOpponentFighterInDatabase(kind, level, battle, 0);
        return;
    }
    int wave = 0;
    for (const std::string& team : componentsSeparatedByString(battleInfo->waves, "_")) {
        ++wave;
        for (const auto& [kind, level] : DBBattleInfo::readOpponents(team, teamSize)) {
            const bool exists = DBProductInfo::getProductInfo(kind).productid != 0;
            ProductData::createOpponentFighterInDatabase(exists ? kind : fallbackKind, level, battle, wave);
        }
    }
}
