// A figure that plays skeletal animations from a file. Its position is the figure's root. A missing or broken
// file gives an empty node that still reports the end of each animation.
#pragma once

#include <functional>
#include <optional>
#include <string_view>

#include "engine/draw/Painter.h"
#include "engine/scene/Node.h"

namespace engine {

class Texture;

class Skeleton : public Node {
public:
    using Finished = std::function<void(Skeleton*)>;

    Skeleton();
    // `file` is the ".skel" or ".json"; the atlas beside it has the same name.
    static Skeleton* create(std::string_view file);
    bool init(std::string_view file);

    // A missing animation keeps the pose; its end is reported too.
    void play(std::string_view animation, bool loop);
    void stop();  // keeps the pose and reports nothing
    // The function is called after the last pose of each animation that doesn't loop, never inside play(). It
    // may play another animation or remove the figure.
    void setFinishedCallback(Finished finished) { whenFinished = std::move(finished); }
    void setSpeed(float times) { speed = times; }
    bool hasAnimation(std::string_view name) const;
    bool isEmpty() const;
    Rect bounds() const;  // of the current pose, in the node's own points
    void setBlendOfAllParts(Blend blend) { blendOfAll = blend; }

    void onEnter() override;
    void update(float seconds) override;
    void draw(Painter& painter, const Affine& toWorld, Color4B tint) override;

protected:
    ~Skeleton() override;

private:
    struct Playing;
    void updatePose() const;
    std::unique_ptr<Playing> playing;
    RefPtr<Texture> page;
    Finished whenFinished;
    std::optional<Blend> blendOfAll;
    float speed = 1;
};

}  // namespace engine
