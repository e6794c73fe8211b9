// A part of a bridge: an empty slot, or a loose brick in the tray or under the finger.
#pragma once

#include "engine/scene/Sprite.h"
#include "game/minigames/bridge/BridgeCrossGameLevel.h"

class PatternBrick : public Node {
public:
    static constexpr Color3B outlineColor{110, 50, 30};  // for empty slots; visible against the pale canyon

    static PatternBrick* createSlot(const BridgeCrossGameLevel::Slot& slot);
    static PatternBrick* createLoose(BrickKind kind);  // anchored at the picture's centre
    bool init(BrickKind ofKind);

    BrickKind kind() const { return brickKind; }
    bool isFilled() const { return structure->visible(); }
    void fill();
    void setHighlighted(bool on) { highlight->setVisible(on); }
    bool fits(BrickKind brick) const { return fitClassOf(brick) == fitClassOf(brickKind); }
    bool isUnder(Vec2 world) const { return highlight->boundingBox().contains(toNode(world)); }
    float distanceTo(Vec2 world) const { return highlight->position().distance(toNode(world)); }
    void initPhysicBody();  // makes it fall

private:
    Sprite* addPiece(std::string_view name);
    void addHook(float x, BridgeCrossGameLevel::Hook look);

    BrickKind brickKind{};
    WeakPtr<Sprite> structure, highlight, brickDot;
};
