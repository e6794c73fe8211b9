#include "game/ui/ProductBody.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

#include "engine/action/Action.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/draw/Textures.h"
#include "engine/files/Files.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/app/GameFiles.h"
#include "game/data/DBProductJoint.h"
#include "game/data/IslandGrid.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/Layout.h"

namespace {

constexpr int standIn = 2808;  // drawn for figures without a rig
// During `standing`, up to this many repetitions, a figure may go three times as far from `home` as usual.
constexpr int longRepeat = 16;
// A wandering dragon plays these sequences at random: it rests (0), walks (2) or is happy (3).
constexpr int wanderings[] = {0, 0, 0, 0, 0, 0, 2, 2, 2, 2, 3, 3};
constexpr int firstTalkingId = 9902, lastTalkingId = 9959;  // these figures pause in their current pose
constexpr int shadowZ = -100, skeletonZ = 10;
constexpr float shadowScale = 0.4f;
constexpr Vec2 shadowPlace{7, 3};

struct Hop {
    float height, seconds;  // duration of the way up, and again of the way down
};
constexpr Hop hops[] = {{20, 0.2f}, {10, 0.1f}, {5, 0.05f}};

float skeletonScale(int ageLevel) {
    return ageLevel == DragonAge::young ? 0.44f : ageLevel == DragonAge::legendary ? 0.5f : 0.46f;
}

// The difference between two angles: the shorter way round, or the longer one if `to.turn` is set.
float turnBetween(const ProductAnimationFrame& from, const ProductAnimationFrame& to) {
    const float way = std::remainder(to.rotation - from.rotation, 360.f);
    if (!to.turn) return way;
    return way >= 0 ? way - 360 : way + 360;
}

// The first file that exists; if none does, the last one.
std::string firstThatExists(std::initializer_list<std::string> files) {
    return *std::find_if(files.begin(), files.end() - 1, isFileExists);
}

float mix(float from, float to, float progress) {
    return from + (to - from) * progress;
}

}  // namespace

struct ProductBody::Part {
    RefPtr<Sprite> sprite;
    Vec2 joint;  // position of its joint, in the parent part's space
    float opacityFactor = 1;
};

std::string ProductBody::ageSuffix(int ageLevel) {
    constexpr std::array names = {"a", "ax", "ay", "b", "bx", "by", "c", "cx", "cy"};
    return ageLevel >= 1 && ageLevel <= 9 ? names[ageLevel - 1] : "ay";
}

ProductBody* ProductBody::create(int id, int ageLevel, bool walks) {
    return create(id, ageLevel, walks, skeletalAnimationAnimalPath + std::to_string(id) + "/");
}

ProductBody* ProductBody::create(int id, int ageLevel, bool walks, std::string_view folder) {
    return make<ProductBody>(id, ageLevel, walks, folder);
}

ProductBody::ProductBody() = default;
ProductBody::~ProductBody() = default;

bool ProductBody::init(int id, int ageLevel, bool canWalk, std::string_view folder) {
    if (!Node::init()) return false;
    figureId = id;
    age = ageLevel;
    suffix = ageSuffix(ageLevel);
    walks = canWalk;
    const std::string file = std::string(folder) + std::to_string(id) + "b.skel";
    if (isFileExists(file))
        loadSkeleton(file);
    else
        loadParts(folder);
    scheduleUpdate();
    return true;
}

void ProductBody::loadSkeleton(const std::string& file) {
    skeleton = Skeleton::create(file);
    skeleton->setScale(skeletonScale(age));
    skeleton->setFinishedCallback([this](Skeleton*) { callNextSequence(); });
    addChild(skeleton.get(), skeletonZ);
    startNewAnimation(DragonSequence::standing);
}

