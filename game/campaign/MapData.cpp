#include "game/campaign/MapData.h"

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

namespace {

const int standInKind = 2808;  // fights in a wave whose kind doesn't exist

}  // namespace

struct MapData::Progress {
    DBMyMap map;
    std::vector<DBMyBattle> battles;
};

struct MapData::Kept {
    int opening = 0;  // of the save that all this is from
    std::map<int, std::shared_ptr<Progress>> progressOfMap;
    std::map<BattleType, Pointer> currentOfMode;
    int lastCompleteBattleNumber = -1;
};

// The caller holds the save.
MapData::Kept& MapData::kept() {
    static Kept all;
    if (all.opening != Databases::save.opening()) {
        all = {};
        all.opening = Databases::save.opening();
    }
    return all;
}

void MapData::forgetProgress() {
    const auto held = Databases::save.hold();
    kept() = {};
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

MapData::MapData(int ofMap) : mapId(ofMap) {
    const auto held = Databases::save.hold();
    mapInfo = DBMapInfo::getMapInfo(mapId);
    battleInfos = DBBattleInfo::getAllBattleInfo(mapId);
    auto& shared = kept().progressOfMap[mapId];
    if (!shared || shared->battles.size() != battleInfos.size()) shared = readProgress();
    progress = shared;
    myMap = &progress->map;
    myBattles = progress->battles;
}

// Reaching a map opens it and its first battle.
std::shared_ptr<MapData::Progress> MapData::readProgress() const {
    Transaction transaction(Databases::save);
    auto rows = std::make_shared<Progress>();
    rows->map = DBMyMap::create(mapId, false);
    if (rows->map.my_mapid == 0) {
        rows->map.map_id = mapId;
        rows->map.is_unlock = 1;
        rows->map.insertIntoDatabase();
    }
    for (const DBBattleInfo& info : battleInfos) {
        DBMyBattle& battle = rows->battles.emplace_back(DBMyBattle::create(info.battle_id, false));
        const bool opens = rows->battles.size() == 1 && battle.is_unlock == 0;
        if (opens) {
            battle.is_unlock = 1;
            battle.last_time_collect = getCurrentMapId() == mapId ? getTime() : 0;
        }
        if (battle.my_battleid == 0) {
            battle.battleid = info.battle_id;
            battle.insertIntoDatabase();
        } else if (opens) {
            battle.updateDatabase();
        }
    }
    transaction.commit();
    return rows;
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
    const auto held = Databases::save.hold();
    if (!Databases::save.isOpen() || !Databases::design.isOpen()) return nullptr;
    Pointer& record = kept().currentOfMode[mode];
    if (!record || rebuild) record = findCurrent(mode);
    return record;
}

MapData::Pointer MapData::findCurrent(BattleType mode) {
    Pointer last;
    for (const DBMapInfo& map : DBMapInfo::getAllMapInfo(mode)) {
        const Pointer record = std::make_shared<MapData>(map.map_id);
        for (const DBBattleInfo& battle : record->battleInfos) {
            if (record->loadBattleData(battle.battle_id)->isCurrent()) return record;
            if (mode == BattleType::Campaign) kept().lastCompleteBattleNumber = battle.battle_id;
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
    const auto held = Databases::save.hold();
    getCurrentMapData(false);
    return kept().lastCompleteBattleNumber;
}

MapData::Pointer MapData::getLastCompleteMapData() {
    const Pointer record = getCurrentMapData(false);
    if (!record || !record->myBattle || !record->myBattle->isCurrent()) return nullptr;
    const DBBattleInfo* before = DBBattleInfo::find(getLastCompleteBattleNumber());
    return before ? create(before->map_id, before->battle_id) : nullptr;
}

void MapData::markWon(int count) {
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

void MapData::setCompleteMapDataToBattle(int count, bool levelFlag) {
    Transaction transaction(Databases::save);
    Databases::save.onUndo(forgetProgress);
    markWon(count);
    getCurrentMapData(true);
    if (DBUserInfo* user = PlayerState::currentUser.get()) {
        if (PlayerState::levelsFollowCampaign) {
            user->updateLevel(count < 1 ? 1 : getLastCompleteBattleNumber() + 1, levelFlag);
        } else {
            user->experience += DBLevelInfo::create(count + 1).experience;
            user->updateDatabase(true);
        }
    }
    transaction.commit();
}

void MapData::prepareBattle() const {
    loadOpponentFighter(*this);
    GameApplication* application = GameApplication::sharedApplication();
    application->mapId = mapId;
    application->battleId = currentBattleId();
    application->battleType = mapInfo.battleType();
}

void MapData::loadOpponentFighter(const MapData& record) {
    Transaction transaction(Databases::save);
    DBMyFighter::deleteOpponentDatabase();
    const DBBattleInfo* battle = record.battleInfo;
    const int teamSize = TagManager::maxFighterInTeam(static_cast<int>(BattleType::Campaign));
    if (battle && record.mapInfo.battleType() == BattleType::Campaign2) {
        int wave = 0;
        for (const std::string& team : componentsSeparatedByString(battle->waves, "_")) {
            ++wave;
            for (const auto& [kind, level] : DBBattleInfo::readOpponents(team, teamSize)) {
                const bool exists = DBProductInfo::getProductInfo(kind).productid != 0;
                ProductData::createOpponentFighterInDatabase(exists ? kind : standInKind, level,
                                                             battle->battle_id, wave);
            }
        }
    } else if (battle) {
        for (const auto& [kind, level] : DBBattleInfo::readOpponents(battle->opponents, teamSize))
            ProductData::createOpponentFighterInDatabase(kind, level, battle->battle_id, 0);
    }
    transaction.commit();
}
