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

    // Opens the panel after a video. If the video has earned a reward, pays the gems, doubled when online, in
    // one transaction with `relatedWrites`, and then reveals them. Otherwise the player may try again.
    static void loadRewardShowPanel(int gems, int skeletonId,
                                    const std::function<void()>& relatedWrites = {});

    void addBuyButton();  // opens the pack offer; replaces the video button if no video is ready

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
    void closeOrShowOffers();

    int adViewType = plain;
    WeakPtr<DesignCanvas> canvas;
    WeakPtr<DesignCanvas> invitation;  // the parts that offer the video
    WeakPtr<DesignCanvas> prize;       // the parts that reveal its gems
    WeakPtr<ImageItem> adButton;
    WeakPtr<Label> messageLabel;
    WeakPtr<Node> offers;
    WeakPtr<RewardBar> resourceBar;
    Delegate<VideoAdsDelegate> requester;  // called when the gems fly to the bar, or else on closing
};
