// The ball game's characters on three pages. Gems unlock a random one of a page; a tap chooses an unlocked
// one. Closing the shop returns to the title screen.
#pragma once

#include "engine/widget/ScrollView.h"
#include "game/arcade/ball/BallScreen.h"
#include "game/ui/ResourceShortagePopUp.h"

class RewardBar;

class BallShope : public BallScreen, public ScrollViewDelegate, public ResourceShortagePopUpDelegate {
public:
    static BallShope* create() { return make<BallShope>(); }
    bool init() override;

    void crossCallBack(MenuItem* sender) override;
    void scrollViewDidScrollFinished(ScrollView* view) override;
    void resourceShortagePopUpDelegateCallBack() override { loadBestReward(); }

private:
    struct Cell {
        WeakPtr<Sprite> ball, highlight, mark;
    };

    void loadScrollView();
    void loadCell(Node& page, Vec2 place);
    void loadPurchaseButton();
    void setcharacter();
    void showPriceAndGems();
    std::vector<int> lockedCells() const;  // of the current page
    void checkPurchaseButtonHighlight();

    void menuItemCallBack(int cell);
    void purchaseItemCallBack();
    bool itemPurchase(int cell);
    void unlockRandom(const std::vector<int>& candidates, int chosen);
    void unlockAniamtion(int cell);
    void loadBestReward();  // opens the chest board

    int currentPage = 0;
    bool isShuffling = false;
    std::vector<Cell> cells;
    WeakPtr<Node> unlockButton, characterPreview;
    WeakPtr<RewardBar> gemBar;
    WeakPtr<Label> priceLabel;
};
