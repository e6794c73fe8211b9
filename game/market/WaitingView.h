// The waiting time for a bred or fused dragon: a heading, a countdown, a video that halves it, and finally
// the claim button. Its origin is at the dragon's feet. Schedules a notification for the end.
#pragma once

#include <functional>

#include "game/ui/DesignCanvas.h"

class WaitingView : public Node {
public:
    struct Wait {
        std::string running, over;  // headings during and after the wait
        int notification = 0;
        std::string videoSource;
        std::string videoTimeKey;               // settings key for the time of the last video
        std::string tappedEvent, watchedEvent;  // for analytics; may be empty
        std::function<int()> secondsLeft, instantPrice;
        std::function<bool()> halve;          // called inside a transaction; false when nothing is running
        std::function<void(int gems)> claim;  // charges the gems; called only if the player has them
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
