// The jigsaw's screen. If the game opened it (GameApplication::jigsawAutoOpened), it is a small window with a
// button that claims pieces. If the player did, it fills the screen and lists the dragons, and usually a tap
// on a piece uses a key.
#pragma once

#include "game/activities/BoardPanel.h"
#include "game/activities/JigsawRules.h"

class JigsawBoard;
class KeyTray;

class JigsawMainNode : public BoardPanel, public JigsawRules {
public:
    static JigsawMainNode* create() { return make<JigsawMainNode>(); }
    static void open();  // opens the full screen
    bool init() override;
    void onClose() override;
    void crossCallBack(MenuItem* sender) override;

    bool isPopUp() const { return popUp; }
    static std::string timeFormatter(int seconds);                  // "1 claim in 2:05"
    static std::string gemsText(int gems);                          // "9999", "12.5 K", "12.5 M"
    static Node* loadPowerInfo(std::string_view image, int power);  // "PWR: 120"; the image is hidden

private:
    void loadPopUp();
    void loadFullScreen();
    void loadResourceBarAtRight();
    void loadAllProduct();
    void loadOutlets();  // adds the countdown, and the keys or the claim button
    void loadClaimButton();
    void loadKeys();
    void updateOutlets();
    void updateTimeLabel(float = 0);
    void onTouchEnded(Touch* touch, Event* event) override;

    void itemsClaimCallBack(int index);
    void claimBtnCallBack(int index);
    void reportClaim(bool wasFree, int claimsBefore) const;
    void showClaim(int index);
    void showCompletion();
    void offerGems();
    void watchAds();
    void offerPurchase() const;

    bool popUp = false, keysMode = false;
    bool boardReady = true;  // false while a key or a piece is animated

    WeakPtr<JigsawBoard> board;
    WeakPtr<Sprite> window;
    WeakPtr<DesignCanvas> controls, timeBar, priceFace;
    WeakPtr<ProgressBar> claimsBar;
    WeakPtr<Label> claimsLabel, timeLabel, claimLabel, gemsLabel;
    WeakPtr<ImageItem> claimButton, laterButton, watchAdsButton;
    WeakPtr<KeyTray> keyTray;
};
