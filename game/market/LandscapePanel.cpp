#include "game/market/LandscapePanel.h"

#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"

void LandscapePanel::loadLandscape(int element) {
    const std::string folder = application->isLowDevice ? storeProductUpdateCardLevelBackLowResulationPath
                                                        : storeProductUpdateCardLevelBackPath;
    loadBackground(folder + "CardLevelBack" + std::to_string(element) + ".jpg");
    if (!has(background)) return;
    background->setY(sizeInParent(*background).height / 2 - Stage::safeArea().y);
}
