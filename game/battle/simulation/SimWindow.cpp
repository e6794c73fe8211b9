#include "game/battle/simulation/SimWindow.h"

#include "game/app/Constants.h"

namespace {

constexpr float actionDrop = 330, actionScale = 1.3f, actionTitleSize = 24;

}  // namespace

bool SimWindow::initWindow(std::string_view name, std::string_view title, std::string_view picture) {
    if (!initWithTouch()) return false;
    setName(name);
    picture.empty() ? loadBackground() : loadBackground(picture);
    loadTopBar();
    loadBarTitle(title);
    loadCrossButton();
    canvas = &DesignCanvas::addTo(*this, panelSize.middle());
    return true;
}

void SimWindow::addAction(std::string name, std::string title, float right, std::function<void()> pressed) {
    addButton(*canvas,
              {std::move(name),
               simulationPath + "btn-fight-button.png",
               std::move(title),
               actionTitleSize,
               {right, -actionDrop},
               actionScale},
              std::move(pressed));
}
