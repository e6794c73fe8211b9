#include "game/market/LandscapePanel.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"

void LandscapePanel::loadLandscape(int element) {
    const std::string folder = application->isLowDevice ? storeProductUpdateCardLevelBackLowResulationPath
                                                        : storeProductUpdateCardLevelBackPath;
    loadBackground(folder + "CardLevelBack" + std::to_string(element) + ".jpg");
    if (!has(background)) return;
    // Cut at the sky or the sides, never stretched.
    background->setScale(std::max(background->scaleX(), background->scaleY()));
    background->setY(shownSize(*background).height / 2 - Stage::safeArea().y);
}
