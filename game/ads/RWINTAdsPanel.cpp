#include "game/ads/RWINTAdsPanel.h"

#include <utility>

#include "game/ads/RWINTAdsManager.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"

namespace {

// Relative to the window's centre, before the window is scaled.
constexpr Vec2 messagePlace{-110, -135}, skipPlace{150, -135};
constexpr Size messageBox{290, 100};
constexpr float messageSize = 28;
constexpr float barInset = 54, barTextSize = 28, headingShift = -22, numberInset = 26, headingMargin = 80;
constexpr uint8_t dimOpacity = 204;
constexpr Color3B headingColor{0, 99, 169};

std::string boldFont() {
    return fontsPath + "Baloo2 Bold.ttf";
}

}  // namespace

RWINTAdsPanel* RWINTAdsPanel::create(Delegate<RWIntAdsDelegate> delegate, std::string_view message) {
    return make<RWINTAdsPanel>(std::move(delegate), message);
}

bool RWINTAdsPanel::init(Delegate<RWIntAdsDelegate> delegate, std::string_view message) {
    if (!initWithTouch()) return false;
    setName("RWINTAdsPanel");
    callerDelegate = std::move(delegate);
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    Sprite* window = add(Sprite::create(admobPath + "rw-int-panel-bg.png"), panelSize.middle(), 1);
    window->setScale(deviceScale());

    Label* text = window->add(createLabel(message, boldFont(), messageSize), window->middle() + messagePlace);
    text->setBox(messageBox);
    text->setTextColor(black);

    ImageItem* skip = createButton(admobPath + "rw-int-skip.png");
    skip->setName("skip");
    skip->setCallback([this](MenuItem*) { provideContentForRWInt(rwIntTag); });
    window->add(Menu::create({skip}), window->middle() + skipPlace);

    loadTimerLabel(*window);
    schedule(&RWINTAdsPanel::timerCallback, 1);
    return true;
}

void RWINTAdsPanel::loadTimerLabel(Node& window) {
    Sprite* bar = Sprite::create(admobPath + "rw-int-timer-bar.png");
    bar->setAnchor(0.5f, 1);
    window.add(bar, {window.middle().x, window.size().height - barInset});
    Label* heading =
        bar->add(createLabel("Video starting in", barTextSize), bar->middle() + Vec2{headingShift, 0});
    heading->setTextColor(headingColor);
    heading->shrinkToFit({bar->size().width - headingMargin, 0});
    countdownLabel = bar->add(createLabel(std::to_string(secondsLeft), boldFont(), barTextSize),
                              {bar->size().width - numberInset, bar->middle().y + 1});
}

// If there is no advertisement when the countdown ends, the panel stays until the player skips it.
void RWINTAdsPanel::timerCallback(float) {
    countdownLabel->setText(std::to_string(--secondsLeft));
    if (secondsLeft > 0) return;
    unschedule(&RWINTAdsPanel::timerCallback);
    RWINTAdsManager::sharedManager()->showAds(this);
}

void RWINTAdsPanel::provideContentForRWInt(const std::string& tag) {
    if (const auto caller = std::exchange(callerDelegate, nullptr).lock())
        caller->provideContentForRWInt(tag);
    close();
}
