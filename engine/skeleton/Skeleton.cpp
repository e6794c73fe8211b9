#include "engine/skeleton/Skeleton.h"

#include <cmath>

#include "engine/draw/Textures.h"
#include "engine/skeleton/SkeletonPose.h"

namespace engine {

namespace {
// The time after which the end of a missing animation is reported.
constexpr float missingAnimationSeconds = 0.5f;
}  // namespace

struct Skeleton::Playing {
    explicit Playing(std::shared_ptr<const SkeletonFile> file) : pose(std::move(file)) {}
    SkeletonPose pose;
    const SkeletonAnimation* animation = nullptr;  // null keeps the current pose
    float time = 0;
    bool runs = false, loops = false;
    bool stale = false;  // the pose is recalculated only when needed

    float length() const { return animation ? animation->seconds : missingAnimationSeconds; }
};

Skeleton::Skeleton() = default;
Skeleton::~Skeleton() = default;

Skeleton* Skeleton::create(std::string_view file) {
    return make<Skeleton>(file);
}

bool Skeleton::init(std::string_view path) {
    auto file = SkeletonFile::read(path);
    if (!file->page.empty()) page = Textures::load(file->page);
    playing = std::make_unique<Playing>(std::move(file));
    return true;
}

void Skeleton::play(std::string_view animation, bool loop) {
    playing->animation = playing->pose.skeleton().animation(animation);
    playing->time = 0;
    playing->runs = playing->stale = true;
    playing->loops = loop;
    scheduleUpdate();
}

void Skeleton::stop() {
    playing->runs = false;
}

bool Skeleton::hasAnimation(std::string_view name) const {
    return playing->pose.skeleton().animation(name);
}

bool Skeleton::isEmpty() const {
    return playing->pose.skeleton().parts.empty();
}

// Removal with clean-up stops the updates, so they are started again here.
void Skeleton::onEnter() {
    if (playing->runs) scheduleUpdate();
}

void Skeleton::update(float seconds) {
    if (!playing->runs) return unscheduleUpdate();
    const float length = playing->length();
    playing->time += seconds * speed;
    playing->stale = true;
    if (playing->time < length) return;
    if (playing->loops) {
        playing->time = length > 0 ? std::fmod(playing->time, length) : 0;
        return;
    }
    playing->time = length;
    playing->runs = false;
    if (const Finished function = whenFinished) function(this);
}

void Skeleton::updatePose() const {
    if (std::exchange(playing->stale, false) && playing->animation)
        playing->pose.show(playing->animation, playing->time);
}

Rect Skeleton::bounds() const {
    updatePose();
    return playing->pose.bounds();
}

void Skeleton::draw(Painter& painter, const Affine& toWorld, Color4B tint) {
    if (!page || tint.a == 0) return;
    updatePose();
    const auto& regions = playing->pose.skeleton().regions;
    for (const SkeletonSlot& slot : playing->pose.slots()) {
        if (slot.region < 0 || slot.alpha <= 0) continue;
        const Rect& pixels = regions[static_cast<std::size_t>(slot.region)].rect;
        const Color4B color(slot.color,
                            static_cast<std::uint8_t>(std::lround(255 * std::min(1.f, slot.alpha))));
        painter.picture(*page, pixels, {0, 0, pixels.width, pixels.height}, toWorld * slot.matrix,
                        color * tint, blendOfAll.value_or(slot.additive ? Blend::additive : Blend::normal));
    }
}

}  // namespace engine
