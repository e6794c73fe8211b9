// Draws lines in the node's own points. They stay until cleared. Their colours are multiplied by the node's
// colour and opacity.
#pragma once

#include <vector>

#include "engine/draw/Texture.h"
#include "engine/scene/Node.h"

namespace engine {

class DrawNode : public Node {
public:
    static DrawNode* create() { return make<DrawNode>(); }
    bool init() override;

    void drawSegment(Vec2 from, Vec2 to, float radius, Color4B color);  // with round ends
    void clear() { segments.clear(); }

    void draw(Painter& painter, const Affine& toWorld, Color4B tint) override;

private:
    struct Segment {
        Vec2 from, to;
        float radius;
        Color4B color;
    };
    std::vector<Segment> segments;
    RefPtr<Texture> disc;
};

}  // namespace engine
