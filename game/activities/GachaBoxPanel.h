// Panel 39, the gacha box. GachaBox determines the result of a tap; the cells only animate it.
#pragma once

#include <array>

#include "engine/action/Action.h"
#include "game/activities/BoardPanel.h"
#include "game/activities/GachaBox.h"

class RefreshBar;

class GachaBoxPanel : public BoardPanel, public GachaBox {
public:
    static GachaBoxPanel* create() { return make<GachaBoxPanel>(); }
    bool init() override;

private:
    struct Cell {
        WeakPtr<ImageItem> button;
        WeakPtr<Sprite> cover, videoIcon, mark;
        WeakPtr<Label> freeLabel;
    };

    void loadGachaBoxBoard();
    void loadCell(int position);
    void loadInfo();
    void loadRefreshLayer();
    void setBoxCellStatusView(int position);
    void updatedInfo();
    void updatedBoxOpenInfo();  // shows on the boxes whether the next one is free or needs a video
    ActionPtr flip(int position, bool covered);

    void tapped(int position);
    void btnExcludedCallBack(int position);
    void btnGameStartCallBack();
    void updatedGachaBoxBoard();
    void btnOpenBoxCallBack(int position);
    bool boxOpenAndClaimReward(int position, bool isFree);

    std::array<Cell, boxCount> cells;
    bool isShuffling = false;
    int turningBoxes = 0;

    WeakPtr<DesignCanvas> grid, excludingInfo, openingInfo, freeWait;
    WeakPtr<ImageItem> startButton;
    WeakPtr<Label> excludedLabel, remainingLabel;
    WeakPtr<CountdownLabel> freeClock;
    WeakPtr<RefreshBar> refreshBar;
};
