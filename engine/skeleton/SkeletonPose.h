// How a figure looks at one moment of an animation: for each part its picture, place, colour and opacity.
// Allocates once when made; calculating a moment allocates nothing.
#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/skeleton/SkeletonFile.h"

namespace engine {

// A part as it is drawn.
struct SkeletonSlot {
    int part = 0;
    int region = -1;  // of the file's regions; -1 = draw nothing
    Affine matrix;    // from the picture, in points from its lower left, to the figure's root
    float alpha = 1;  // 0 to 1
    Color3B color;
    bool additive = false;
};

class SkeletonPose {
public:
    explicit SkeletonPose(std::shared_ptr<const SkeletonFile> file);  // in the rest pose

    // Times outside the animation show its start or end. Null shows the rest pose.
    void show(const SkeletonAnimation* animation, float seconds);

    // From the back to the front; one slot a part, also for parts that show nothing now.
    std::span<const SkeletonSlot> slots() const { return drawn; }

    // The rectangle around all pictures that show, seen from the root. All 0 when none does.
    Rect bounds() const;

    const SkeletonFile& skeleton() const { return *file; }

private:
    struct PartState {
        float x, y, turn, scaleX, scaleY, alpha;
        int region;
        std::uint32_t tint;
        Affine matrix;  // from the part to the root
        float totalAlpha;
    };
    void applyTrack(const SkeletonTrack& track, float seconds);
    void placeParts();
    void fillSlots();

    std::shared_ptr<const SkeletonFile> file;
    std::vector<PartState> states;
    std::vector<SkeletonSlot> drawn;
};

}  // namespace engine
