#include "game/park/IslandPhoto.h"

#include "engine/app/Stage.h"
#include "engine/draw/RenderTarget.h"
#include "engine/draw/Textures.h"
#include "engine/files/Files.h"
#include "engine/files/Image.h"
#include "engine/scene/Scene.h"
#include "game/app/Constants.h"
#include "game/park/GameHud.h"
#include "game/ui/DesignCanvas.h"

namespace {

constexpr float questionSeconds = 1, previewScale = 0.5f;
// `questionRise` and `buttonDrop` are distances from the photo's edges.
constexpr float questionRise = 40, questionSize = 30, questionWidth = 580;
constexpr float buttonDrop = 55, buttonX = 95, buttonTextSize = 25;

std::string photoFile() {
    return engine::Files::writableFolder() + "imageNameToSave.png";
}

}  // namespace

bool IslandPhoto::init() {
    if (!StorePanel::init() || !takePhoto()) return false;
    scheduleOnce(&IslandPhoto::saveAlert, questionSeconds);
    return true;
}

// Draws everything behind the HUD: sea, sky and island.
bool IslandPhoto::takePhoto() const {
    const GameHud* hud = GameHud::current();
    auto* target =
        engine::RenderTarget::create(static_cast<int>(panelSize.width), static_cast<int>(panelSize.height));
    if (!hud || !target) return false;
    for (Node* layer : Stage::runningScene()->children())
        if (layer->z() < hud->z()) target->draw(*layer);
    engine::Textures::drop(photoFile());  // drops the previous photo from the cache
    return target->image()->writePng(photoFile());
}

void IslandPhoto::saveAlert(float) {
    setTouchEnable();
    loadBackgroundColor();
    Sprite* photo = add(Sprite::create(photoFile()), panelSize.middle(), 1);
    photo->setScale(previewScale);

    const float halfHeight = sizeInParent(*photo).height / 2 / deviceScale();
    DesignCanvas& canvas = DesignCanvas::addTo(*this, panelSize.middle());
    canvas.text("Do you want to save this photo?",
                {{0, halfHeight + questionRise}, questionSize, {questionWidth, 0}});
    const auto addAnswer = [&](const char* name, const char* title, float x, std::function<void()> pressed) {
        canvas.button({.name = name,
                       .picture = simulationPath + "btn-fight-button.png",
                       .title = title,
                       .titleSize = buttonTextSize,
                       .at = {x, -halfHeight - buttonDrop}},
                      std::move(pressed));
    };
    addAnswer("no", "NO", -buttonX, [this] { close(); });
    addAnswer("yes", "YES", buttonX,
              {});  // nothing to do: the file is already saved, and the host has no photo album
}
