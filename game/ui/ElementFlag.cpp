#include "game/ui/ElementFlag.h"

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/data/Elements.h"
#include "game/ui/Layout.h"

namespace {

Sprite* partOfSheet(const std::string& name) {
    return Sprite::create(GameApplication::sharedApplication()->elementFlagSheet->texture(),
                          getRectForPngImage(name, elementPath + "element-icon-flag.plist"));
}

}  // namespace

Sprite* makeElementFlag(int element, float width) {
    Sprite* flag = partOfSheet("element-flag-" +
                               (Elements::isElement(element) ? std::to_string(element) : "all") + ".png");
    fitWidth(*flag, width);
    return flag;
}

Sprite* makeElementCell(int element) {
    return partOfSheet("btn-product-cell-element-" + std::to_string(element) + ".png");
}
