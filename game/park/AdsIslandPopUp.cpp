#include "game/park/AdsIslandPopUp.h"

#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/ui/BallProperties.h"

namespace {

constexpr TextPlace message{{0, 115}, 28, {480, 0}}, proposal{{75, 10}, 36, {290, 130}};
constexpr PicturePlace icon{{-170, 0}, 170}, ball{{-195, 25}, 84};
constexpr Vec2 buttonPlace{0, -130};
constexpr float captionSize = 34;

}  // namespace

bool AdsIslandPopUp::init(int type) {
    if (!initWindow(admobAdsIslandPath + "ads-island-popup.png", "Get Gems")) return false;
    canvas->darkText("Video is not available right now!", message);
    type == spin ? loadSpinInfo() : loadBJInfo();
    return true;
}

void AdsIslandPopUp::loadSpinInfo() {
    canvas->picture(admobAdsIslandPath + "ads-island-popup-icon-spin.png", icon);
    canvas->darkText("You can spin \n and get gems.", proposal);
    canvas->button({"spin", admobPath + "btn-instant.png", "Spin", captionSize, buttonPlace},
                   [this] { close(); });
}

void AdsIslandPopUp::loadBJInfo() {
    canvas->picture(admobAdsIslandPath + "ads-island-popup-icon-jump.png", icon);
    canvas->picture(BallProperties::selected().pngName, ball);
    canvas->darkText("Play Ball Jump \n and get gems.", proposal);
    canvas->button({"jump", admobPath + "btn-instant.png", "Jump", captionSize, buttonPlace}, [this] {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeBallJump_AdsIsland");
        loadStorePanel(Panel::ballJump);
        close();
    });
}
