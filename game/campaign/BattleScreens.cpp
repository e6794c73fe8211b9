#include "game/campaign/BattleScreens.h"

#include "game/Panels.h"
#include "game/app/TagManager.h"
#include "game/campaign/TowerOblivion.h"

void openScreenOfMode(BattleType mode) {
    switch (mode) {
        case BattleType::Campaign:
            return loadStorePanel(TagManager::isStartBattleFromVRNMap() ? Panel::battleHub
                                                                        : Panel::campaignMap);
        case BattleType::Campaign2:
            return loadStorePanel(Panel::secondCampaign);
        case BattleType::Tower:
            return TowerOblivion::sharedManager()->loadTowerOblivionPanel();
        case BattleType::FightChallenge:
            return loadStorePanel(Panel::fightChallenge);
        case BattleType::Tournament:
            return loadStorePanel(Panel::tournaments);
    }
}
