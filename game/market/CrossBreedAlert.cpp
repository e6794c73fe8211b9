#include "game/market/CrossBreedAlert.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/data/ProductData.h"
#include "game/market/CrossBreedPanel.h"
#include "game/market/Dais.h"

namespace {

constexpr TextPlace message{{0, 135}, 25, {470, 74}};
constexpr Vec2 bodyPlace{140, -72}, buttonPlace{0, -165};
constexpr PicturePlace arrowPlace{{0, 0}, 70};

}  // namespace

bool CrossBreedAlert::init(const ProductData::Pointer& dragon) {
    if (!initWindow(imagesCrossBreedPath + "cross-breed-alert-bg.png", "Can't Crossbreed!")) return false;
    addAgeComparison(*canvas, *dragon, bodyPlace);
    canvas->picture(storeProductUpdatePath + "bg-arrow.png", arrowPlace);
    canvas->darkText(localized("Your Dragon is too young! Level up to level %@ to crossbreed.",
                               TagManager::getAdultAgeLevelOf(&dragon->fighterInfo)),
                     message);
    canvas->button({.name = "level-up",
                    .picture = imagesCrossBreedPath + "btn-cross-breed.png",
                    .title = "Level Up",
                    .titleSize = 35,
                    .at = buttonPlace},
                   [this, dragon] { buttonCallBack(dragon); });
    return true;
}

void CrossBreedAlert::buttonCallBack(const ProductData::Pointer& dragon) {
    close();
    if (CrossBreedPanel* panel = CrossBreedPanel::sharedManager()) panel->leaveForLevelUp(dragon);
}