void ProductBody::loadParts(std::string_view folder) {
    auto rig = DBProductJoint::readJointData(figureId, suffix);
    std::string path(folder);
    if (!rig) {
        figureId = standIn;
        path = skeletalAnimationAnimalPath + std::to_string(standIn) + "/";
        rig = DBProductJoint::readJointData(figureId, suffix);
        if (!rig) return logMissing("rig for figures of age", suffix);
    }
    animation = DBProductJoint::readAnimData(figureId, suffix);
    unit = static_cast<float>(DBProductJoint::create(figureId, suffix).drawnSize()) / 50;

    // Prefers the downloaded picture, but the packaged list of frames.
    const std::string name = std::to_string(figureId) + suffix;
    const std::string downloaded = documentDirectoryForProduct(figureId) + "/" + name;
    const std::string picture =
        firstThatExists({downloaded + ".png", downloaded + "-hd.png", path + name + ".png"});
    const std::string frames =
        firstThatExists({path + name + ".plist", downloaded + "-hd.plist", downloaded + ".plist"});

    if (picture == path + name + ".png") closeUpSheet = path + name + "-close.png";

    Texture* sheet = Textures::load(picture);
    parts.resize(rig->parts.size());
    for (size_t i = 0; i < parts.size(); ++i) {
        parts[i].sprite =
            Sprite::create(sheet, getRectForPngImage(suffix + std::to_string(i + 1) + ".png", frames));
        parts[i].sprite->setAnchor(rig->parts[i].anchorX, rig->parts[i].anchorY);
    }
    for (size_t i = 0; i < parts.size(); ++i) {
        const ProductJointPart& joint = rig->parts[i];
        if (joint.parent < 0 || joint.parent >= static_cast<int>(parts.size())) {
            addChild(parts[i].sprite.get(), joint.order);
            continue;
        }
        const ProductJointPart& parentJoint = rig->parts[joint.parent];
        Sprite* parent = parts[joint.parent].sprite.get();
        parts[i].joint = {parent->size().width * parentJoint.anchorX,
                          parent->size().height * parentJoint.anchorY};
        parent->addChild(parts[i].sprite.get(), joint.order - parentJoint.order);
        parts[i].sprite->setPosition(parts[i].joint + Vec2{joint.x, joint.y} * unit);
    }
}

// The high-resolution sheet is a scaled version of the usual one, so sizes and joints stay valid.
void ProductBody::showCloseUp() {
    const std::string file = std::exchange(closeUpSheet, {});
    if (file.empty() || parts.empty() || !isFileExists(file)) return;
    Texture* sheet = Textures::load(file);
    const float sheetScale = sheet->size().width / parts.front().sprite->texture()->size().width;
    for (const Part& part : parts) {
        const Rect usual = part.sprite->textureRect();
        part.sprite->setPicture(sheet, {usual.x * sheetScale, usual.y * sheetScale, usual.width * sheetScale,
                                        usual.height * sheetScale});
        part.sprite->setSize(usual.size());
    }
}

bool ProductBody::hasSequence(int number) const {
    return skeleton || (animation && number >= 0 && number < std::ssize(animation->sequences));
}

void ProductBody::startNewAnimation(int number) {
    repeatCount = number == sequenceNumber ? repeatCount + 1 : 0;
    sequenceNumber = number;
    if (!hasSequence(number)) return;
    paused = false;
    if (skeleton) {
        sequenceNumber = DragonSequence::standing;
        return skeleton->play("1", false);
    }
    playing = &animation->sequences[number];
    frame = 0;
    stopAllActions();
    if (hopping) setY(ground);
    hopping = false;
    showPose(frame);

    walkSpeed = 0;
    if (!walks || playing->distance <= 0 || playing->lastFrame <= 0) return;
    if (repeatCount == 0) direction = walkingDirection();
    setScale(std::abs(scaleX()) * -direction, scaleY());
    const float distance = std::floor(static_cast<float>(playing->distance) * unit);
    walkSpeed = direction * distance / static_cast<float>(playing->lastFrame) * framesPerSecond / timeStretch;
}

// Returns 1 for right and -1 for left. The figure turns round at the edge of its area.
float ProductBody::walkingDirection() const {
    const float cells =
        sequenceNumber == DragonSequence::standing && repeatCount <= longRepeat ? 3 * roam : roam;
    const float reach = cells * IslandGrid::cellWidth * deviceScale();
    if (x() > home.x + reach) return -1;
    if (x() < home.x - reach) return 1;
    return direction;
}

bool ProductBody::isOver() const {
    return frame >= static_cast<float>(playing->lastFrame);
}

void ProductBody::update(float seconds) {
    if (!playing || paused) return;
    frame += seconds * framesPerSecond / timeStretch;
    if (!hopping) setX(x() + walkSpeed * seconds);
    showPose(frame);
    if (hopping) return;
    // A walk ends at the edge of the figure's area, even in the middle of a sequence.
    if (playsAtRandom && walkSpeed != 0 && walkingDirection() != direction) return startNewAnimation(0);
    if (isOver()) callNextSequence();
}

