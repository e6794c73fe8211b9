#include "game/ui/PanelWidgets.h"

#include <algorithm>
#include <cmath>
#include <memory>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/draw/Textures.h"
#include "engine/scene/Sprite.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/data/Resources.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr Color4B gold{255, 215, 0};
constexpr PicturePlace videoGem{{-2, 4}, 52};
constexpr TextPlace videoAmount{{48, 4}, 42, {46, 0}}, videoBonus{{72, 4}, 32, {54, 0}, HAlign::left};
constexpr float bonusRoom = 20;
constexpr Color3B pulseTint{100, 100, 100};
constexpr float pulseSeconds = 0.7f;

// Deterministic noise between -1 and 1.
float shakeNoise(int x, int y) {
    uint32_t n = static_cast<uint32_t>(x) + 57u * static_cast<uint32_t>(y);
    n ^= n << 13;
    const uint32_t mixed = (n * (n * n * 15731u + 789221u) + 1376312589u) & 0x7fffffffu;
    return 1 - static_cast<float>(mixed) / 1073741824.f;
}

}  // namespace

ImageItem* PanelWidgets::createButtonWithTitle(std::string_view normal, std::string_view pressed,
                                               std::string_view title, float size) {
    ImageItem* button = PanelTexts::createButton(normal, pressed);
    Label* label = PanelTexts::createLabel(title, size);
    label->setPosition(button->middle());
    label->setTextColor(black);
    button->addChild(label, 1, "lblTitle");
    return button;
}

ImageItem* PanelWidgets::createButtonWithTitle(std::string_view picture, std::string_view title, float size) {
    return createButtonWithTitle(picture, picture, title, size);
}

ImageItem* PanelWidgets::createButtonForAds(int amount) {
    ImageItem* button = PanelTexts::createButton(admobPath + "btn-ads-fight.png");
    const int bonus = VIPStatus::getVIPVideoAdsReward();
    DesignCanvas& face =
        DesignCanvas::within(*button, button->middle() + Vec2{bonus < 1 ? 0 : -bonusRoom, 0});
    face.picture(ResourceChip::pictureOf(ResourceId::bucks), videoGem);
    face.text(std::to_string(amount), videoAmount)->setTextColor(gold);
    if (bonus < 1) return button;

    face.text("+" + std::to_string(bonus), videoBonus);
    if (Node* badge = VIPStatus::getVIPStatusIcon()) {
        badge->setScale(badge->scale() * 0.35f);
        const Size shown = sizeInParent(*badge);
        badge->setPosition(button->size().width - shown.width / 8, button->size().height - shown.height / 8);
        button->addChild(badge, 1);
    }
    return button;
}

void PanelWidgets::addButtonLowerText(Node* button, std::string_view text, float size, Vec2 position,
                                      Color3B color) {
    Label* label = PanelTexts::createLabel(text, size);
    label->setPosition(position);
    label->setTextColor(color);
    button->addChild(label, 0, "lblLowerText");
}

void PanelWidgets::addButtonLowerText(Node* button, std::string_view text, float size) {
    addButtonLowerText(button, text, size, {button->middle().x, 16});
}

Sprite* PanelWidgets::cropImage(std::string_view file, Vec2 origin, Size size, bool fit) {
    Sprite* sprite = Sprite::create(file);
    const Size whole = sprite->size();
    if (fit) fitWidth(*sprite, size.width);
    sprite->setTextureRect({whole.width * origin.x, whole.height * origin.y, size.width, size.height});
    return sprite;
}

Node* PanelWidgets::createPlate(std::string_view file, Size size) {
    Node* plate = Node::create();
    plate->setSize(size);
    plate->setAnchor(0.5f, 0.5f);
    plate->setTintsChildren(true);
    const Size whole = Textures::load(file)->size();
    const float scale = size.height / whole.height, end = whole.height / 2;
    const auto addPart = [&](float from, float width, float x, float shownWidth) {
        Sprite* part = Sprite::create(file, {from, 0, width, whole.height});
        part->setScale(shownWidth / width, scale);
        plate->add(part, {x + shownWidth / 2, size.height / 2});
    };
    const float shownEnd = end * scale;
    addPart(0, end, 0, shownEnd);
    addPart(end, whole.width - 2 * end, shownEnd, size.width - 2 * shownEnd);
    addPart(whole.width - end, end, size.width - shownEnd, shownEnd);
    return plate;
}

void PanelWidgets::addShader(Sprite* sprite, std::string_view name) {
    sprite->setShader(Shader::load(imagesShadersPath + std::string(name) + ".fsh"));
}

void PanelWidgets::resetShader(Sprite* sprite) {
    addShader(sprite, "shader_resetShader");
}

Skeleton* PanelWidgets::loadSkeletonAnimation(int id, std::string_view suffix, std::string_view animation) {
    const std::string number = std::to_string(id);
    Skeleton* skeleton = Skeleton::create(skeletalAnimationRigOtherPath + number + "/" + number +
                                          std::string(suffix) + ".skel");
    skeleton->play(animation, true);
    return skeleton;
}

void PanelWidgets::addBlendModeInSkeleton(Skeleton* skeleton) {
    skeleton->setBlendOfAllParts(Blend::additive);
}

void PanelWidgets::highlightSprite(Node* sprite) {
    sprite->run(forever(sequence(tintTo(pulseSeconds, pulseTint), tintTo(pulseSeconds, sprite->color()))));
}

void PanelWidgets::shakeNode(Node* node, int preset) {
    constexpr struct {
        float duration, speed, magnitude;
    } presets[] = {{0.5f, 2, 1}, {0.25f, 1, 1}, {0.5f, 1.5f, 2}, {0.75f, 2, 3}};
    const auto& shake = presets[preset >= 1 && preset <= 3 ? preset : 0];
    shakeNode(node, 0, shake.duration, shake.speed, shake.magnitude);
}

void PanelWidgets::shakeNode(Node* node, float interval, float duration, float speed, float magnitude) {
    if (!node) return;
    const auto shake = [node, duration, speed, magnitude, rest = node->position(),
                        elapsed = 0.f](float time) mutable {
        elapsed += time;
        const float progress = elapsed / duration;
        const float strength = progress < 0.5f ? 1 : 1 - std::min(2 * progress - 1, 1.f);
        const int n = static_cast<int>(speed * progress + Random::real(-1000, 1000));
        const Vec2 noise{2 * shakeNoise(n, 0) - 1, 2 * shakeNoise(0, n) - 1};
        if (elapsed < duration) return node->setPosition(rest + noise * scaled(magnitude * strength));
        node->setPosition(rest);
        node->unschedule("shake");
    };
    node->schedule("shake", shake, interval);
}
