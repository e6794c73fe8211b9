// A button for something that is earned with a video. Shows its title and a video icon while a video is
// ready, otherwise a spinner and "Loading...". Checks every second, and can be tapped in both states.
#pragma once

#include <string>
#include <string_view>

#include "engine/text/Label.h"
#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

enum class VIDEO_ADS_TYPE { rewardedVideo, rewardedIsland };

// Sizes and margins are measured on the pictures, before the button is scaled. Empty icons, spinners and
// texts are omitted.
struct VideoButtonLook {
    std::string picture = "Replace/Button/AdsLoading/btn-ads-open-normal.png";
    std::string loadingPicture = "Replace/Button/AdsLoading/btn-ads-open-disable.png";
    float titleSize = 24;
    std::string icon = "Replace/Button/AdsLoading/icon-ads-play.png";
    float iconMargin = 10;
    std::string spinner = "Replace/Button/AdsLoading/icon-loading-dot-circle.png";
    std::string loadingText = "Loading";
    float loadingSize = 18, spinnerMargin = 10;
    VIDEO_ADS_TYPE kind = VIDEO_ADS_TYPE::rewardedVideo;
};

class MenuAdsLoading : public ImageItem {
public:
    using Look = VideoButtonLook;
    static MenuAdsLoading* create(std::string_view title, const Look& look = {});
    bool init(std::string_view title, const Look& look);

    WeakPtr<Label> titleLabel;  // null without a title

private:
    void updateAdsLoading(float);
    bool showVideoState();  // returns whether a video is ready

    VIDEO_ADS_TYPE kind = VIDEO_ADS_TYPE::rewardedVideo;
    WeakPtr<Node> readyFace, loadingFace;
    WeakPtr<Label> loadingLabel;
    std::string loadingText;
    int dots = 1;
};
