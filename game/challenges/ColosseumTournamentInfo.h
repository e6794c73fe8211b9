// Explains the selected tournament: its reward, and the element that is strong against it. Shown above the
// tournament panel.
#pragma once

#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class ColosseumTournamentPanel;

class ColosseumTournamentInfo : public StorePanel {
public:
    static ColosseumTournamentInfo* create(ColosseumTournamentPanel* panel) {
        return make<ColosseumTournamentInfo>(panel);
    }
    bool init(ColosseumTournamentPanel* panel);

private:
    void loadRewardInfo(DesignCanvas& box) const;
    void loadRewardHintInfo(DesignCanvas& box);
    void marketCallBack();
    void fightCallBack();

    WeakPtr<ColosseumTournamentPanel> tournamentPanel;
    int group = 0, suggestedElement = 1;
};
