#include "engine/scene/ClipNode.h"

#include "engine/draw/Painter.h"

namespace engine {

ClipNode* ClipNode::create(const Rect& clip) {
    return make<ClipNode>(clip);
}

bool ClipNode::init(const Rect& rectangle) {
    clip = rectangle;
    return true;
}

void ClipNode::visit(Painter& painter, const Affine& parentToWorld, Color4B parentTint) {
    if (!visible()) return;
    const Rect world = (parentToWorld * toParent()).apply(clip);
    if (!painter.sees(world)) return;
    painter.pushClip(world);
    Node::visit(painter, parentToWorld, parentTint);
    painter.popClip();
}

bool ClipNode::admitsTouch(Vec2 world) const {
    return toWorld().apply(clip).contains(world);
}

}  // namespace engine
