// The base of the reward boards: a canvas that is fully visible in every window, and the resource bars to
// which prizes fly.
//
// A board pays a prize as soon as it is determined. The bars show the old amounts until `flyPrize`, so that
// they don't reveal the prize.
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
    // Like initBoard, with a title on the top bar, the close button, and a row of three resource bars.
    bool initTitledBoard(std::string_view backgroundPicture, std::string_view title);
    void loadScoreBar(std::initializer_list<int> resources);  // one below another, at the top right

    void flyPrize(int resource, Vec2 from);  // `from` is in the canvas's space
    void showHeldAmounts();                  // updates the bars to the amounts that the player has

    // Shows a video, or an alert that there is none.
    void watchVideo(const std::string& clickEvent, RewardedVideo::Offer offer, std::function<void()> reward);
    static void sendEvent(const std::string& name);
    static void playChestSound(std::string_view file);  // `file` is in the chest board's folder

    // Shows the prize's icon and amount on a square cell.
    static void showPrize(Node& cell, const Prize& prize);
    static CountdownLabel* addClock(DesignCanvas& on, const TextPlace& place);

    // Its origin is the panel's centre. At least 310 points to each side and 470 up and down are visible.
    WeakPtr<DesignCanvas> canvas;
    std::map<int, WeakPtr<RewardBar>> bars;  // by resource id
};
