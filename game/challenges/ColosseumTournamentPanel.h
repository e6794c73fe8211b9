// The posters of the three running tournaments; a tap on one starts its next fight. When a group's time
// is over, its next tournament starts only while this panel is open, or when an empty goal list opens.
#pragma once

#include <array>

#include "game/ui/CanvasList.h"
#include "game/ui/StorePanel.h"

class ColosseumTournamentPanel : public StorePanel {
public:
    static ColosseumTournamentPanel* create() { return make<ColosseumTournamentPanel>(); }
    bool init() override;

    void fightCallBack(int group);

private:
    void loadTableView();
    void loadRow(DesignCanvas& row, int group);
    void loadRewards(DesignCanvas& row, int group);
    void updateRow(int group);
    void updateTimerNew(float);
    void loadInfoPanel(int group);
    void loadTurnamentDisableAlert(float);

    // Parts that change with time; empty while the row isn't visible.
    struct LiveParts {
        WeakPtr<ProgressBar> timeBar;
        WeakPtr<Label> timeText;
        WeakPtr<DesignCanvas> prize, stageReward;
    };
    std::array<LiveParts, 3> rows;
    WeakPtr<CanvasList> table;
    WeakPtr<StorePanel> infoPanel;
    int tickCount = 0;
};
