#include "game/PanelList.h"
#include "game/app/GameApplication.h"
#include "game/campaign/ChestAdsPopUp.h"
#include "game/campaign/EnemyInfoPanel.h"
#include "game/campaign/FightWinLoose.h"
#include "game/campaign/JumpChestPopUp.h"
#include "game/campaign/MapDesign.h"
#include "game/campaign/MapDesignCampaign2.h"
#include "game/campaign/NewChooseTeam.h"
#include "game/campaign/NextPuzzlePanel.h"
#include "game/campaign/RescuePopUp.h"
#include "game/campaign/TowerOblivionPanel.h"

namespace {

Node* teamEditor() {
    return NewChooseTeam::create(GameApplication::sharedApplication()->battleType, false);
}

Node* exampleChest() {
    return ChestAdsPopUp::create(ChestAdsPopUp::CallFrom::campaign, {});
}

Node* exampleRescue() {
    const int battle = MapDesign::getRescueLevel();
    return RescuePopUp::create(MapDesign::getRescueProduct(battle), battle, {});
}

Node* exampleDefeat() {
    return FightWinLoose::create({.mapData = MapData::getCurrentMapData(false)}, nullptr);
}

}  // namespace

PanelList campaignPanels() {
    return {
        {Panel::chooseTeam, "NewChooseTeam", PanelZ::hub, teamEditor},
        {Panel::campaignMap, "MapDesign", PanelZ::hub, [] { return MapDesign::create(); }},
        {Panel::secondCampaign, "MapDesignCampaign2", PanelZ::hub, MapDesignCampaign2::create},
        {Panel::battlePreview, "EnemyInfoPanel", PanelZ::popUp, EnemyInfoPanel::create},
        {Panel::unnumbered, "TowerOblivionPanel", PanelZ::hub, TowerOblivionPanel::create},
        {Panel::unnumbered, "ChestAdsPopUp", PanelZ::popUp, exampleChest},
        {Panel::unnumbered, "JumpChestPopUp", JumpChestPopUp::hudZ,
         [] { return JumpChestPopUp::create(JumpChestPopUp::CallFrom::minigame); }},
        {Panel::unnumbered, "RescuePopUp", PanelZ::popUp, exampleRescue},
        {Panel::unnumbered, "NextPuzzlePanel", PanelZ::reveal, NextPuzzlePanel::create},
        {Panel::unnumbered, "FightWinLoose", FightWinLoose::hudZ, exampleDefeat},
    };
}
