// The window of the battle pass. Above its two tabs it shows the player's resources, pass coins and the
// season's remaining time. Pop-ups of the tabs open inside this panel. It closes when the season ends.
#pragma once

#include <memory>
#include <vector>

#include "game/battlepass/RoyalPassSeason.h"
#include "game/ui/CountUp.h"
#include "game/ui/StorePanel.h"

class DesignCanvas;
class PassPopUp;
class TabRow;

// The base of the two tabs' content.
class PassTab : public Node {
public:
    virtual void refresh() = 0;  // called when coins, claims or goals have changed
};

class RoyalPassMainPanel : public StorePanel {
public:
    static RoyalPassMainPanel* create();  // null while no season runs
    static RoyalPassMainPanel* sharedManager() { return findOpen<RoyalPassMainPanel>(); }
    bool init() override;

    void refresh();
    void updateScoreBar();
    void showRewards();  // selects the first tab and scrolls to the next reward
    // Claims the reward of a level and animates it. For a dragon, the panel closes and the reveal opens.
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
    void introducePass(float = 0);
    void claimCollectedRewardResourceAnimation(int resource);
    void flyIcons(int type, Vec2 target);

    std::vector<Bar> bars;
    WeakPtr<TabRow> tabs;
    WeakPtr<PassTab> tab;
    WeakPtr<PassPopUp> latestPopUp;
    WeakPtr<Label> seasonLabel, coinLabel, levelLabel;
    WeakPtr<Sprite> coinIcon;
};
