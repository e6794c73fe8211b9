#include "game/goals/OffscreenArrow.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/app/Stage.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/park/PlacedNode.h"
#include "game/ui/Buttons.h"
#include "game/ui/Pulse.h"

namespace {

// Insets of the area in which a target counts as visible. They exclude the HUD's bars.
constexpr float sideInset = 50, topInset = 120, bottomInset = 130;
constexpr float arrowInset = 130;  // further inside, away from the HUD's buttons
// While the player chooses a habitat, the nursery's name is at the lower edge with the cancel button above
// it. The arrow must neither cover them nor point to that button.
constexpr float choiceInset = 170, cancelTop = 380, besideCancel = 95;
constexpr const char* choiceName = "wayToChoice";

}  // namespace

bool OffscreenArrow::init() {
    if (!Node::init()) return false;
    arrow = addButton(*this, {.name = "way", .picture = storePath + "btn-right.png"}, [this] {
        if (!targets.empty() && targets.front()) targets.front()->setFocus();
    });
    arrow->setVisible(false);
    pulse(*arrow);
    scheduleUpdate();
    return true;
}

void OffscreenArrow::showWhileChoosing(const std::vector<PlacedNode*>& places) {
    Node* hud = hudNode();
    if (Node* earlier = hud->childByName(choiceName)) earlier->removeFromParent();
    OffscreenArrow* pointer = create();
    pointer->targets.assign(places.begin(), places.end());
    pointer->endsWithChoice = true;
    hud->addChild(pointer, PanelZ::hub, choiceName);
}

void OffscreenArrow::update(float) {
    if (endsWithChoice && GameApplication::sharedApplication()->gameState == IslandMode::normal)
        return removeFromParent();
    const Rect safe = Stage::safeArea();
    const float bottom = endsWithChoice ? choiceInset : bottomInset;
    const Rect visibleArea{scaled(sideInset), scaled(bottom), safe.width - scaled(2 * sideInset),
                           safe.height - scaled(bottom + topInset)};
    std::vector<Vec2> places;
    for (const auto& target : targets)
        if (target) places.push_back(toNode(target->toWorld(target->size().middle())));
    arrow->setVisible(!places.empty() &&
                      std::ranges::none_of(places, [&](Vec2 place) { return visibleArea.contains(place); }));
    if (!arrow->visible()) return;
    const Vec2 direction = places.front() - visibleArea.middle();
    const float overshoot = std::max(std::abs(direction.x) / (visibleArea.width / 2 - scaled(arrowInset)),
                                     std::abs(direction.y) / (visibleArea.height / 2 - scaled(arrowInset)));
    Vec2 at = visibleArea.middle() + direction * (1 / overshoot);
    const float offsetX = at.x - visibleArea.middle().x;
    if (endsWithChoice && at.y < scaled(cancelTop) && std::abs(offsetX) < scaled(besideCancel))
        at.x = visibleArea.middle().x + std::copysign(scaled(besideCancel), offsetX);
    arrow->setPosition(at);
    arrow->setRotation(-std::atan2(direction.y, direction.x) * 180 / std::numbers::pi_v<float>);
}
