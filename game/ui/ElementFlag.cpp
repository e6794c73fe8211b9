#include "game/ui/ElementFlag.h"

#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/GameFiles.h"
#include "game/battle/Elements.h"
#include "game/ui/Layout.h"

Sprite* makeElementFlag(int element, float width) {
    const bool isElement = element >= 1 && element <= Elements::count;
    const std::string frame = "element-flag-" + (isElement ? std::to_string(element) : "all") + ".png";
    Sprite* flag = Sprite::create(GameApplication::sharedApplication()->elementFlagSheet->texture(),
                                  getRectForPngImage(frame, elementPath + "element-icon-flag.plist"));
    fitWidth(*flag, width);
    return flag;
}