void ProductBody::showPose(float now) {
    const size_t count = std::min(parts.size(), playing->tracks.size());
    for (size_t i = 0; i < count; ++i) {
        const auto& keys = playing->tracks[i];
        if (keys.empty()) continue;
        size_t next = 1;
        while (next < keys.size() && static_cast<float>(keys[next].time) <= now) ++next;
        // After the last keyframe the part returns to the first one, so that the sequence loops smoothly.
        const ProductAnimationFrame &from = keys[next - 1], &to = keys[next % keys.size()];
        const int end = next < keys.size() ? to.time : playing->lastFrame;
        const float span = static_cast<float>(end - from.time);
        const float progress =
            span > 0 ? std::clamp((now - static_cast<float>(from.time)) / span, 0.f, 1.f) : 0;

        Sprite& sprite = *parts[i].sprite;
        sprite.setPosition(parts[i].joint +
                           Vec2{mix(from.x, to.x, progress), mix(from.y, to.y, progress)} * unit);
        sprite.setScale(mix(from.scaleX, to.scaleX, progress), mix(from.scaleY, to.scaleY, progress));
        sprite.setRotation(from.rotation + turnBetween(from, to) * progress);
        parts[i].opacityFactor = mix(from.opacity, to.opacity, progress);
        sprite.setOpacity(static_cast<uint8_t>(parts[i].opacityFactor * static_cast<float>(opacity())));
    }
}

void ProductBody::callNextSequence() {
    if (!playsAtRandom) return startNewAnimation(sequenceNumber);
    startNewAnimation(walks ? wanderings[Random::system() % std::size(wanderings)] : 0);
}

bool ProductBody::containsTouchLocation(Touch* touch) const {
    return std::ranges::any_of(parts,
                               [&](const Part& part) { return part.sprite->covers(touch->location()); });
}

void ProductBody::runJumpAction() {
    if (hopping || paused) return;
    hopping = true;
    ground = y();
    std::vector<ActionPtr> steps;
    for (const Hop& hop : hops) {
        steps.push_back(moveBy(hop.seconds, {0, hop.height}));
        steps.push_back(moveBy(hop.seconds, {0, -hop.height}));
    }
    steps.push_back(call([this] {
        hopping = false;
        callNextSequence();
    }));
    run(sequence(std::move(steps)));
}

void ProductBody::addShadow() {
    const char* picture = age == DragonAge::young   ? "shadow.png"
                          : age == DragonAge::adult ? "shadow-age-adult.png"
                                                    : "shadow-age-old.png";
    Sprite* shadow = Sprite::create(imagesStorePath + picture);
    shadow->setPosition(shadowPlace);
    shadow->setScale(shadowScale);
    addChild(shadow, shadowZ, "shadow");
}

void ProductBody::addBlendMode() {
    for (const Part& part : parts) part.sprite->setBlend(Blend::additive);
}

void ProductBody::setShader(Shader* program) {
    for (const Part& part : parts) part.sprite->setShader(program);
}

std::vector<Rect> ProductBody::shownParts() const {
    std::vector<Rect> boxes;
    for (const Part& part : parts)
        if (const Rect box = part.sprite->worldBox();
            part.sprite->opacity() > 0 && box.width > 0 && box.height > 0)
            boxes.push_back(box);
    return boxes;
}

void ProductBody::setOpacity(uint8_t opacity) {
    Node::setOpacity(opacity);
    applyColorAndOpacity();
}

void ProductBody::setColor(Color3B color) {
    Node::setColor(color);
    applyColorAndOpacity();
}

void ProductBody::applyColorAndOpacity() {
    for (const Part& part : parts) {
        part.sprite->setColor(color());
        part.sprite->setOpacity(static_cast<uint8_t>(part.opacityFactor * static_cast<float>(opacity())));
    }
    if (!skeleton) return;
    skeleton->setColor(color());
    skeleton->setOpacity(opacity());
}

void ProductBody::stopAllPartsActions() {
    if (skeleton) skeleton->stop();
    playing = nullptr;
}

void ProductBody::pauseAllPartsActions(bool pauses) {
    if (pauses == paused) return;
    const bool keepsPose = figureId >= firstTalkingId && figureId <= lastTalkingId;
    if (pauses) startNewAnimation(keepsPose ? sequenceNumber : DragonSequence::standing);
    paused = pauses;
    if (skeleton && pauses) skeleton->stop();
    if (skeleton && !pauses) startNewAnimation(DragonSequence::standing);
}
