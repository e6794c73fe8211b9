// The base of the reward boards: a canvas that is seen whole on every window, and the bars to which prizes fly.
//
// A board pays its prize when it is drawn. The bars keep the old amounts until `flyPrize`, so they give nothing away.
#pragma once

#include <map>

#include "game/activities/Prize.h"
#include "game/ads/RewardedVideo.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class CountdownLabel;
class RewardBar;

class BoardPanel : public StorePanel {
protected:
    static constexpr Size design{620, 940};
    bool initBoard();
    // With a title on the top bar, the close button, and the three bars in a row below.
    bool initTitledBoard(std::string_view picture, std::string_view title);
    void loadScoreBar(std::initializer_list<int> resources);  // one below the other, at the top right

    void flyPrize(int resource, Vec2 from);  // from a place of the canvas
    void showHeldAmounts();

    // The video, or an alert that there is none.
    void watchVideo(const std::string& clickEvent, RewardedVideo::Offer offer, std::function<void()> reward);
    static void sendEvent(const std::string& name);
    static void playChestSound(std::string_view file);  // of the chest board's folder

    // Icon and amount on a square cell.
    static void showPrize(Node& cell, const Prize& prize);
    static CountdownLabel* addClock(DesignCanvas& on, const TextPlace& place);

    // Its origin is the middle of the panel. It reaches at least 310 points sideways and 470 up and down.
    WeakPtr<DesignCanvas> canvas;
    std::map<int, WeakPtr<RewardBar>> bars;  // by resource
};
