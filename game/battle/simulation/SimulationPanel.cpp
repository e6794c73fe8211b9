#include "game/battle/simulation/SimulationPanel.h"

#include "game/PanelList.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"

namespace {

constexpr int buttonsInRow = 4;
constexpr Vec2 firstButton{-216, 90}, buttonStep{144, -180};
constexpr float buttonScale = 1.4f;
constexpr TextPlace titleText{{}, 24, {100, 0}};

struct Entry {
    const char *title, *panel;
};
constexpr Entry entries[] = {{"Fight", "SimFight"},
                             {"Auto\nReward", "SimAutoReward"},
                             {"Fight\nWin Loose", "FightWinLoose"},
                             {"Summon", "Summon"},
                             {"Level\nUpdate", "SimProductUpdate"},
                             {"Choose\nTeam", "NewChooseTeam"},
                             {"My\nDragon", "MyCollection"}};

void simulationCallBack(const Entry& entry) {
    const PanelEntry* panel = findPanel(entry.panel);
    if (!panel) return;
    if (panel->number == Panel::chooseTeam)
        GameApplication::sharedApplication()->battleType = BattleType::Campaign;
    openPanel(*panel);
}

}  // namespace

bool SimulationPanel::init() {
    if (!initWindow("SimulationPanel", "Simulation")) return false;
    int index = 0;
    for (const Entry& entry : entries) {
        const Vec2 place =
            firstButton + Vec2{buttonStep.x * (index % buttonsInRow), buttonStep.y * (index / buttonsInRow)};
        canvas
            ->button({.name = std::string("open-") + entry.panel,
                      .picture = simulationPath + "btn-product-cell.png",
                      .at = place},
                     [&entry] { simulationCallBack(entry); })
            ->setScale(buttonScale);
        DesignCanvas::within(*canvas, place).darkText(entry.title, titleText);
        ++index;
    }
    return true;
}
