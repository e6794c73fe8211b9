#include "game/park/PlayerAgePanel.h"

#include "engine/files/Settings.h"
#include "engine/widget/Slider.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/Times.h"
#include "game/data/Trade.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/ui/Pulse.h"

namespace {

constexpr int maxAge = 100;

constexpr TextPlace ageText{{0, 88}, 44, {340, 0}}, request{{0, -42}, 28, {480, 0}};
constexpr TextPlace leftEnd{{-210, 58}, 26}, rightEnd{{210, 58}, 26};
constexpr Vec2 sliderPlace{0, 16}, okPlace{0, -110};

void report(const std::string& moment) {
    PLOMNetworking::getInstance()->sendUserActivity(moment);
    PLOMFirebaseManager::sendAnalyticsEvent("gae" + moment);
}

}  // namespace

int PlayerAgePanel::getUDPlayerAge() {
    return Settings::getInt(playerAgeKey, standardPlayerAge);
}

void PlayerAgePanel::setUDPlayerAge(int years) {
    Settings::setInt(playerAgeKey, years);
}

bool PlayerAgePanel::init() {
    if (!initWindow(storeSoundPanelPath + "bg-player-age-popup.png", "Enter your age",
                    Closing::ownButtonsOnly))
        return false;
    loadAgeSlider();
    canvas->darkText("Please enter your age to play", request);
    okButton = canvas->button({.name = "ok",
                               .picture = storeSoundPanelPath + "btn-player-age.png",
                               .title = "OK",
                               .titleSize = 35,
                               .at = okPlace},
                              [this] { btnCallBack(); });
    report("PlayerAgeOpen");
    return true;
}

void PlayerAgePanel::loadAgeSlider() {
    age = getUDPlayerAge();
    ageLabel = canvas->darkText(localized("%@ years old", age), ageText);
    canvas->darkText("0", leftEnd);
    canvas->darkText(std::to_string(maxAge), rightEnd);
    Slider* slider = Slider::create(storeSoundPanelPath + "player-age-slider-back.png",
                                    storeSoundPanelPath + "player-age-slider.png",
                                    storeSoundPanelPath + "player-age-slider-btn.png");
    slider->setRange(0, maxAge);
    slider->setValue(static_cast<float>(age));
    slider->setCallback([this](Slider* moved) { actionAgeSlider(moved->value()); });
    canvas->add(slider, sliderPlace);
}

void PlayerAgePanel::actionAgeSlider(float value) {
    age = static_cast<int>(value);
    ageLabel->setText(localized("%@ years old", age));
    if (!std::exchange(isMoved, true)) pulse(*okButton);
}

void PlayerAgePanel::btnCallBack() {
    report("PlayerAgeOkTap");
    const bool isSaved = Trade::write([this] {
        setUDPlayerAge(age);
        Settings::setBool("is_age_set", true);
        Settings::setInt("age_time_stamp", getTime());
    });
    if (isSaved) close();
}
