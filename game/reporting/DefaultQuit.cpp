#include "game/reporting/DefaultQuit.h"

#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"

namespace {

constexpr TextPlace message{{0, 80}, 30, {440, 110}};
constexpr Vec2 stayPlace{0, -30}, quitPlace{0, -120};
constexpr float answerSize = 36;

}  // namespace

bool DefaultQuit::init() {
    if (!initWindow(storeQuitPanelPath + "bg-alert-view-window.png", "Exit?", Closing::ownButtonsOnly))
        return false;
    setName("QuitPanel");
    canvas->darkText("Are you sure you want to exit the game?", message);
    canvas->button({"close", storeQuitPanelPath + "btn-rect-green.png", "No", answerSize, stayPlace},
                   [this] { close(); });
    canvas->button({"quit", storeQuitPanelPath + "btn-rect-red.png", "Yes", answerSize, quitPlace}, [] {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeExitPopupYes", "0", "0", 0);
        Stage::end();
    });
    PLOMFirebaseManager::sendAnalyticsEvent("gaeExitPopup", "0", "0", 0);
    return true;
}
