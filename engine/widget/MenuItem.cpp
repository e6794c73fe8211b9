#include "engine/widget/MenuItem.h"

namespace engine {

MenuItem::MenuItem() {
    setAnchor(0.5f, 0.5f);
}

void MenuItem::activate() {
    // The callback may replace itself or remove the item.
    const RefPtr<MenuItem> alive = this;
    if (const Callback function = callback) function(this);
}

bool MenuItem::isHit(Vec2 world) const {
    return enabled && visibleInTree() && covers(world);
}

Node& MenuItem::pictureContainer() {
    if (!container) {
        Node* made = Node::create();
        made->setTintsChildren(true);
        addChild(made, 0);
        container = made;
        tintPictures();
    }
    return *container;
}

void MenuItem::centerPicture(Node& picture) {
    const Vec2 fromMiddle{(picture.anchor().x - 0.5f) * picture.size().width,
                          (picture.anchor().y - 0.5f) * picture.size().height};
    picture.setPosition(middle() + fromMiddle);
}

void MenuItem::setSize(Size size) {
    Node::setSize(size);
    if (container)
        for (Node* picture : container->children()) centerPicture(*picture);
}

void MenuItem::setOpacity(std::uint8_t opacity) {
    Node::setOpacity(opacity);
    tintPictures();
}

void MenuItem::setColor(Color3B color) {
    Node::setColor(color);
    tintPictures();
}

void MenuItem::setTintsChildren(bool on) {
    Node::setTintsChildren(on);
    tintPictures();
}

// With setTintsChildren the item already passes its colour and opacity on to the picture container, which
// then must not apply them again.
void MenuItem::tintPictures() {
    if (!container) return;
    container->setOpacity(tintsItsChildren() ? 255 : opacity());
    container->setColor(tintsItsChildren() ? white : color());
}

}  // namespace engine
