#include "game/market/FusionTutorial.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"

namespace {

constexpr struct {
    const char *picture, *text;
} pages[] = {
    {"fusion-info-img-1.png",
     "Collect different Dragons and fuse them to get a powerful Dragon with more stars. \n Don't worry! \n "
     "You won't lose any Dragon you have collected before."},
    {"fusion-info-img-2.png", "Fusion may take some hours, but you can reduce the time by watching videos!"}};

constexpr PicturePlace picturePlace{{0, 165}, 440};
constexpr TextPlace textPlace{{0, -120}, 27, {410, 250}}, lockText{{}, 42, {540, 0}};
constexpr Vec2 arrowPlace{170, -300};
constexpr uint8_t dimOpacity = 204;

}  // namespace

bool FusionTutorial::init(int page) {
    if (!initWindow(storeProductUpdatePath + "bg-product-evolve-popup.png", "Fusion Info")) return false;
    const bool isLast = page == 1;
    canvas->picture(imagesFusionPath + pages[isLast].picture, picturePlace);
    canvas->text(pages[isLast].text, textPlace);
    const float direction = isLast ? -1 : 1;
    ImageItem* arrow = canvas->button({.name = isLast ? "previous-page" : "next-page",
                                       .picture = storeProductUpdatePath + "next_arrow.png",
                                       .at = {direction * arrowPlace.x, arrowPlace.y}},
                                      [this, isLast] {
                                          playSound("click.mp3");
                                          close();
                                          showOnHud(create(isLast ? 0 : 1), PanelZ::reveal);
                                      });
    arrow->setScale(direction, 1);
    return true;
}

bool FusionBlackLayer::init(int unlockLevel) {
    if (!initWithTouch()) return false;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    DesignCanvas::addTo(*this, middle()).text(localized("Unlock at level %@", unlockLevel), lockText);
    return true;
}
