// "Get Free Gems": starts a video that pays gems. After the video a second one of these panels reveals them. From level 10
// on it may also offer a pack and a chest.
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

    // Pays twice these gems, or once without a connection, if a video has earned them; else the player may try again.
    // They are saved before the show begins, together with what `mark` writes.
    static void loadRewardShowPanel(int gems, int skeletonId, const std::function<void()>& mark = {});

    void addBuyButton();  // leads to the store, beside the video or in its place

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
    void tellRequester();
    void endReveal();

    int adViewType = plain;
    WeakPtr<DesignCanvas> canvas;
    WeakPtr<DesignCanvas> invitation, prize;  // all that asks for the video; all that shows its gems
    WeakPtr<ImageItem> adButton;
    WeakPtr<Label> messageLabel;
    WeakPtr<Node> offers;
    WeakPtr<RewardBar> resourceBar;
    Delegate<VideoAdsDelegate> requester;  // waits to hear of the gems
};
