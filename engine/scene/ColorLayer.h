// A rectangle of one colour, placed by its lower-left corner; also used as a transparent container.
#pragma once

#include "engine/scene/Node.h"

namespace engine {

class ColorLayer : public Node {
public:
    static ColorLayer* create(Color4B color);  // as large as the window
    static ColorLayer* create(Color4B color, Size size);
    bool init(Color4B color, Size size);
    void draw(Painter& painter, const Affine& toWorld, Color4B tint) override;
};

}  // namespace engine
