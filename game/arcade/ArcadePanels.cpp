#include "game/PanelList.h"

PanelList arcadePanels() {
    return {
        {Panel::cardTable, "CGBoard", PanelZ::popUp, {}},
        {Panel::slotMachine, "CMSpinPanel", PanelZ::popUp, {}},
        {Panel::ballJump, "JumpTitleScene", PanelZ::popUp, {}},
        {Panel::ballShop, "BallShope", PanelZ::popUp, {}},
        {Panel::colouring, "PaintNumbersPanel", PanelZ::popUp, {}},
    };
}
