// "You Got a Chest!": the pop-up for a chest on the battle maps, which gives gems for watching a video. If it
// is closed without a video, the chest stays on its map.
#pragma once

#include <functional>

#include "game/ui/PopUpWindow.h"

class ChestAdsPopUp : public PopUpWindow {
public:
    enum class CallFrom { elsewhere, campaign, tower, secondCampaign };

    // `taken` marks the chest as taken; called in the transaction that pays the gems.
    static ChestAdsPopUp* create(CallFrom from, std::function<void()> taken) {
        return make<ChestAdsPopUp>(from, std::move(taken));
    }
    bool init(CallFrom from, std::function<void()> taken);

    // The gems for a random number from 1 to 100.
    static int getChestAdsRewardValue(CallFrom from, int roll);

private:
    void loadChestIcon();
    void loadRewardInfo();
    void loadClaimBtn();
    void btnAdsCallback();
    void pay(const std::string& event);

    CallFrom callFrom{};
    std::function<void()> whenTaken;
};
