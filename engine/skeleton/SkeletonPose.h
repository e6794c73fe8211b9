// How a figure looks at one moment of an animation: picture, position, colour and opacity of each part.
// Allocates only in its constructor.
#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/skeleton/SkeletonFile.h"

namespace engine {

// How a part is drawn.
struct SkeletonSlot {
    int part = 0;
    int region = -1;  // index of the file's region; -1 = draw nothing
    Affine matrix;    // maps the picture's points (from its lower left) to the figure's root
    float alpha = 1;  // 0 to 1
    Color3B color;
    bool additive = false;
};

class SkeletonPose {
public:
    explicit SkeletonPose(std::shared_ptr<const SkeletonFile> file);  // in the rest pose

    // Times outside the animation are clamped. Null shows the rest pose.
    void show(const SkeletonAnimation* animation, float seconds);

    // From back to front; one slot for each part, also for hidden ones.
    std::span<const SkeletonSlot> slots() const { return drawn; }

    // The bounding box of all visible pictures, relative to the root. All 0 when nothing is visible.
    Rect bounds() const;

    const SkeletonFile& skeleton() const { return *file; }

private:
    struct PartState {
        float x, y, turn, scaleX, scaleY, alpha;
        int region;
        std::uint32_t tint;
        Affine matrix;     // transform from the part to the root
        float totalAlpha;  // multiplied by that of all parents
    };
    void applyTrack(const SkeletonTrack& track, float seconds);
    void placeParts();
    void fillSlots();

    std::shared_ptr<const SkeletonFile> file;
    std::vector<PartState> states;
    std::vector<SkeletonSlot> drawn;
};

}  // namespace engine
