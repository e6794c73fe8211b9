#include "game/minigames/bridge/PatternBridge.h"

#include "game/app/Constants.h"

namespace {

constexpr float bankTop = 25, riverTop = -325;
constexpr Vec2 gridPlace{0, -50};
constexpr Size gridSize{3 * BridgeCrossGameLevel::unit + 8, 158};
constexpr int deckPlanks = 3, riverZ = 3;
// Large enough to fill the slot under the finger, because the dragged brick is shown above the finger.
constexpr float snapDistance = 80;

}  // namespace

bool PatternBridge::init(const BridgeCrossGameLevel& level) {
    loadLandscape(level);
    for (const BridgeCrossGameLevel::Slot& slot : level.slots) {
        PatternBrick* brick = add(PatternBrick::createSlot(slot), slot.place, slot.z);
        if (slot.role == BridgeCrossGameLevel::Role::fixed) continue;
        brick->setName("slot-" + std::to_string(slots.size()));
        slots.emplace_back(brick);
        if (slot.role == BridgeCrossGameLevel::Role::required) requiredSlots.emplace_back(brick);
    }
    return Node::init();
}

void PatternBridge::loadLandscape(const BridgeCrossGameLevel& level) {
    const auto picture = [this](std::string_view file, Vec2 place, int z = 0) {
        return add(Sprite::create(imagesMinigameBridgeCrossPath + file), place, z);
    };
    if (level.hasGrid) {
        Sprite* grid = picture("dotdotline.png", gridPlace);
        grid->setSize(gridSize);
        grid->setColor(PatternBrick::outlineColor);
    }
    picture("soil-left.png", {-level.bankDistance, bankTop})->setAnchor(1, 1);
    picture("soil-right.png", {level.bankDistance, bankTop})->setAnchor(0, 1);
    for (Vec2 pier : level.piers) picture("soil-water.png", pier)->setAnchor(0.5f, 1);
    // The river's picture extends to the lower edge of every window.
    Sprite* river = picture("grass-water.png", {0, riverTop}, riverZ);
    river->setAnchor(0.5f, 1);
}

// Slots are flat, so bricks snap into empty ones nearby, even if a filled one is under the brick.
PatternBrick* PatternBridge::slotAt(Vec2 world, BrickKind kind) const {
    PatternBrick* nearest = nullptr;
    for (const auto& slot : slots) {
        if (slot->isFilled() || !slot->fits(kind)) continue;
        if (slot->isUnder(world)) return slot.get();
        if (slot->distanceTo(world) < (nearest ? nearest->distanceTo(world) : snapDistance))
            nearest = slot.get();
    }
    return nearest;
}

bool PatternBridge::checkProperbrick(Vec2 world, BrickKind kind) {
    PatternBrick* slot = slotAt(world, kind);
    if (slot) slot->fill();
    return slot != nullptr;
}

void PatternBridge::showWhitePattern(BrickKind kind, Vec2 world) {
    hideWhitePattern();
    if (PatternBrick* slot = slotAt(world, kind)) slot->setHighlighted(true);
}

void PatternBridge::hideWhitePattern() {
    for (const auto& slot : slots) slot->setHighlighted(false);
}

bool PatternBridge::checkPatternIsComplete() const {
    return std::ranges::all_of(requiredSlots, [](const auto& slot) { return slot->isFilled(); });
}

bool PatternBridge::isDeckComplete() const {
    return std::ranges::count_if(requiredSlots, [](const auto& slot) {
               return fitClassOf(slot->kind()) == BrickKind::plank && slot->isFilled();
           }) == deckPlanks;
}

void PatternBridge::showAnimation() {
    for (const auto& slot : slots) slot->initPhysicBody();
}
