#include "game/PanelList.h"
#include "game/arcade/ball/BallShope.h"
#include "game/arcade/ball/JumpGameOver.h"
#include "game/arcade/ball/JumpGameScene.h"
#include "game/arcade/ball/JumpTitleScene.h"
#include "game/arcade/ball/RevivePanel.h"
#include "game/arcade/cards/CGBoard.h"
#include "game/arcade/cards/CGCardPanel.h"
#include "game/arcade/cards/CGPlayerGiftList.h"
#include "game/arcade/colouring/CompletePanel.h"
#include "game/arcade/colouring/PaintNumbersPanel.h"
#include "game/arcade/colouring/SketchPanel.h"
#include "game/arcade/slots/CMAdsWatchPanel.h"
#include "game/arcade/slots/CMSpinPanel.h"
#include "game/arcade/slots/CMSpinShortPanel.h"

PanelList arcadePanels() {
    return {
        {Panel::cardTable, "CGBoard", PanelZ::popUp, CGBoard::create},
        {Panel::unnumbered, "CGCardPanel", PanelZ::popUp, CGCardPanel::create},
        {Panel::unnumbered, "CGPlayerGiftList", CGPlayerGiftList::hudZ,
         [] { return CGPlayerGiftList::create({}); }},
        {Panel::slotMachine, "CMSpinPanel", PanelZ::popUp, CMSpinPanel::create},
        {Panel::unnumbered, "CMSpinShortPanel", CMSpinShortPanel::hudZ,
         [] { return CMSpinShortPanel::create({}); }},
        {Panel::unnumbered, "CMAdsWatchPanel", CMAdsWatchPanel::hudZ, CMAdsWatchPanel::create},
        {Panel::ballJump, "JumpTitleScene", PanelZ::popUp, JumpTitleScene::create},
        {Panel::unnumbered, "JumpGameScene", PanelZ::popUp, JumpGameScene::create},
        {Panel::unnumbered, "RevivePanel", PanelZ::popUp, RevivePanel::create},
        {Panel::unnumbered, "JumpGameOver", PanelZ::popUp, JumpGameOver::create},
        {Panel::ballShop, "BallShope", PanelZ::popUp, BallShope::create},
        {Panel::colouring, "PaintNumbersPanel", PanelZ::popUp, PaintNumbersPanel::create},
        // These two panels open an example picture.
        {Panel::unnumbered, "SketchPanel", SketchPanel::hudZ, [] { return SketchPanel::create(2172); }},
        {Panel::unnumbered, "CompletePanel", CompletePanel::hudZ, [] { return CompletePanel::create(2172); }},
    };
}
