// "Get Free Gems": starts a video that pays gems. Afterwards a second panel of this class reveals them. From
// level 10 on it may also offer a pack and a chest.
#pragma once

#include "engine/core/Delegate.h"
#include "game/ads/AdDelegates.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class RewardBar;

class AdViewPanel : public StorePanel {
public:
    static AdViewPanel* create() { return make<AdViewPanel>(); }
    bool init() override;

    // If a video has earned them, pays these gems, doubled when online; otherwise the player may try again.
    // They are saved before the animation starts, in one transaction with `mark`.
    static void loadRewardShowPanel(int gems, int skeletonId, const std::function<void()>& mark = {});

    void addBuyButton();  // opens the store; beside the video button or instead of it

    void crossCallBack(MenuItem* sender) override;
    void onClose() override;

private:
    enum Type { plain = 0, offersAtOnce = 1, offersAfterReveal = 2 };

    void loadAdButton();
    void loadPanelByType();
    void setTitle(std::string_view text);
    void buttonCallBack();
    bool showChestPack();
    void removeChestPack();
    void addExtraUi();

    void reveal(int gems, int bonus, bool doubled, int skeletonId);
    void autoClaimCallBack();
    void notifyRequester();
    void endReveal();

    int adViewType = plain;
    WeakPtr<DesignCanvas> canvas;
    WeakPtr<DesignCanvas> invitation, prize;  // the parts that offer the video; those that show its gems
    WeakPtr<ImageItem> adButton;
    WeakPtr<Label> messageLabel;
    WeakPtr<Node> offers;
    WeakPtr<RewardBar> resourceBar;
    Delegate<VideoAdsDelegate> requester;  // called when the gems were paid, at the latest on closing
};
