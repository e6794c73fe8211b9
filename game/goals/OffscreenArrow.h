// An arrow at the edge of the screen that points to the guidance's target when it is outside the view; a tap
// on it scrolls there. Owned by GoalAnimation. While a dragon or an egg is being placed, a separate arrow
// points to places for it.
#pragma once

#include <vector>

#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

class PlacedNode;

class OffscreenArrow : public Node {
public:
    static OffscreenArrow* create() { return make<OffscreenArrow>(); }
    // Points to these objects, the best one first, until the player has chosen one or cancelled.
    static void showWhileChoosing(const std::vector<PlacedNode*>& places);
    bool init() override;
    void update(float) override;
    void setTarget(PlacedNode* object) { targets = {WeakPtr<PlacedNode>(object)}; }  // null removes it

private:
    std::vector<WeakPtr<PlacedNode>> targets;
    bool endsWithChoice = false;
    WeakPtr<ImageItem> arrow;
};
