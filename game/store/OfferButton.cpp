#include "game/store/OfferButton.h"

#include "game/ui/CountdownLabel.h"
#include "game/ui/HudColumns.h"
#include "game/ui/Layout.h"
#include "game/ui/NamePlate.h"
#include "game/ui/PanelTexts.h"

ImageItem* addOfferButton(const OfferButtonLook& look, std::function<void()> tapped,
                          std::function<void()> expired) {
    ImageItem* button = PanelTexts::createButton(look.picture);
    button->setName(look.name);
    fitWidth(*button, scaled(look.width));
    button->setCallback([tapped = std::move(tapped)](MenuItem*) { tapped(); });
    CountdownLabel* timeLeft = CountdownLabel::create(1);
    addNamePlate(*button, timeLeft);
    timeLeft->runUntil(look.endTime, std::move(expired));
    HudColumns::add(HudPlace::offers, button);
    return button;
}
