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

Node& MenuItem::look() {
    if (!ownLook) {
        Node* made = Node::create();
        made->setTintsChildren(true);
        addChild(made, 0);
        ownLook = made;
        tintLook();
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
    tintLook();
}

void MenuItem::setColor(Color3B color) {
    Node::setColor(color);
    tintLook();
}

void MenuItem::setTintsChildren(bool passes) {
    Node::setTintsChildren(passes);
    tintLook();
}

// With setTintsChildren the item already passes its colour and opacity on to the picture container, which
// then must not apply them again.
void MenuItem::tintLook() {
    if (!ownLook) return;
    ownLook->setOpacity(tintsItsChildren() ? 255 : opacity());
    ownLook->setColor(tintsItsChildren() ? white : color());
}

}  // namespace engine
