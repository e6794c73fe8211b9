// A map with its battles, the player's progress and a selected battle. Only this class determines the current
// battle of a campaign and creates a map's progress rows when it is first reached.
//
// All records of a map share its progress rows; save a row after changing it. Also usable on the start-up
// worker: shared state is guarded by the save's lock.
#pragma once

#include <memory>
#include <span>
#include <vector>

#include "game/data/DBBattleInfo.h"
#include "game/data/DBMapInfo.h"
#include "game/data/DBMyBattle.h"
#include "game/data/DBMyMap.h"

class MapData {
public:
    using Pointer = std::shared_ptr<MapData>;

    static Pointer create(int mapId);
    static Pointer create(int mapId, int battleId);
    explicit MapData(int id);
    MapData(const MapData&) = delete;
    MapData& operator=(const MapData&) = delete;

    // Selects a battle and returns its progress row. If the battle isn't on this map, the selection stays the
    // same, and the selected battle's row is returned.
    DBMyBattle* loadBattleData(int id);
    int getRunningBattleIndex() const;  // index of the first unlocked battle that isn't won; -1 when none
    int getBattleIndex() const;         // index of the selected battle; 0 when none is selected
    int currentBattleId() const { return myBattle ? myBattle->battleid : 0; }  // id of the selected battle

    // The record of the first battle that is unlocked and not won, or of the last battle once all are won.
    // Cached; `rebuild` searches again. Null only while the databases aren't open.
    static Pointer getCurrentMapData(bool rebuild);
    static Pointer getMapDataForCampaign2(bool rebuild);
    static Pointer current(BattleType mode, bool rebuild);

    // Makes the selected battle the application's current one and creates its opponents.
    void prepareBattle() const;

    // --- the first campaign ---
    static int getCurrentMapId();              // 0 when no unlocked map is unfinished
    static int getLastCompleteBattleNumber();  // -1 before the first victory
    // Returns the map of the last won battle, with that battle selected. Null when no battle is won, and when
    // all are.
    static Pointer getLastCompleteMapData();
    // Marks the first `count` battles as won, unlocks the next one and sets the player's level to match; with
    // `notify` also updates the resource bar. False when it couldn't be saved; nothing is changed then.
    static bool setCompleteMapDataToBattle(int count, bool notify);

    // Discards the cached progress, after a change to it was rolled back.
    static void forgetProgress();

    // Replaces the opponents in the save by those of the selected battle. On failure nothing changes.
    static bool loadOpponentFighter(const MapData& record);

    int mapId = 0;
    int battleId = 0;  // the id last passed to loadBattleData, even if the battle isn't on this map
    DBMapInfo mapInfo;
    DBMyMap* myMap = nullptr;
    const DBBattleInfo* battleInfo = nullptr;  // null, like myBattle, when no battle is selected
    DBMyBattle* myBattle = nullptr;
    std::vector<DBBattleInfo> battleInfos;
    std::span<DBMyBattle> myBattles;  // parallel to battleInfos

private:
    struct Progress;
    struct Cache;
    static Cache& cache();
    static Pointer findCurrent(BattleType mode);
    static void markFirstBattlesWon(int count);
    static void matchLevelTo(int battlesWon, bool notify);
    void createOpponents() const;
    bool readOrCreateProgress(Progress& rows) const;
    DBMyBattle readOrCreateBattle(int id, bool isFirst) const;

    std::shared_ptr<Progress> progress;
};
