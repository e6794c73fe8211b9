// The card below the own video: icon and name of the promoted game, and a button that installs or starts it.
// Uses design points relative to the centre of its picture.
#pragma once

#include <functional>
#include <string>

#include "game/ui/DesignCanvas.h"

struct CrossPromoUnit;
struct PLOMAppInfo;

class StoreCard : public DesignCanvas {
public:
    enum class Style { card, bottomBar, popUp };

    // `packageId` identifies the game that the button opens.
    static StoreCard* create(Style style, const CrossPromoUnit& unit, const std::string& packageId,
                             std::function<void()> pressed);
    bool init(Style style, const CrossPromoUnit& unit, const std::string& packageId,
              std::function<void()> pressed);

    void highlightButton();  // call it once the video is over

    Size pictureSize;

private:
    // These three create the styles card, bottomBar and popUp.
    void showRightSideBarDownload(const CrossPromoUnit& unit, const std::string& caption);
    void loadRightSideStatistics(const PLOMAppInfo& statistics);
    void showBottomSideBarDownload(const CrossPromoUnit& unit, const std::string& caption);
    void showPopUpDownload(const CrossPromoUnit& unit, const std::string& caption);
    Label* plainText(std::string_view words, const TextPlace& place, Color4B color);

    std::function<void()> pressed;
    WeakPtr<ImageItem> installButton;
    WeakPtr<Label> installLabel;
};
