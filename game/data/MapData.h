// One map with its battles, the player's progress in them, and one selected battle. It alone decides which battle is
// the current one of a campaign, and it makes the progress rows of a map when that is first reached.
//
// All records of a map share its progress rows, so a change through one is seen by all; saving it is up to who makes
// it. The start-up worker may use records too: what they share is guarded by the save.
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
    explicit MapData(int ofMap);
    MapData(const MapData&) = delete;
    MapData& operator=(const MapData&) = delete;

    // Selects a battle and gives its progress row. One that isn't on this map leaves the selection as it was.
    DBMyBattle* loadBattleData(int id);
    int getRunningBattleIndex() const;  // of the first battle that is open and not won; -1 when none
    int getBattleIndex() const;         // of the selected battle; 0 when none
    int currentBattleId() const { return myBattle ? myBattle->battleid : 0; }  // of the selected battle

    // The record of the first battle that is open and not won, or of the last battle once all are won. It is kept until
    // somebody asks to rebuild it. Null only while the databases aren't open.
    static Pointer getCurrentMapData(bool rebuild);
    static Pointer getMapDataForCampaign2(bool rebuild);
    static Pointer current(BattleType campaign, bool rebuild);

    // Makes the selected battle the one that the application prepares, with its opponents.
    void prepareBattle() const;

    // --- the first campaign ---
    static int getCurrentMapId();              // 0 when no map is open and unfinished
    static int getLastCompleteBattleNumber();  // -1 before the first victory
    static Pointer getLastCompleteMapData();   // the battle before the current one; null when there is none
    // Marks the first `count` battles as won and gives the player the level that goes with it.
    // False when it could not be saved; nothing has changed then.
    static bool setCompleteMapDataToBattle(int count, bool levelFlag);

    // The progress is read from the save again: for after a change of it was undone.
    static void forgetProgress();

    // Replaces the opponents in the save by those of the record's selected battle; all or none.
    static bool loadOpponentFighter(const MapData& record);

    int mapId = 0;
    int battleId = 0;  // as it was asked for; 0 when none was
    DBMapInfo mapInfo;
    DBMyMap* myMap = nullptr;
    const DBBattleInfo* battleInfo = nullptr;  // both null without a selected battle
    DBMyBattle* myBattle = nullptr;
    std::vector<DBBattleInfo> battleInfos;
    std::span<DBMyBattle> myBattles;  // one for each of battleInfos

private:
    struct Progress;
    struct Kept;
    static Kept& kept();
    static Pointer findCurrent(BattleType mode);
    static void markWon(int count);
    static void reachLevelOf(int battlesWon, bool levelFlag);
    void createOpponents() const;
    bool readProgress(Progress& rows) const;
    DBMyBattle reachBattle(int id, bool isFirst) const;

    std::shared_ptr<Progress> progress;
};
