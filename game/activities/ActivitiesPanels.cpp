#include "game/PanelList.h"
#include "game/activities/DiceBoardPanel.h"
#include "game/activities/GachaBoxPanel.h"
#include "game/activities/JigsawMainNode.h"
#include "game/activities/LuckyGiftsPanel.h"
#include "game/activities/MiniGamePanel.h"
#include "game/activities/PGBoard.h"
#include "game/activities/RewardDoubleClaimPanel.h"
#include "game/activities/SpinWheel.h"
#include "game/data/Resources.h"
#include "game/ui/RewardQueue.h"

PanelList activitiesPanels() {
    return {
        {Panel::activities, "MiniGamePanel", PanelZ::hub, MiniGamePanel::createChosenLayout},
        {Panel::keyChests, "PGBoard", PanelZ::popUp, PGBoard::create},
        {Panel::luckyGifts, "LuckyGiftsPanel", PanelZ::popUp, LuckyGiftsPanel::create},
        {Panel::gachaBox, "GachaBoxPanel", PanelZ::popUp, GachaBoxPanel::create},
        {Panel::diceBoard, "DiceBoardPanel", PanelZ::popUp, DiceBoardPanel::create},
        {Panel::rewardWheel, "SpinWheel", PanelZ::popUp, SpinWheel::create},
        {Panel::unnumbered, "MiniGamePanel_New", PanelZ::hub, MiniGamePanel_New::create},
        {Panel::unnumbered, "JigsawMainNode", PanelZ::hub, JigsawMainNode::create},
        {Panel::unnumbered, "RewardDoubleClaimPanel", PanelZ::popUp,
         [] {
             // Normally done by the lucky gifts.
             RewardQueue::give({.resources = "1,100", .isShownLater = true});
             return RewardDoubleClaimPanel::create(ResourceId::coins, 100);
         }},
    };
}
