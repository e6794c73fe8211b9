#include "game/battle/simulation/SimFight.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Texts.h"
#include "game/battle/FightDragon_Auto.h"
#include "game/battle/simulation/ChooseTeam.h"
#include "game/battle/simulation/FSProductList.h"
#include "game/battle/simulation/SimSelector.h"
#include "game/battle/simulation/SingleSlot.h"
#include "game/campaign/ChosenTeam.h"
#include "game/data/Trade.h"

namespace {

constexpr int firstMap = 1, selectorZ = 5, fightZ = 10;
constexpr float selectorRise = 270, actionSpread = 140;

}  // namespace

bool SimFight::init() {
    if (!initWindow("SimFight", "Fight Simulation", fightPath + "background.png")) return false;
    application->battleType = BattleType::Campaign;
    application->mapId = firstMap;
    application->battleId = 1;
    loadBattleData();
    if (mapData->battleInfos.empty()) return false;
    loadFighterSlots();
    loadOpponentFighter();
    addAction("fight", "FIGHT", actionSpread, [this] { fightCallBack(); });
    addAction("change-team", "CHANGE TEAM", -actionSpread, [this] { changTeamCallBack(); });
    return true;
}

void SimFight::loadBattleData() {
    mapData = MapData::create(firstMap);
    std::vector<std::string> names;
    for (const DBBattleInfo& battle : mapData->battleInfos)
        names.push_back(localized("Level %@", battle.battle_id));
    selector = add(SimSelector::create({.picture = simulationPath + "bg-battle-cell.png",
                                        .names = names,
                                        .selected = std::max(0, mapData->getRunningBattleIndex()),
                                        .changed = [this] { loadOpponentFighter(); }}),
                   panelSize.middle() + scaled(0, selectorRise), selectorZ);
}

void SimFight::loadFighterSlots() {
    const ChosenTeam team(BattleType::Campaign);
    for (int place = 0; place < std::ssize(team.places()); ++place) {
        SingleSlot* own = SingleSlot::create(SingleSlot::Side::own, place, {});
        own->addProduct(team.places()[place]);
        canvas->addChild(own);
        ownSlots.emplace_back(own);
        opponentSlots.emplace_back(
            SingleSlot::create(SingleSlot::Side::opponent, place, [this, place] { pickOpponent(place); }));
        canvas->addChild(opponentSlots.back().get());
    }
}

void SimFight::loadOpponentFighter() {
    mapData->loadBattleData(mapData->battleInfos[selector->selected()].battle_id);
    opponents.clear();
    for (const std::string& entry : componentsSeparatedByString(mapData->battleInfo->opponents, ";")) {
        const auto parsed = DBBattleInfo::readOpponents(entry, 1);
        opponents.push_back(parsed.empty() ? DBBattleInfo::Opponent{} : parsed.front());
    }
    opponents.resize(opponentSlots.size());
    writeOpponents();
}

void SimFight::pickOpponent(size_t place) {
    const auto picked = [this, place](int kind, int level) {
        opponents[place] = {kind, level};
        writeOpponents();
    };
    showOnHud(FSProductList::create(opponentSlots[place]->productId, opponentSlots[place]->level,
                                    whileAlive(this, picked)),
              PanelZ::hub);
}

void SimFight::writeOpponents() {
    ProductData::List written;
    const bool isSaved = Trade::write([&] {
        DBMyFighter::deleteOpponentDatabase();
        for (const auto& [kind, level] : opponents)
            written.push_back(
                kind == 0 ? nullptr
                          : ProductData::createOpponentFighterInDatabase(kind, level, mapData->battleId, 0));
    });
    if (!isSaved) return;
    for (size_t place = 0; place < written.size(); ++place) opponentSlots[place]->addProduct(written[place]);
}

void SimFight::fightCallBack() {
    playSound("click");
    application->battleType = BattleType::Campaign;
    application->mapId = firstMap;
    application->battleId = mapData->battleId;
    FightScene* fight = FightDragon_Auto::create();
    fight->whenClosed = whileAlive(this, [this] { close(); });
    addChild(fight, fightZ);
}

void SimFight::changTeamCallBack() {
    showOnHud(ChooseTeam::create(application->battleType, false), PanelZ::hub);
    close();
}
