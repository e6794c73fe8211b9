#include "game/ui/ScrollableButton.h"

#include "engine/files/Image.h"
#include "engine/input/TappedPlace.h"
#include "game/Panels.h"
#include "game/ui/ButtonName.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr float cancellingStep = 10;  // if the finger moves this far between two events, it cancels the press

// The button pressed by the finger. Cleared when that button leaves the scene.
WeakPtr<ScrollableButton> held;

}  // namespace

ScrollableButton* ScrollableButton::create(std::string_view picture) {
    updateUserInfo(typeid(ScrollableButton*).name());
    return create(picture, picture);
}

ScrollableButton* ScrollableButton::create(std::string_view normal, std::string_view pressed) {
    Sprite* picture = Sprite::create(normal);
    return make<ScrollableButton>(picture, normal == pressed ? picture : Sprite::create(pressed), normal,
                                  pressed);
}

ScrollableButton* ScrollableButton::create(std::string_view picture, std::string_view title, float fontSize) {
    return create(picture, picture, title, fontSize);
}

ScrollableButton* ScrollableButton::create(std::string_view normal, std::string_view pressed,
                                           std::string_view title, float fontSize) {
    ScrollableButton* button = create(normal, pressed);
    Label* label = PanelTexts::createLabel(title, fontSize);
    label->setTextColor(black);
    button->addChild(label, 0, "lblTitle");
    return button;
}

ScrollableButton* ScrollableButton::create(Sprite* picture) {
    return create(picture, picture);
}

ScrollableButton* ScrollableButton::create(Sprite* normal, Sprite* pressed) {
    return make<ScrollableButton>(normal, pressed, "", "");
}

bool ScrollableButton::init(Sprite* normal, Sprite* pressed, std::string_view file, std::string_view) {
    if (!normal || !pressed || !Node::init()) return false;
    // `shown` is the given sprite and changes its picture, so the normal picture is copied.
    shown = normal;
    normalPicture = Sprite::create(normal->texture(), normal->textureRect());
    pressedPicture = pressed;
    hasOnePicture = normal == pressed;
    normalFile = file;
    setName(nameAfterPicture(file));
    normalColor = normal->color();
    setSize(normal->size());
    addChild(shown.get());
    setTintsChildren(true);
    addTouchListener({.swallows = false,
                      .began = [this](Touch* touch, Event*) { return onTouchBegan(touch); },
                      .moved = [this](Touch* touch, Event*) { onTouchMoved(touch); },
                      .ended = [this](Touch* touch, Event*) { onTouchEnded(touch); },
                      .cancelled = [this](Touch*, Event*) { letGo(); },
                      .hit = [this](Vec2 world) { return isUnder(world) ? this : nullptr; },
                      .aim =
                          [this](Vec2 world) {
                              return visibleInTree() ? nearestPoint(shown->worldBox(), world) : std::nullopt;
                          },
                      .hasSmallButtons = true,
                      .lasting = true});
    return true;
}

void ScrollableButton::show(State state) {
    const bool isPressed = state == State::pressed;
    if (!hasOnePicture)
        shown->copyPicture(isPressed ? *pressedPicture : *normalPicture);
    else if (pressedColor)
        shown->setColor(isPressed ? *pressedColor : normalColor);
    else
        setColor(isPressed ? standardGrey : white);
}

bool ScrollableButton::isUnder(Vec2 world) const {
    if (!visibleInTree()) return false;
    const Vec2 point = shown->toNode(world);
    const Size size = shown->size();
    if (point.x <= 0 || point.y <= 0 || point.x >= size.width || point.y >= size.height) return false;
    if (!ignoresTransparentParts) return true;
    return Image::hitMask(normalFile)
        ->isSolid(static_cast<int>(point.x), static_cast<int>(size.height - point.y));
}

bool ScrollableButton::onTouchBegan(Touch* touch) {
    if (held || !isUnder(touch->location())) return false;
    cancelled = false;
    held = this;
    show(State::pressed);
    return true;
}

void ScrollableButton::onTouchMoved(Touch* touch) {
    const Vec2 now = touch->location();
    const bool isTapping = now.distance(touch->previousLocation()) < scaled(cancellingStep) &&
                           now.distance(touch->startLocation()) < engine::fingerBreadth() / 2;
    if (cancelled || isTapping) return;
    cancelled = true;
    letGo();
}

void ScrollableButton::onTouchEnded(Touch* touch) {
    // A finger that has scrolled the list doesn't press the button.
    const bool isTap = !cancelled && held == this && !touch->isDragged();
    letGo();
    const auto function = callback;  // copied, because the call may replace the callback
    if (isTap && function) function(this);
}

void ScrollableButton::letGo() {
    if (!(held == this)) return;
    held = nullptr;
    show(State::normal);
}

void ScrollableButton::onExit() {
    letGo();
    Node::onExit();
}

void ScrollableButton::setImage(std::string_view file, State state) {
    Sprite* picture = Sprite::create(file);
    if (state == State::pressed) {
        pressedPicture = picture;
        hasOnePicture = false;
        return;
    }
    normalPicture = picture;
    normalFile = file;
    shown->copyPicture(*picture);
    setSize(shown->size());
}

void ScrollableButton::setButtonColor(Color3B color) {
    normalColor = color;
    shown->setColor(color);
}

void ScrollableButton::setButtonColorEnable(Color3B color) {
    pressedColor = normalColor;
    setButtonColor(color);
}
