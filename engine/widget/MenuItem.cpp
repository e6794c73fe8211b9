#include "engine/widget/MenuItem.h"

namespace engine {

MenuItem::MenuItem() {
    setAnchor(0.5f, 0.5f);
}

void MenuItem::activate() {
    // The callback may exchange itself or remove the item.
    const RefPtr<MenuItem> alive = this;
    if (const Callback function = callback) function(this);
}

bool MenuItem::isHit(Vec2 world) const {
    return enabled && visibleInTree() && covers(world);
}

Node& MenuItem::look() {
    if (!ownLook) {
        Node* made = Node::create();
        made->setPassesLooks(true);
        made->setOpacity(opacity());
        made->setColor(color());
        addChild(made, 0);
        ownLook = made;
    }
    return *ownLook;
}

void MenuItem::centerInLook(Node& picture) {
    const Vec2 fromMiddle{(picture.anchor().x - 0.5f) * picture.size().width,
                          (picture.anchor().y - 0.5f) * picture.size().height};
    picture.setPosition(middle() + fromMiddle);
}

void MenuItem::setSize(Size size) {
    Node::setSize(size);
    if (ownLook)
        for (Node* picture : ownLook->children()) centerInLook(*picture);
}

void MenuItem::setOpacity(std::uint8_t opacity) {
    Node::setOpacity(opacity);
    if (ownLook) ownLook->setOpacity(opacity);
}

void MenuItem::setColor(Color3B color) {
    Node::setColor(color);
    if (ownLook) ownLook->setColor(color);
}

}  // namespace engine
