// "Free Spin!": offers a video to players without spins. The panel that opens it grants the spins.
#pragma once

#include <functional>

#include "game/ui/PopUpWindow.h"

class CMSpinShortPanel : public PopUpWindow {
public:
    static constexpr int hudZ = 100;

    static CMSpinShortPanel* create(std::function<void()> watched) {
        return make<CMSpinShortPanel>(std::move(watched));
    }
    bool init(std::function<void()> watched);

private:
    void loadAdButton();
    void adsWatchClicked();
    void checkAdsLoading(float = 0);

    std::function<void()> whenWatched;
    WeakPtr<Label> loadingLabel;
};
