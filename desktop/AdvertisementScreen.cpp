#include "desktop/AdvertisementScreen.h"

#include <cmath>
#include <string>

#include "engine/app/Stage.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/ColorLayer.h"
#include "engine/widget/Menu.h"
#include "game/app/Constants.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr Color4B darkness{0, 0, 0, 200};
// Font sizes, and distances from the window's middle, for a window of 640 x 960 points.
constexpr float titleSize = 40, countdownSize = 90, skipSize = 26;
constexpr float titleAboveMiddle = 130, skipBelowMiddle = 160;

}  // namespace

AdvertisementScreen* AdvertisementScreen::create(std::function<void()> skip) {
    return make<AdvertisementScreen>(std::move(skip));
}

bool AdvertisementScreen::init(std::function<void()> skip) {
    if (!Node::init()) return false;
    const Vec2 middle = Stage::windowSize().middle();
    addChild(ColorLayer::create(darkness));
    add(PanelTexts::createLabel("Advertisement", scaled(titleSize)), middle + scaled(0, titleAboveMiddle));
    countdown = add(PanelTexts::createLabel("", scaled(countdownSize)), middle);

    ImageItem* button = PanelTexts::createButton(imagesButtonPath + "btn-alert-view2.png");
    button->setName("skip");
    button->setScale(deviceScale());
    button->setCallback([skip = std::move(skip)](MenuItem*) { skip(); });
    button->add(PanelTexts::createLabel("Skip", skipSize), button->middle());
    add(Menu::create({button}), middle - scaled(0, skipBelowMiddle));

    addTouchListener({.began = [](Touch*, Event*) { return true; }});
    engine::TouchDispatcher::restrictKeysTo(*this);
    return true;
}

void AdvertisementScreen::showSecondsLeft(double seconds) {
    countdown->setText(std::to_string(static_cast<int>(std::ceil(seconds))));
}
