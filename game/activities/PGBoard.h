// Panel 33, the chest board: nine chests; each key opens one. Without a key the panel offers a video for
// more. Each time it opens there is a new board; the rules are in ChestDeal and ChestKeys.
#pragma once

#include <array>
#include <optional>

#include "game/activities/BoardPanel.h"
#include "game/activities/ChestDeal.h"
#include "game/activities/ChestKeys.h"

class KeyTray;

class PGBoard : public BoardPanel, public ChestKeys {
public:
    // For reports. With `ballShop`, closing the panel reopens the ball game's shop.
    enum class CallFrom { unknown, hud, ballShop, goal, campaign, ballJumpEnd, secondCampaign };

    static void loadPGBoardPanel(CallFrom from);
    static PGBoard* create() { return make<PGBoard>(); }  // keeps the last `CallFrom`
    bool init() override;
    void onClose() override;

    // Despite its name, returns the seconds already waited for the free key. 0 when there is no wait.
    static int getFreeKeyRemainingTime();

private:
    void loadBestReward();
    void loadAllItems();
    void loadChest(int chest, int& closedChests);
    void loadWatchAdsBtn();
    void loadFreeKeyBar();
    void loadAnimation();  // moves the keys in from below

    void itemsCallback(int chest);
    void openLid(int chest);
    void itemsCollected(int chest);
    void protectClosedChests();
    void showPrizeLarge(int chest);

    void loadUnlockedKeys();  // shows the keys, or the buttons for getting more
    void showWatchAdsBtn();
    void updateAdsLoadingTime(float);
    void updateFreeKeyBar();
    bool offersOwnVideo() const;
    void showNoVideoNotice();
    void watchAds();
    void showVideo();
    void receiveKeys(int keys);

    static inline CallFrom callFrom = CallFrom::unknown;

    std::optional<ChestDeal> deal;
    std::array<std::optional<Prize>, ChestDeal::chestCount> openedPrizes;  // contents of the opened chests
    std::array<WeakPtr<ImageItem>, ChestDeal::chestCount> chestButtons;
    std::array<WeakPtr<Sprite>, ChestDeal::chestCount> lockIcons;
    std::optional<int> openingChest;  // no other chest can be opened meanwhile
    int adsCoolDownSeconds = 0;

    WeakPtr<DesignCanvas> gridNode, keyRow;
    WeakPtr<KeyTray> keyTray;
    WeakPtr<ImageItem> watchAdsButton, waitingButton, finishButton;
    WeakPtr<Label> adsLoadingLabel;
    WeakPtr<Node> freeKeyBar;
    WeakPtr<CountdownLabel> freeKeyLabel;
};
