#include "engine/widget/ImageItem.h"

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Sprite.h"

namespace engine {

namespace {

constexpr Color4B greySquareColor{120, 120, 120};
constexpr Size greySquareSize{64, 64};

// Null for an empty path or a missing file, which is logged.
Node* picture(std::string_view path) {
    if (path.empty()) return nullptr;
    Sprite* sprite = Sprite::create(path);
    return sprite->pictureMissing() ? nullptr : sprite;
}

}  // namespace

ImageItem* ImageItem::create(std::string_view normal, std::string_view pressed, Callback callback) {
    return create(normal, pressed, {}, std::move(callback));
}

ImageItem* ImageItem::create(std::string_view normal, std::string_view pressed, std::string_view disabled,
                             Callback callback) {
    Node* plain = picture(normal);
    return create(plain, pressed == normal ? plain : picture(pressed), picture(disabled),
                  std::move(callback));
}

ImageItem* ImageItem::create(Node* normal, Node* pressed, Node* disabled, Callback callback) {
    return make<ImageItem>(normal, pressed, disabled, std::move(callback));
}

bool ImageItem::init(Node* normal, Node* pressed, Node* disabled, Callback function) {
    if (!MenuItem::init()) return false;
    callback = std::move(function);
    setNormalPicture(normal);
    setPressedPicture(pressed);
    setDisabledPicture(disabled);
    return true;
}

void ImageItem::setNormalPicture(Node* picture) {
    if (!picture) {
        picture = ColorLayer::create(greySquareColor, greySquareSize);
        picture->setAnchor(0.5f, 0.5f);
    }
    setPicture(0, picture);
    setSize(picture->size());
}

void ImageItem::setPicture(int state, Node* picture) {
    const RefPtr<Node> former = std::exchange(pictures[state], picture);
    const auto isUsed = [this](const RefPtr<Node>& node) {
        return pictures[0] == node || pictures[1] == node || pictures[2] == node;
    };
    if (former && !isUsed(former)) former->removeFromParent();
    if (picture && picture->parent() != &pictureContainer()) {
        picture->removeFromParentAndCleanup(false);
        picture->setVisible(false);
        pictureContainer().addChild(picture);
        centerPicture(*picture);
    }
    showState();
}

// Changes visibility only when the state changes, so that a picture hidden by its owner stays hidden.
void ImageItem::showState() {
    const int state = !enabled ? 2 : isPressed ? 1 : 0;
    Node* wanted = pictures[state] ? pictures[state].get() : pictures[0].get();
    if (shown == wanted) return;
    if (shown) shown->setVisible(false);
    if (wanted) wanted->setVisible(true);
    shown = wanted;
}

void ImageItem::setEnabled(bool on) {
    MenuItem::setEnabled(on);
    showState();
}

void ImageItem::setPressed(bool on) {
    MenuItem::setPressed(on);
    showState();
}

}  // namespace engine
