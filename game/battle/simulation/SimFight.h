// The developers' fight simulation: the campaign team beside the opponents of a battle of the first map, which a tap on
// their slots may change. The fight that it starts is a real one, with its result; the panel closes with it.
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

    MapData::Pointer record;
    WeakPtr<SimSelector> selector;
    std::vector<DBBattleInfo::Opponent> opponents;  // one for each slot; kind 0 is nobody
    std::vector<WeakPtr<SingleSlot>> ownSlots, opponentSlots;
};
