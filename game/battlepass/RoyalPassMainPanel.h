// The window of the battle pass. Above its two tabs it shows what the player holds, his pass coins and the season's
// time; the tabs open their pop-ups on it. It closes when the season ends.
#pragma once

#include <memory>
#include <vector>

#include "game/battlepass/RoyalPassSeason.h"
#include "game/ui/CountUp.h"
#include "game/ui/StorePanel.h"

class DesignCanvas;
class PassPopUp;

// What stands below the tab buttons.
class PassTab : public Node {
public:
    virtual void refresh() = 0;  // coins, claims or goals have changed
};

class RoyalPassMainPanel : public StorePanel {
public:
    static RoyalPassMainPanel* create();  // null while no season runs
    static RoyalPassMainPanel* sharedManager() { return findOpen<RoyalPassMainPanel>(); }
    bool init() override;

    void refresh();
    void updateScoreBar();
    // Takes a reward of the track and shows it arriving. A dragon closes the panel for the reveal.
    bool claimReward(int index, PassTrack track, bool doubled);
    void showPassCoinsArriving();

    void showPopUp(PassPopUp* popUp);
    void loadUnlockPanel();
    void infoCallBack();

private:
    struct Bar {
        int resource;
        WeakPtr<Node> node;
        std::unique_ptr<CountUp> amount;
    };

    void loadScoreBars();
    void loadSeasonInfo(DesignCanvas& header);
    void loadTab(int id);
    void updateRoyalPassCoin();
    void updateTimeLeft(float);
    void claimCollectedRewardResourceAnimation(int resource);
    void fly(int type, Vec2 target);

    std::vector<Bar> bars;
    WeakPtr<PassTab> tab;
    WeakPtr<PassPopUp> latestPopUp;
    WeakPtr<Label> seasonLabel, coinLabel, levelLabel;
    WeakPtr<Sprite> coinIcon;
};
