#include "game/ui/Layout.h"

#include <cmath>

#include "engine/scene/Node.h"
#include "game/app/GameApplication.h"

float deviceScale() {
    const GameApplication* application = GameApplication::sharedApplication();
    return application ? application->deviceScale : 1;
}

Size shownSize(const Node& node) {
    return {node.size().width * std::abs(node.scaleX()), node.size().height * std::abs(node.scaleY())};
}

void fitWidth(Node& node, float width) {
    if (node.size().width > 0) node.setScale(width / node.size().width);
}
