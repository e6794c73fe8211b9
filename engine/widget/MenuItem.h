// What a menu holds: a node that calls back when it is tapped. Base of the buttons with pictures or text, and of
// the game's own.
//
// An item is hit when it is enabled and it and all its ancestors are visible; its opacity doesn't matter. It
// passes colour and opacity to its own look, not to other children.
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
    // What a tap does: calls back with this item as sender. Without a callback the tap is only swallowed.
    void activate();
    bool isHit(Vec2 world) const;

    void setSize(Size size) override;
    void setOpacity(std::uint8_t opacity) override;
    void setColor(Color3B color) override;
    void setPassesLooks(bool passes) override;

protected:
    // Holds what the item itself looks like: the first child, so that later ones are drawn over it also after
    // a picture was exchanged.
    Node& look();
    void centerInLook(Node& picture);

    Callback callback;
    bool enabled = true, isPressed = false;

private:
    void tintLook();
    WeakPtr<Node> ownLook;
};

}  // namespace engine
