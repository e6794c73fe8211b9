// The wait for a bred or fused dragon: a heading, a countdown and a video that halves it, and at last the button to claim.
// It stands on a canvas, with the dragon's foot at its origin, and calls the player back when the time is over.
#pragma once

#include <functional>

#include "game/ui/DesignCanvas.h"

class WaitingView : public Node {
public:
    struct Wait {
        std::string running, over;  // the headings
        int notification = 0;
        std::string videoSource;
        std::string videoTimeKey;  // the setting that keeps the time of the last video
        std::string tappedEvent, watchedEvent;
        std::function<int()> secondsLeft, instantPrice;
        std::function<bool()> halve;          // among the writes of a trade; false when nothing runs
        std::function<void(int gems)> claim;  // pays the gems, which the player has
    };

    static WaitingView* create(Wait wait) { return make<WaitingView>(std::move(wait)); }
    bool init(Wait terms);

private:
    void loadInstantInfo();
    void loadTimeProgressBar(int seconds);
    ImageItem* loadInstantButton(const std::string& title, std::function<void()> tapped);
    void loadGemButton();
    void instantBtnCallBack();
    void viewAdCallBack();
    void provideContentForViewAdd();

    Wait wait;
    WeakPtr<DesignCanvas> canvas;
};
