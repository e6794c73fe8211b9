// The first tab of the pass: a row for each level with its premium and free reward, and the season's dragon
// at the end. From the third level on, the current one can be finished for gems; a second tap confirms this.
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
    void askForConfirmation(int index);  // -1 closes the question

    WeakPtr<RoyalPassMainPanel> panel;
    WeakPtr<CanvasList> list;
    int confirmingIndex = -1;
};
