// The first tab of the pass: a row for each level with its premium and its free reward, the season's dragon at the end.
// The level in progress can be finished for gems, with a second tap to confirm it.
#pragma once

#include "game/battlepass/RoyalPassMainPanel.h"

class CanvasList;

class RoyalPassRewards : public PassTab {
public:
    bool init(RoyalPassMainPanel& owner, Size room);
    void refresh() override;

private:
    void loadHeader(DesignCanvas& row);
    void loadLevel(DesignCanvas& row, int index);
    void loadLastLevel(DesignCanvas& row, int index);
    void loadCard(DesignCanvas& card, int index, PassTrack track);
    void loadClaimState(DesignCanvas& place, int index, PassTrack track);
    void loadFinishButton(DesignCanvas& row, int index);

    void claimCallBack(int index, PassTrack track);
    void bucksCompleteCallBack(int index);
    void askForConfirmation(int index);  // -1 takes the question away

    WeakPtr<RoyalPassMainPanel> panel;
    WeakPtr<CanvasList> list;
    int confirmingIndex = -1;
};
