// The developers' fight simulation: shows the campaign team and the opponents of a battle of the first map. A
// tap on an opponent's slot changes it. The fight is a real one and its result counts; the panel closes with
// it.
#pragma once

#include <vector>

#include "game/battle/simulation/SimWindow.h"
#include "game/data/MapData.h"

class SimSelector;
class SingleSlot;

class SimFight : public SimWindow {
public:
    static SimFight* create() { return make<SimFight>(); }
    static SimFight* sharedManager() { return findOpen<SimFight>(); }
    bool init() override;

private:
    void loadBattleData();
    void loadFighterSlots();
    void loadOpponentFighter();
    void pickOpponent(size_t place);
    void writeOpponents();
    void fightCallBack();
    void changTeamCallBack();

    MapData::Pointer mapData;
    WeakPtr<SimSelector> selector;
    std::vector<DBBattleInfo::Opponent> opponents;  // for each slot; kind 0 for an empty one
    std::vector<WeakPtr<SingleSlot>> ownSlots, opponentSlots;
};
