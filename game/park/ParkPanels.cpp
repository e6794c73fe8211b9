#include "game/PanelList.h"
#include "game/data/BuildingData.h"
#include "game/park/AdsIslandPopUp.h"
#include "game/park/InstantPanel.h"
#include "game/park/LevelUpShow.h"
#include "game/park/Messege.h"
#include "game/park/MoreGamesPanel.h"
#include "game/park/Nursery.h"
#include "game/park/PlayerAgePanel.h"
#include "game/park/PrivacyPolicyPanel.h"
#include "game/park/SoundPanel.h"

namespace {

Node* createMoreGamesWithMessage() {
    MoreGamesPanel* panel = MoreGamesPanel::create();
    panel->loadBackImageLabelAndMsg();
    return panel;
}

}  // namespace

PanelList parkPanels() {
    return {
        {Panel::levelUp, "LevelUpShow", PanelZ::levelUp, LevelUpShow::create},
        {Panel::soundSettings, "SoundPanel", PanelZ::popUp, SoundPanel::create},
        {Panel::ageGate, "PlayerAgePanel", PanelZ::overEverything, PlayerAgePanel::create},
        {Panel::terms, "PrivacyPolicyPanel", PanelZ::overEverything, PrivacyPolicyPanel::create},
        {Panel::unnumbered, "InstantPanel", InstantPanel::hudZ,
         [] {
             const auto& nurseries = IslandRecords::nurseries;
             return InstantPanel::create(nurseries.empty() ? nullptr : nurseries.front()->node.get(), 0);
         }},
        {Panel::moreGames, "MoreGamesPanel", PanelZ::popUp, MoreGamesPanel::create},
        {Panel::unnumbered, "MoreGamesPanelWithMessage", PanelZ::popUp, createMoreGamesWithMessage},
        {Panel::unnumbered, "AdsIslandPopUp", PanelZ::video,
         [] { return AdsIslandPopUp::create(AdsIslandPopUp::jump); }},
        {Panel::unnumbered, "AdsIslandPopUpSpin", PanelZ::video,
         [] { return AdsIslandPopUp::create(AdsIslandPopUp::spin); }},
        {Panel::unnumbered, "Messege", PanelZ::popUp, Messege::create},
    };
}
