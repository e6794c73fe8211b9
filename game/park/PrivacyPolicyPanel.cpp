#include "game/park/PrivacyPolicyPanel.h"

#include "engine/files/Settings.h"
#include "game/ads/AdsManager.h"
#include "game/app/Constants.h"
#include "game/ui/Pulse.h"

namespace {

constexpr TextPlace message{{0, 54}, 26, {480, 100}};
constexpr Vec2 termsPlace{0, -38}, acceptPlace{0, -114};

}  // namespace

bool PrivacyPolicyPanel::init() {
    if (!initWindow(storeSoundPanelPath + "bg-player-age-popup.png", "Terms & Conditions",
                    Closing::ownButtonsOnly))
        return false;
    canvas->darkText(
        "Our legal terms have changed. You must accept our Terms & Conditions in order to play the game.",
        message);
    canvas->button({.name = "terms",
                    .picture = storePath + "btn-terms-condition.png",
                    .title = "Terms & Conditions",
                    .titleSize = 24,
                    .at = termsPlace},
                   AdsManager::openURLTC);
    pulse(*canvas->button({.name = "accept",
                           .picture = storeSoundPanelPath + "btn-player-age.png",
                           .title = "ACCEPT",
                           .at = acceptPlace},
                          [this] { btnCallBack(); }));
    return true;
}

void PrivacyPolicyPanel::btnCallBack() {
    Settings::setBool("is_PrivacyPolicy_set", true);
    close();
}
