// The scroll view of the islands. It can be dragged a little beyond the shore, but land always stays visible.
#pragma once

#include "engine/widget/ScrollView.h"
#include "game/EngineNames.h"

class IslandView : public ScrollView {
public:
    static IslandView* create(Size view, Node* island) { return make<IslandView>(view, island); }
    Vec2 limited(Vec2 offset) const override;

private:
    // Convert between the view's offset and the island's point in the middle of the view.
    Vec2 middleAt(Vec2 offset) const { return (middle() - offset) / zoom(); }
    Vec2 offsetFor(Vec2 point) const { return middle() - point * zoom(); }
};
