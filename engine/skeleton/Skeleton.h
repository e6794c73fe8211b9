// A figure that plays the animations of a skeleton file. Its position is the figure's root. A missing or
// broken file gives an empty node that still reports the end of what it is told to play.
#pragma once

#include <functional>
#include <string_view>

#include "engine/draw/Painter.h"
#include "engine/scene/Node.h"

namespace engine {

class Skeleton : public Node {
public:
    Skeleton();
    // `file`: the ".skel" or ".json"; the atlas stands beside it.
    static Skeleton* create(std::string_view file);
    using Node::init;
    virtual bool init(std::string_view file);

    void play(std::string_view animation, bool loop);
    void stop();  // the pose stays
    // Once for each play that doesn't loop, after the last pose, never inside play().
    void setFinished(std::function<void(Skeleton*)> finished) { whenFinished = std::move(finished); }
    void setSpeed(float factor) { speed = factor; }
    bool hasAnimation(std::string_view name) const;
    bool isEmpty() const;
    Rect bounds() const;  // of the present pose, in its own points
    void setBlendOfAllParts(Blend blend);

    void update(float seconds) override;
    void draw(Painter& painter, const Affine& toWorld, Color4B looks) override;

protected:
    ~Skeleton() override;

private:
    struct Playing;
    std::unique_ptr<Playing> playing;
    std::function<void(Skeleton*)> whenFinished;
    float speed = 1;
};

}  // namespace engine
