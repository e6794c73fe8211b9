// Base of all buttons in a menu: a node that calls back when tapped.
//
// An item can be tapped while it is enabled and visible with all its ancestors; its opacity doesn't matter.
// Its colour and opacity apply to its own pictures, not to other children.
#pragma once

#include <functional>

#include "engine/scene/Node.h"

namespace engine {

class MenuItem : public Node {
public:
    using Callback = std::function<void(MenuItem*)>;

    MenuItem();
    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool on) { enabled = on; }
    void setCallback(Callback function) { callback = std::move(function); }
    virtual void setPressed(bool on) { isPressed = on; }
    bool pressed() const { return isPressed; }
    // Calls the callback with this item as sender. Without a callback a tap is only swallowed.
    void activate();
    virtual bool isHit(Vec2 world) const;

    void setSize(Size size) override;
    void setOpacity(std::uint8_t opacity) override;
    void setColor(Color3B color) override;
    void setTintsChildren(bool on) override;

protected:
    // The container of the item's own pictures: the first child, so that other children are always drawn
    // above it.
    Node& pictureContainer();
    void centerPicture(Node& picture);

    Callback callback;
    bool enabled = true, isPressed = false;

private:
    void tintPictures();
    WeakPtr<Node> container;
};

}  // namespace engine
