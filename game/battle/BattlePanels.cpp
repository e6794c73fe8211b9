#include "game/PanelList.h"
#include "game/app/TagManager.h"
#include "game/battle/FightDragon.h"
#include "game/battle/FightDragon_Auto_2.h"
#include "game/battle/FightDragon_Auto_3.h"
#include "game/battle/SimAutoReward.h"
#include "game/battle/VRNMap.h"
#include "game/battle/simulation/ChooseTeam.h"
#include "game/battle/simulation/FSProductList.h"
#include "game/battle/simulation/SimFight.h"
#include "game/battle/simulation/SimProductUpdate.h"
#include "game/battle/simulation/SimulationPanel.h"
#include "game/data/MapData.h"
#include "game/data/ProductData.h"

namespace {

// Starts a campaign's next battle without the team choice; a player without a team uses his first dragons.
template <class Scene, BattleType campaign = BattleType::Campaign>
Node* exampleFight() {
    MapData::current(campaign, true)->prepareBattle();
    const int team = static_cast<int>(campaign);
    int place = 0;
    if (ProductData::getFighterList(team).empty())
        for (const auto& dragon : ProductData::allActiveProductData())
            if (++place <= TagManager::maxFighterInTeam(team))
                dragon->myFighter.addFighterInTeam(team, place);
    return Scene::create();
}

}  // namespace

PanelList battlePanels() {
    return {
        {Panel::idleReward, "SimAutoReward", PanelZ::hub, SimAutoReward::create},
        {Panel::battleHub, "VRNMap", PanelZ::overHub, VRNMap::create},
        {Panel::simulation, "SimulationPanel", PanelZ::hub, SimulationPanel::create},
        {Panel::fightSimulation, "SimFight", PanelZ::hub, SimFight::create},
        {Panel::levelSimulation, "SimProductUpdate", PanelZ::hub, SimProductUpdate::create},
        {Panel::unnumbered, "FSProductList", PanelZ::hub, [] { return FSProductList::create(0, 1, {}); }},
        {Panel::unnumbered, "ChooseTeam", PanelZ::hub,
         [] { return ChooseTeam::create(BattleType::Campaign, true); }},
        {Panel::unnumbered, "FightDragon", PanelZ::hub, exampleFight<FightDragon>},
        {Panel::unnumbered, "FightDragon_Auto", PanelZ::hub, exampleFight<FightDragon_Auto>},
        {Panel::unnumbered, "FightDragon_Auto_2", PanelZ::hub, exampleFight<FightDragon_Auto_2>},
        {Panel::unnumbered, "FightDragon_Auto_3", PanelZ::hub,
         exampleFight<FightDragon_Auto_3, BattleType::Campaign2>},
    };
}
