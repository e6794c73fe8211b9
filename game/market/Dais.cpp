#include "game/market/Dais.h"

#include "game/app/Constants.h"
#include "game/data/ProductData.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/DragonPictures.h"
#include "game/ui/Layout.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr float feetShare = 0.69f;  // share of the picture's height below the dragon's feet
constexpr float comparedDaisWidth = 170;
constexpr DragonAge::Scales comparedScales{1.15f, 0.8f, 0.68f};

}  // namespace

Sprite* addDais(Node& parent, int element, Vec2 foot, float width) {
    Sprite* dais = Sprite::create(storeProductUpdatePath + "dais-" + std::to_string(element) + ".png");
    dais->setAnchor(0.5f, feetShare);
    fitWidth(*dais, width);
    return parent.add(dais, foot);
}

void addAgeComparison(Node& parent, const ProductData& dragon, Vec2 foot) {
    const auto addBody = [&](int age, float x) {
        addDais(parent, dragon.productInfo.element, {x, foot.y}, comparedDaisWidth);
        ProductBody* body = ProductBody::create(dragon.productInfo.productid, age, false);
        if (!body) return body;
        body->setScale(-comparedScales.at(age), comparedScales.at(age));
        body->showCloseUp();
        body->startNewAnimation(DragonSequence::happy);
        return parent.add(body, {x, foot.y});
    };
    const int currentAge = DragonPictures::productAgeLevel(dragon.myProduct);
    addBody(currentAge, -foot.x);
    if (ProductBody* next = addBody(DragonAge::after(currentAge), foot.x)) next->setBlackAndWhite();
}
