#include "engine/skeleton/SkeletonPose.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine {
namespace {

std::uint32_t mixColors(std::uint32_t from, std::uint32_t to, float progress) {
    std::uint32_t color = 0;
    for (const int shift : {16, 8, 0}) {
        const float channel =
            between(static_cast<float>(from >> shift & 255), static_cast<float>(to >> shift & 255), progress);
        color |= static_cast<std::uint32_t>(std::lround(channel)) << shift;
    }
    return color;
}

// The two keys around a time, and the position between them (0 to 1).
struct Moment {
    const SkeletonKey& before;
    const SkeletonKey& after;
    float progress;
};

Moment momentOf(const SkeletonTrack& track, float seconds) {
    const auto& keys = track.keys;
    const auto after = std::upper_bound(keys.begin(), keys.end(), seconds,
                                        [](float time, const SkeletonKey& key) { return time < key.time; });
    if (after == keys.begin()) return {keys.front(), keys.front(), 0};
    if (after == keys.end()) return {keys.back(), keys.back(), 0};
    const auto before = after - 1;
    const float progress = (seconds - before->time) / (after->time - before->time);
    return {*before, *after, track.ease ? (1 - std::cos(progress * 180 * radiansPerDegree)) / 2 : progress};
}

}  // namespace

SkeletonPose::SkeletonPose(std::shared_ptr<const SkeletonFile> skeletonFile)
    : file(std::move(skeletonFile)), states(file->parts.size()), drawn(file->parts.size()) {
    show(nullptr, 0);
}

void SkeletonPose::show(const SkeletonAnimation* animation, float seconds) {
    for (std::size_t i = 0; i < states.size(); ++i) {
        const SkeletonPart& part = file->parts[i];
        states[i] = {part.x,     part.y,      part.turn, part.scaleX, part.scaleY,
                     part.alpha, part.region, 0xffffff,  {},          1};
    }
    if (animation) {
        for (const SkeletonTrack& track : animation->tracks) applyTrack(track, seconds);
    }
    placeParts();
    fillSlots();
}

void SkeletonPose::applyTrack(const SkeletonTrack& track, float seconds) {
    const Moment moment = momentOf(track, seconds);
    const float value = between(moment.before.value, moment.after.value, moment.progress);
    PartState& state = states[track.part];
    switch (track.channel) {
        case SkeletonChannel::x:
            state.x += value;
            break;
        case SkeletonChannel::y:
            state.y += value;
            break;
        case SkeletonChannel::turn:
            state.turn += value;
            break;
        case SkeletonChannel::scaleX:
            state.scaleX *= value;
            break;
        case SkeletonChannel::scaleY:
            state.scaleY *= value;
            break;
        case SkeletonChannel::alpha:
            state.alpha *= value;
            break;
        case SkeletonChannel::tint:
            state.tint = mixColors(moment.before.tintOrRegion, moment.after.tintOrRegion, moment.progress);
            break;
        case SkeletonChannel::picture:
            state.region = static_cast<int>(moment.before.tintOrRegion) - 1;
            break;
    }
}

// The file lists parents before their children.
void SkeletonPose::placeParts() {
    for (std::size_t i = 0; i < states.size(); ++i) {
        PartState& state = states[i];
        state.matrix = Affine::placement({state.x, state.y}, state.turn, {state.scaleX, state.scaleY});
        state.totalAlpha = std::clamp(state.alpha, 0.f, 1.f);
        const int parent = file->parts[i].parent;
        if (parent < 0) continue;
        state.matrix = states[parent].matrix * state.matrix;
        state.totalAlpha *= states[parent].totalAlpha;
    }
}

void SkeletonPose::fillSlots() {
    for (std::size_t i = 0; i < drawn.size(); ++i) {
        const int index = file->drawOrder[i];
        const SkeletonPart& part = file->parts[index];
        const PartState& state = states[index];
        SkeletonSlot& slot = drawn[i];
        slot.part = index;
        slot.region = state.region;
        slot.matrix = state.matrix;
        if (state.region >= 0) {
            const Rect& picture = file->regions[state.region].rect;
            const Vec2 pivot{part.pivotX * picture.width, part.pivotY * picture.height};
            const Vec2 corner = state.matrix.apply(-pivot);
            slot.matrix.tx = corner.x;
            slot.matrix.ty = corner.y;
        }
        slot.alpha = state.totalAlpha;
        slot.color = {static_cast<std::uint8_t>(state.tint >> 16), static_cast<std::uint8_t>(state.tint >> 8),
                      static_cast<std::uint8_t>(state.tint)};
        slot.additive = part.additive;
    }
}

Rect SkeletonPose::bounds() const {
    Rect whole;
    bool first = true;
    for (const SkeletonSlot& slot : drawn) {
        if (slot.region < 0 || slot.alpha == 0) continue;
        const Rect& picture = file->regions[slot.region].rect;
        const Rect box = slot.matrix.apply(Rect{0, 0, picture.width, picture.height});
        if (std::exchange(first, false)) {
            whole = box;
            continue;
        }
        const float left = std::min(whole.x, box.x), low = std::min(whole.y, box.y);
        whole = {left, low, std::max(whole.right(), box.right()) - left,
                 std::max(whole.top(), box.top()) - low};
    }
    return whole;
}

}  // namespace engine
