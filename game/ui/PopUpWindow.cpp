#include "game/ui/PopUpWindow.h"

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr Color4B ribbonOutline{100, 18, 25};

}  // namespace

DesignCanvas& PopUpWindow::addCanvas(int z) {
    DesignCanvas& added = DesignCanvas::within(*this, panelSize.middle(), z);
    added.setScale(windowScale);
    return added;
}

bool PopUpWindow::initWindow(std::string_view picture, std::string_view title, Closing closing) {
    if (!initWithSmallWindow()) return false;
    windowScale = popUpScale();
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadSmallBackground(picture);
    canvas = &addCanvas(1);
    loadTitle(title);
    titleLabel->setTextColor(white);
    addLabelOutline(titleLabel.get(), ribbonOutline);
    if (closing != Closing::ownButtonsOnly) loadCrossButton();
    isSmallWindow = closing == Closing::anyWay;
    return true;
}
