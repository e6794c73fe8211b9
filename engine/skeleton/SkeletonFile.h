// The parts, pictures and animations of a skeletal figure, parsed from its files. Immutable, so any number of
// figures can share it. SkeletonPose calculates a pose; the Skeleton node draws it.
//
//     skeleton 1
//     # comment
//     part lid on chest at 0 40 turn 10 scale 1 1 alpha 1 picture lid pivot 0.5 0 z 3 add
//     animation 1 2.4
//     lid turn ease 0:0 0.4:-60 2.4:0
//
// x to the right, y up, degrees clockwise, points, seconds. Animated values are relative to the part's own:
// x, y and turn are added, scale and alpha multiplied. The atlas file beside it lists the regions of its
// picture:
//
//     page FILE.png
//     REGION X Y WIDTH HEIGHT
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"

namespace engine {

// A rectangle of the atlas page in pixels from the top left.
struct SkeletonRegion {
    std::string name;
    Rect rect;
};

struct SkeletonPart {
    std::string name;
    int parent = -1;  // index of an earlier part, -1 = the root
    float x = 0, y = 0, turn = 0;
    float scaleX = 1, scaleY = 1, alpha = 1;
    int region = -1;  // -1 = shows nothing
    // The point of the picture that is at the part's origin: shares of the picture's size, from its lower
    // left.
    float pivotX = 0.5, pivotY = 0.5;
    int z = 0;
    bool additive = false;
};

enum class SkeletonChannel { x, y, turn, scaleX, scaleY, alpha, tint, picture };

struct SkeletonKey {
    float time = 0;
    float value = 0;
    std::uint32_t tintOrRegion = 0;  // 0xRRGGBB, or region + 1 (0 = none)
};

// The keyframes for one value of one part.
struct SkeletonTrack {
    int part = 0;
    SkeletonChannel channel = SkeletonChannel::x;
    bool ease = false;              // eases in and out between two keys
    std::vector<SkeletonKey> keys;  // at least one, sorted by time
};

struct SkeletonAnimation {
    std::string name;
    float seconds = 0;
    std::vector<SkeletonTrack> tracks;
};

class SkeletonFile {
public:
    // Reads both files of a figure; the atlas has the same name with the ending ".atlas". Cached until a file
    // changes. Never null: a missing or broken file gives an empty figure whose `error` contains file, line
    // and reason.
    static std::shared_ptr<const SkeletonFile> read(std::string_view path);
    static SkeletonFile parse(std::string_view skeleton, std::string_view atlas);

    const SkeletonAnimation* animation(std::string_view name) const;  // null when there is none

    std::string error;
    std::string page;  // path of the picture
    std::vector<SkeletonRegion> regions;
    std::vector<SkeletonPart> parts;
    std::vector<int> drawOrder;  // part indices from back to front
    std::vector<SkeletonAnimation> animations;
};

}  // namespace engine
