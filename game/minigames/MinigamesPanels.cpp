#include "game/PanelList.h"
#include "game/data/UnclaimedReward.h"
#include "game/minigames/arena/DragonEvolutionMainNode.h"
#include "game/minigames/bridge/BridgeCross.h"
#include "game/minigames/catcher/WantedDragon.h"
#include "game/minigames/drawandfight/DrawAndFight.h"
#include "game/minigames/floatingtower/FloatingTower.h"
#include "game/minigames/frame/MinigameGameOver.h"
#include "game/minigames/frame/MinigameTableAlertView.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "game/minigames/hyper/HyperEvolution.h"
#include "game/minigames/mergegrid/MergeGrid.h"
#include "game/minigames/minesweeper/MineSweeperBoard.h"
#include "game/minigames/minesweeper/MineSweeperInfoPanel.h"
#include "game/minigames/pillar/PillarMinigame.h"
#include "game/minigames/pins/PullThePin.h"
#include "game/minigames/pins/PullThePinLevels.h"
#include "game/minigames/rescue/RescueMission.h"
#include "game/minigames/tower/TowerMinigame.h"

PanelList minigamesPanels() {
    return {
        {Panel::minigames, "PlayerSelection", PanelZ::popUp, PlayerSelection::create},
        {Panel::unnumbered, "MinigameTableAlertView", MinigameTableAlertView::hudZ,
         [] { return MinigameTableAlertView::create(12, {}); }},
        {Panel::unnumbered, "MinigameGameOver", PanelZ::popUp,
         [] {
             UnclaimedReward::save(MinigameGameOver::rewardOfWin());  // normally done by the won game
             return MinigameGameOver::create(true, MinigameId::tower);
         }},

        // Duels.
        {Panel::unnumbered, "TowerMinigame", PanelZ::popUp, TowerMinigame::create},
        {Panel::unnumbered, "PillarMinigame", PanelZ::popUp, PillarMinigame::create},
        {Panel::unnumbered, "FloatingTower", PanelZ::popUp, FloatingTower::create},
        {Panel::unnumbered, "RescueMission", PanelZ::popUp, RescueMission::create},

        // Games with physics.
        {Panel::unnumbered, "PullThePinLevels", PanelZ::popUp, PullThePinLevels::create},
        {Panel::unnumbered, "PullThePin", PanelZ::popUp, PullThePin::create},
        {Panel::unnumbered, "BridgeCross", PanelZ::popUp, BridgeCross::create},

        // Boards and chases.
        {Panel::unnumbered, "MineSweeperBoard", PanelZ::popUp, MineSweeperBoard::create},
        {Panel::unnumbered, "MineSweeperInfoPanel", PanelZ::popUp, MineSweeperInfoPanel::create},
        {Panel::unnumbered, "MergeGrid", PanelZ::popUp, MergeGrid::create},
        {Panel::unnumbered, "WantedDragon", PanelZ::popUp, WantedDragon::create},
        {Panel::unnumbered, "DrawAndFight", PanelZ::popUp, DrawAndFight::create},
        {Panel::unnumbered, "HyperEvolution", PanelZ::popUp, HyperEvolution::create},
        {Panel::unnumbered, "DragonEvolutionMainNode", PanelZ::popUp, DragonEvolutionMainNode::create},
    };
}
