// Clips its descendants to a rectangle in its own space. Nested clips intersect. The rectangle doesn't set
// the node's size. Doesn't support rotation.
#pragma once

#include "engine/scene/Node.h"

namespace engine {

class ClipNode : public Node {
public:
    static ClipNode* create(const Rect& clip);
    bool init(const Rect& clip);
    void visit(Painter& painter, const Affine& parentToWorld, Color4B parentTint) override;
    bool admitsTouch(Vec2 world) const override;

private:
    Rect clip;
};

}  // namespace engine
