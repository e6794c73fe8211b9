#include "game/ui/DragonWatch.h"

#include "engine/input/TouchDispatcher.h"

void DragonWatch::addTo(Node& panel, std::function<void()> changed) {
    panel.add(make<DragonWatch>(std::move(changed)), {});
}

bool DragonWatch::init(std::function<void()> changed) {
    if (!Node::init()) return false;
    whenChanged = std::move(changed);
    knownDragons = dragonsNow();
    scheduleUpdate();
    return true;
}

std::vector<DragonWatch::Dragon> DragonWatch::dragonsNow() {
    std::vector<Dragon> dragons;
    for (const auto& dragon : ProductData::allActiveProductData())
        dragons.push_back(
            {dragon->myProduct.my_productid, dragon->myProduct.my_level, dragon->myProduct.my_tier});
    return dragons;
}

void DragonWatch::update(float) {
    std::vector<Dragon> currentDragons = dragonsNow();
    if (currentDragons == knownDragons) return;
    const Node& panel = *parent();
    const Node* target = TouchDispatcher::touchTargetAt(panel.toWorld(panel.middle()));
    if (!target || !target->isPartOf(panel)) return;
    knownDragons = std::move(currentDragons);
    whenChanged();
}
