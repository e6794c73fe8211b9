#include "engine/widget/Slider.h"

#include "engine/scene/Sprite.h"

namespace engine {

Slider::Slider() {
    setAnchor(0.5f, 0.5f);
}

Slider* Slider::create(std::string_view track, std::string_view fill, std::string_view thumb) {
    return make<Slider>(track, fill, thumb);
}

bool Slider::init(std::string_view trackPath, std::string_view fillPath, std::string_view thumbPath) {
    Sprite* track = Sprite::create(trackPath);
    ProgressBar* bar = ProgressBar::create(Sprite::create(fillPath));
    Sprite* knob = Sprite::create(thumbPath);
    setSize(track->size());
    bar->setBar({0, 0.5f}, {1, 0});
    for (Node* part : std::initializer_list<Node*>{track, bar, knob}) {
        part->setPosition(middle());
        addChild(part);
    }
    fill = bar;
    thumb = knob;
    showValue();

    const auto touchBegan = [this](Touch* touch, Event*) {
        const bool isOnSlider = isHit(touch->location());
        if (isOnSlider) chooseValueAt(touch->location());
        return isOnSlider;
    };
    addTouchListener({.began = touchBegan,
                      .moved = [this](Touch* touch, Event*) { chooseValueAt(touch->location()); },
                      .hit = [this](Vec2 world) { return isHit(world) ? this : nullptr; },
                      .aim = [this](Vec2 world) { return aim(world); },
                      .lasting = true});
    return true;
}

bool Slider::isHit(Vec2 world) const {
    return enabled && visibleInTree() && (covers(world) || thumb->covers(world));
}

std::optional<Vec2> Slider::aim(Vec2 world) const {
    if (!enabled || !visibleInTree()) return std::nullopt;
    const auto onThumb = nearestPoint(thumb->worldBox(), world), onTrack = nearestPoint(worldBox(), world);
    const bool isThumbNearer = onThumb && (!onTrack || onThumb->distance(world) < onTrack->distance(world));
    return isThumbNearer ? onThumb : onTrack;
}

void Slider::chooseValueAt(Vec2 world) {
    if (enabled) setValue(low + (high - low) * toNode(world).x / std::max(1.f, size().width));
}

void Slider::setRange(float minimum, float maximum) {
    low = std::min(minimum, maximum);
    high = std::max(minimum, maximum);
    chosen = std::clamp(chosen, low, high);
    showValue();
}

void Slider::setValue(float value) {
    chosen = std::clamp(value, low, high);
    showValue();
    if (const auto function = callback) function(this);
}

void Slider::showValue() {
    const float part = high > low ? (chosen - low) / (high - low) : 0;
    fill->setPercentage(100 * part);
    thumb->setX(part * size().width);
}

}  // namespace engine
