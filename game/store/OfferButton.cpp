#include "game/store/OfferButton.h"

#include "game/app/Constants.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/HudColumns.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/PanelWidgets.h"

namespace {

constexpr Size plate{100, 28};
constexpr TextPlace timeLeft{{0, 1}, 18, {86, 0}};
constexpr float plateRise = 8;

}  // namespace

ImageItem* addOfferButton(const OfferButtonLook& look, std::function<void()> tapped,
                          std::function<void()> over) {
    ImageItem* button = PanelTexts::createButton(look.picture);
    button->setName(look.name);
    fitWidth(*button, scaled(look.width));
    button->setCallback([tapped = std::move(tapped)](MenuItem*) { tapped(); });
    const float point = button->size().width / look.width;
    DesignCanvas& foot = DesignCanvas::within(*button, {button->middle().x, plateRise * point}, 2);
    foot.setScale(point);
    foot.add(PanelWidgets::createPlate(inAppPurchasePath + "price-bg.png", plate), {});
    foot.text(CountdownLabel::create(timeLeft.size), timeLeft)->runUntil(look.endTime, std::move(over));
    HudColumns::add(HudPlace::offers, button);
    return button;
}
