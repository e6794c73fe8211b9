#include "game/goals/WayArrow.h"

#include <cmath>
#include <numbers>

#include "engine/app/Stage.h"
#include "game/app/Constants.h"
#include "game/park/PlacedNode.h"
#include "game/ui/Buttons.h"
#include "game/ui/Pulse.h"

namespace {

constexpr float sideInset = 50, topInset = 120,
                bottomInset = 130;  // of what counts as seen: the HUD's bars hide the rest
constexpr float arrowInset = 80;    // further inwards, clear of the HUD's buttons

}  // namespace

bool WayArrow::init() {
    if (!Node::init()) return false;
    arrow = addButton(*this, {.name = "way", .picture = storePath + "btn-right.png"}, [this] {
        if (target) target->setFocus();
    });
    arrow->setVisible(false);
    pulse(*arrow);
    scheduleUpdate();
    return true;
}

void WayArrow::update(float) {
    const Rect safe = Stage::safeArea();
    const Rect seen{scaled(sideInset), scaled(bottomInset), safe.width - scaled(2 * sideInset),
                    safe.height - scaled(bottomInset + topInset)};
    const Vec2 place = target ? toNode(target->toWorld(target->size().middle())) : seen.middle();
    arrow->setVisible(!seen.contains(place));
    if (!arrow->visible()) return;
    const Vec2 way = place - seen.middle();
    const float beyond = std::max(std::abs(way.x) / (seen.width / 2 - scaled(arrowInset)),
                                  std::abs(way.y) / (seen.height / 2 - scaled(arrowInset)));
    arrow->setPosition(seen.middle() + way * (1 / beyond));
    arrow->setRotation(-std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>);
}
