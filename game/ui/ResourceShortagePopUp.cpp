#include "game/ui/ResourceShortagePopUp.h"

#include "game/app/Constants.h"

namespace {

constexpr TextPlace message{{85, 32}, 32, {330, 160}};
constexpr Vec2 buttonPlace{0, -108};

}  // namespace

bool ResourceShortagePopUp::init() {
    if (!initWindow(storePath + "bg-resource-shorage-bucks-popup.png", "Oops!")) return false;
    canvas->darkText("You do not have enough gems to get a new Dragon.", message);
    canvas->button({.name = "get-gems",
                    .picture = buttonPath + "btn-rect-cir-green-nor-wide.png",
                    .title = "Get Gems",
                    .titleSize = 38,
                    .at = buttonPlace},
                   [this] { btnCallBack(); });
    return true;
}

void ResourceShortagePopUp::btnCallBack() {
    if (const auto opener = delegate.lock()) opener->resourceShortagePopUpDelegateCallBack();
    close();
}
