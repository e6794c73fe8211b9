#include "game/market/LandscapeWindow.h"

#include "engine/scene/ClipNode.h"
#include "game/app/Constants.h"

DesignCanvas& LandscapeWindow::loadLandBehindFrame(Rect hollow, int element, PicturePlace landscape) {
    canvas->setZ(0);
    background->setZ(1);
    DesignCanvas& land = DesignCanvas::within(*canvas->add(ClipNode::create(hollow), {}), {});
    land.picture(inAppPurchaseBackgroundPath + "in-app-bg-element-id-" + std::to_string(element) + ".jpg",
                 landscape);
    return land;
}
