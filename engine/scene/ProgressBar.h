// Shows part of a picture according to a percentage, which is clamped to 0 to 100 only for drawing.
#pragma once

#include "engine/scene/Sprite.h"

namespace engine {

class ProgressBar : public Node {
public:
    ProgressBar();
    static ProgressBar* create(Sprite* picture);
    bool init(Sprite* picture);

    float percentage() const { return percent; }
    void setPercentage(float percentage) { percent = percentage; }
    // The visible part grows from `midpoint`, given as shares of the picture's size from its lower left.
    // `changeRate` is 1 for a direction in which the bar grows, and 0 for one in which it always has its full
    // size: (0, 0.5) with (1, 0) fills from the left.
    void setBar(Vec2 midpoint, Vec2 changeRate);
    void setRadial(bool reverse);  // from twelve o'clock, clockwise unless reversed
    Sprite* sprite() const { return picture.get(); }
    void setSprite(Sprite* picture);
    void draw(Painter& painter, const Affine& toWorld, Color4B tint) override;

private:
    void drawBar(Painter& painter, const Affine& toWorld, Color4B tint, float share) const;
    void drawRadial(Painter& painter, const Affine& toWorld, Color4B tint, float share) const;

    RefPtr<Sprite> picture;
    float percent = 0;
    Vec2 midpoint{0.5f, 0.5f}, changeRate{1, 1};
    bool radial = false, reversed = false;
};

}  // namespace engine
