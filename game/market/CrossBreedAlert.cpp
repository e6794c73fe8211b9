#include "game/market/CrossBreedAlert.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/data/ProductData.h"
#include "game/market/ChosenDragon.h"
#include "game/market/CrossBreedPanel.h"
#include "game/market/Dais.h"
#include "game/park/DragonPictures.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr TextPlace message{{0, 135}, 25, {470, 74}};
constexpr Vec2 bodyPlace{140, -72}, buttonPlace{0, -165};
constexpr PicturePlace arrowPlace{{0, 0}, 70};
constexpr float youngScale = 1.125f, grownScale = 0.8f, daisWidth = 170;
constexpr int happy = 3, oldestAge = 7, ageStep = 3;

}  // namespace

bool CrossBreedAlert::init() {
    const auto dragon = chosenDragon();
    if (!dragon) return false;
    if (!initWindow(imagesCrossBreedPath + "cross-breed-alert-bg.png", "Can't Crossbreed!")) return false;
    loadProductBody(dragon->myProduct);
    canvas->text(localized("Your Dragon is too young! Level up to level %@ for crossbreed.",
                           TagManager::getAdultAgeLevelOf(&dragon->fighterInfo)),
                 message);
    canvas->button({.name = "level-up",
                    .picture = imagesCrossBreedPath + "btn-cross-breed.png",
                    .title = "Level Up",
                    .titleSize = 35,
                    .at = buttonPlace},
                   [this] { buttonCallBack(); });
    return true;
}

void CrossBreedAlert::loadProductBody(const DBMyProduct& dragon) {
    const int element = DBProductInfo::getProductInfo(dragon.productid).element;
    const auto addBody = [&](int ageLevel, float x) {
        addDais(*canvas, element, {x, bodyPlace.y}, daisWidth);
        ProductBody* body = ProductBody::create(dragon.productid, ageLevel, false);
        if (!body) return body;
        const float size = ageLevel == 1 ? youngScale : grownScale;
        body->setScale(-size, size);
        body->showCloseUp();
        body->startNewAnimation(happy);
        return canvas->add(body, {x, bodyPlace.y});
    };
    const int age = DragonPictures::productAgeLevel(dragon);
    addBody(age, -bodyPlace.x);
    canvas->picture(storeProductUpdatePath + "bg-arrow.png", arrowPlace);
    if (ProductBody* next = addBody(std::min(age + ageStep, oldestAge), bodyPlace.x))
        next->setBlackAndWhite();
}

void CrossBreedAlert::buttonCallBack() {
    close();
    if (CrossBreedPanel* panel = CrossBreedPanel::sharedManager()) panel->leaveForLevelUp();
}
