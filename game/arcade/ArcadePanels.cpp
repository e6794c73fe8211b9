#include "game/PanelList.h"
#include "game/arcade/ball/BallShope.h"
#include "game/arcade/ball/JumpGameOver.h"
#include "game/arcade/ball/JumpGameScene.h"
#include "game/arcade/ball/JumpTitleScene.h"
#include "game/arcade/ball/RevivePanel.h"
#include "game/arcade/colouring/CompletePanel.h"
#include "game/arcade/colouring/PaintNumbersPanel.h"
#include "game/arcade/colouring/SketchPanel.h"

PanelList arcadePanels() {
    return {
        {Panel::cardTable, "CGBoard", PanelZ::popUp, {}},
        {Panel::slotMachine, "CMSpinPanel", PanelZ::popUp, {}},
        {Panel::ballJump, "JumpTitleScene", PanelZ::popUp, JumpTitleScene::create},
        {Panel::unnumbered, "JumpGameScene", PanelZ::popUp, JumpGameScene::create},
        {Panel::unnumbered, "RevivePanel", PanelZ::popUp, RevivePanel::create},
        {Panel::unnumbered, "JumpGameOver", PanelZ::popUp, JumpGameOver::create},
        {Panel::ballShop, "BallShope", PanelZ::popUp, BallShope::create},
        {Panel::colouring, "PaintNumbersPanel", PanelZ::popUp, PaintNumbersPanel::create},
        {Panel::unnumbered, "SketchPanel", SketchPanel::hudZ, [] { return SketchPanel::create(2172); }},
        {Panel::unnumbered, "CompletePanel", CompletePanel::hudZ, [] { return CompletePanel::create(2172); }},
    };
}
