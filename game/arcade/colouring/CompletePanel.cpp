#include "game/arcade/colouring/CompletePanel.h"

#include "game/ads/InterstitialSlot.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/arcade/colouring/ColouringFiles.h"
#include "game/arcade/colouring/PaintNumbersPanel.h"
#include "game/arcade/colouring/SketchPanel.h"
#include "game/data/DBMyColored.h"
#include "game/ui/DesignCanvas.h"

namespace {

constexpr uint8_t dimOpacity = 204;
// Relative to the middle of the screen.
constexpr PicturePlace stand{{0, -110}}, frame{{0, 66}}, picture{frame.at, 400};
constexpr Vec2 continuePlace{0, -380};
constexpr Vec2 resetPlace{-56, -45};  // relative to the panel's top right
constexpr float continueSize = 40;

}  // namespace

bool CompletePanel::init(int id) {
    if (!initWithTouch()) return false;
    pictureId = id;
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadCrossButton();
    loadBgFrame();
    loadButtons();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeColorCompletePanel_Open", "0", "0", 0);
    PLOMFirebaseManager::setCurrentScreen("PaintNumbers", "CompletePanel");
    return true;
}

void CompletePanel::loadBgFrame() {
    DesignCanvas& easel = DesignCanvas::addTo(*this, panelSize.middle());
    easel.picture(imagesPaintNumbersPath + "paint-numbers-frame-stand.png", stand);
    easel.picture(imagesPaintNumbersPath + "paint-numbers-complete-frame.png", frame);
    easel.picture(ColouringFiles::colorMap(pictureId), picture);
}

void CompletePanel::loadButtons() {
    addButton(*this,
              {.name = "continue",
               .picture = storeProductUpdatePath + "btn-update3.png",
               .title = "Continue",
               .titleSize = continueSize,
               .at = panelSize.middle() + continuePlace * deviceScale()},
              [this] { close(); });
    SketchPanel::addResetButton(*this, resetPlace, [this] { colorAgain(); });
}

void CompletePanel::colorAgain() {
    const std::string id = std::to_string(pictureId);
    PLOMFirebaseManager::sendAnalyticsEvent("Complete_Color_Restart_" + id, "Color2d", id, 0);
    DBMyColored::deleteDatabase(pictureId);
    showOnHud(SketchPanel::create(pictureId), SketchPanel::hudZ);
    if (PaintNumbersPanel* list = findOpen<PaintNumbersPanel>()) list->removePaintNumbersPanel();
    close();
}

void CompletePanel::onClose() {
    AdmobInterstitialColor2DManager::sharedManager()->showIfAvailable();
}
