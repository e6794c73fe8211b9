// Where the guidance points at something on the island that lies outside of the view, this arrow at the view's edge points
// the same way, and a tap on it leads there. Belongs to GoalAnimation; a dragon or an egg that looks for its place has one of
// its own.
#pragma once

#include <vector>

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

class PlacedNode;

class WayArrow : public Node {
public:
    static WayArrow* create() { return make<WayArrow>(); }
    // To any of these places, the best one first, until the player has chosen one or given up.
    static void showWhileChoosing(const std::vector<PlacedNode*>& places);
    bool init() override;
    void update(float) override;
    void setTarget(PlacedNode* object) { targets = {WeakPtr<PlacedNode>(object)}; }  // null for none

private:
    std::vector<WeakPtr<PlacedNode>> targets;
    bool endsWithChoice = false;
    WeakPtr<ImageItem> arrow;
};
