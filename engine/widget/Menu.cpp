#include "engine/widget/Menu.h"

#include <ranges>

#include "engine/app/Stage.h"

namespace engine {

Menu* Menu::create() {
    return make<Menu>();
}

Menu* Menu::create(const std::vector<MenuItem*>& items) {
    Menu* menu = create();
    for (MenuItem* item : items) menu->addChild(item);
    return menu;
}

bool Menu::init() {
    setPosition(Stage::windowSize().middle());
    addTouchListener({.began = [this](Touch* touch, Event*) { return press(touch); },
                      .moved = [this](Touch* touch, Event*) { showPressed(touch); },
                      .ended = [this](Touch* touch, Event*) { release(touch, true); },
                      .cancelled = [this](Touch* touch, Event*) { release(touch, false); },
                      .hit = [this](Vec2 world) { return itemAt(world); },
                      .aim = [this](Vec2 world) { return aim(world); },
                      .lasting = true});
    return true;
}

MenuItem* Menu::itemAt(Vec2 world) const {
    if (!enabled) return nullptr;
    for (Node* child : std::views::reverse(children()))
        if (auto* item = dynamic_cast<MenuItem*>(child); item && item->isHit(world)) return item;
    return nullptr;
}

std::optional<Vec2> Menu::aim(Vec2 world) const {
    if (itemAt(world)) return world;
    std::optional<Vec2> nearest;
    for (const Node* child : children()) {
        const auto* item = dynamic_cast<const MenuItem*>(child);
        if (!item || !item->visibleInTree()) continue;
        if (item->covers(world)) return world;  // a disabled button doesn't pass touches on to its neighbour
        if (!enabled || !item->isEnabled()) continue;
        const auto place = nearestPoint(item->worldBox(), world);
        if (place && (!nearest || place->distance(world) < nearest->distance(world))) nearest = place;
    }
    return nearest;
}

// Swallows a second finger without pressing anything, because only one button can be pressed at a time.
bool Menu::press(Touch* touch) {
    MenuItem* item = itemAt(touch->location());
    if (!item) return false;
    if (!held) {
        held = item;
        holdingFinger = touch->id();
        item->setPressed(true);
    }
    return true;
}

void Menu::showPressed(Touch* touch) {
    if (held && touch->id() == holdingFinger) held->setPressed(held->isHit(touch->location()));
}

void Menu::release(Touch* touch, bool activates) {
    if (touch->id() != holdingFinger) return;
    const RefPtr<MenuItem> item = held.get();
    held = nullptr;
    holdingFinger = -1;
    if (!item) return;
    item->setPressed(false);
    if (activates && enabled && item->parent() == this && item->isHit(touch->location())) item->activate();
}

void Menu::alignInRow(float gap) {
    float width = -gap;
    for (const Node* item : children()) width += item->boundingBox().width + gap;
    float left = -width / 2;
    for (Node* item : children()) {
        const Rect box = item->boundingBox();
        item->setPosition(item->position() + Vec2{left - box.x, -box.middle().y});
        left += box.width + gap;
    }
}

void Menu::alignInColumn(float gap) {
    float height = -gap;
    for (const Node* item : children()) height += item->boundingBox().height + gap;
    float top = height / 2;
    for (Node* item : children()) {
        const Rect box = item->boundingBox();
        item->setPosition(item->position() + Vec2{-box.middle().x, top - box.top()});
        top -= box.height + gap;
    }
}

}  // namespace engine
