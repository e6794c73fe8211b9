#include "game/PanelList.h"

PanelList activitiesPanels() {
    return {
        {Panel::activities, "MiniGamePanel", PanelZ::hub, {}},
        {Panel::keyChests, "PGBoard", PanelZ::popUp, {}},
        {Panel::luckyGifts, "LuckyGiftsPanel", PanelZ::popUp, {}},
        {Panel::gachaBox, "GachaBoxPanel", PanelZ::popUp, {}},
        {Panel::diceBoard, "DiceBoardPanel", PanelZ::popUp, {}},
        {Panel::rewardWheel, "SpinWheel", PanelZ::popUp, {}},
    };
}
