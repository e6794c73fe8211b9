#include "game/market/Dais.h"

#include "game/app/Constants.h"
#include "game/ui/Layout.h"

namespace {

constexpr float topShare = 0.69f;  // of the picture's height lies below the foot

}  // namespace

Sprite* addDais(Node& parent, int element, Vec2 foot, float width) {
    Sprite* dais = Sprite::create(storeProductUpdatePath + "dais-" + std::to_string(element) + ".png");
    dais->setAnchor(0.5f, topShare);
    fitWidth(*dais, width);
    return parent.add(dais, foot);
}
