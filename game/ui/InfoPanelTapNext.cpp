#include "game/ui/InfoPanelTapNext.h"

#include <algorithm>

#include "game/app/Constants.h"

namespace {

constexpr float arrowInset = 40;
constexpr float sideRoom = 50;  // for the arrows, which may overlap the page's frame

}  // namespace

bool InfoPanelTapNext::init(const std::vector<std::string>& pictures) {
    if (pictures.empty() || !initWithTouch()) return false;
    pages = pictures;
    loadBackgroundColor();
    loadCrossButton();
    isSmallWindow = true;

    const std::string arrow = storePath + "infopanel-forward.png";
    forwardArrow = addButton(
        *this,
        {.name = "forward", .picture = arrow, .at = {panelSize.width - scaled(arrowInset), middle().y}},
        [this] { showPage(page + 1); });
    backwardArrow =
        addButton(*this, {.name = "backward", .picture = arrow, .at = {scaled(arrowInset), middle().y}},
                  [this] { showPage(page - 1); });
    backwardArrow->setRotation(180);
    showPage(0);
    return true;
}

void InfoPanelTapNext::showPage(int number) {
    const int last = static_cast<int>(pages.size()) - 1;
    page = std::clamp(number, 0, last);
    loadSmallBackground(pages[page]);
    const Size whole = background->size();
    background->setScale(std::min({deviceScale(), (panelSize.width - 2 * scaled(sideRoom)) / whole.width,
                                   panelSize.height / whole.height}));
    forwardArrow->setVisible(page < last);
    backwardArrow->setVisible(page > 0);
}
