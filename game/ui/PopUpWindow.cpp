#include "game/ui/PopUpWindow.h"

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr Color4B ribbonLine{100, 18, 25};

}  // namespace

bool PopUpWindow::initWindow(std::string_view picture, std::string_view title, Closing closing) {
    if (!initWithSmallWindow()) return false;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadSmallBackground(picture);
    canvas = &DesignCanvas::addTo(*this, panelSize.middle());
    loadTitle(title);
    titleLabel->setTextColor(white);
    addLabelOutline(titleLabel.get(), ribbonLine);
    if (closing != Closing::ownButtonsOnly) loadCrossButton();
    isSmallWindow = closing == Closing::anyWay;
    return true;
}
