// Where the guidance points at something on the island that lies outside of the view, this arrow at the view's edge points
// the same way, and a tap on it leads there. Belongs to GoalAnimation.
#pragma once

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

class PlacedNode;

class WayArrow : public Node {
public:
    static WayArrow* create() { return make<WayArrow>(); }
    bool init() override;
    void update(float) override;
    void setTarget(PlacedNode* object) { target = object; }  // null for none

private:
    WeakPtr<PlacedNode> target;
    WeakPtr<ImageItem> arrow;
};
