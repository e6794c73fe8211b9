#include "game/ui/Layout.h"

#include <algorithm>
#include <cmath>

#include "engine/app/Stage.h"
#include "engine/scene/Node.h"
#include "game/app/GameApplication.h"

namespace {
constexpr Size wholeDesign{640, 960};
}

float deviceScale() {
    const GameApplication* application = GameApplication::sharedApplication();
    return application ? application->deviceScale : 1;
}

float popUpScale() {
    const Size room = Stage::safeArea().size();
    return std::max(deviceScale(),
                    std::min(room.width / wholeDesign.width, room.height / wholeDesign.height));
}

Size sizeInParent(const Node& node) {
    return {node.size().width * std::abs(node.scaleX()), node.size().height * std::abs(node.scaleY())};
}

void fitWidth(Node& node, float width) {
    if (node.size().width > 0) node.setScale(width / node.size().width);
}
