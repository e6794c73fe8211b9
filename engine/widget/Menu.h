// Buttons and the menu that holds them.
//
// A menu has no size; its items are placed from its position, and a new menu stands in the middle of the
// window. An item is hit when it is enabled and it and all its ancestors are visible; its opacity doesn't
// matter. An item passes colour and opacity to its own pictures, not to other children.
#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "engine/scene/Node.h"
#include "engine/scene/Sprite.h"

namespace engine {

class Label;

class MenuItem : public Node {
public:
    using Callback = std::function<void(MenuItem*)>;

    MenuItem();
    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool enabled);
    void setCallback(Callback function) { callback = std::move(function); }
    bool hasCallback() const { return static_cast<bool>(callback); }
    virtual void setPressed(bool pressed) { isPressed = pressed; }
    bool pressed() const { return isPressed; }
    // What a tap does: calls back with this item as sender. Without a callback the tap is only swallowed.
    void activate();
    bool isHit(Vec2 world) const;

protected:
    Callback callback;
    bool enabled = true, isPressed = false;
};

// An item with pictures for its states. A missing normal picture gives a visible plate of 64 x 64.
class ImageItem : public MenuItem {
public:
    static ImageItem* create(std::string_view normal, std::string_view pressed, Callback callback);
    static ImageItem* create(std::string_view normal, std::string_view pressed, std::string_view disabled,
                             Callback callback);
    // One sprite may serve for several states.
    static ImageItem* create(Node* normal, Node* pressed, Node* disabled, Callback callback);
    using Node::init;
    virtual bool init(Node* normal, Node* pressed, Node* disabled, Callback callback);

    Node* normalPicture() const { return pictures[0].get(); }
    Node* pressedPicture() const { return pictures[1].get(); }
    Node* disabledPicture() const { return pictures[2].get(); }
    void setNormalPicture(Node* picture);
    void setPressedPicture(Node* picture);
    void setDisabledPicture(Node* picture);

    void setEnabled(bool enabled) override;
    void setPressed(bool pressed) override;
    void setOpacity(uint8_t opacity) override;
    void setColor(Color3B color) override;

private:
    void setPicture(int state, Node* picture);
    void showState();
    RefPtr<Node> pictures[3];  // normal, pressed, disabled
};

// A text as button.
class LabelItem : public MenuItem {
public:
    static LabelItem* create(Label* label, Callback callback);
    using Node::init;
    virtual bool init(Label* label, Callback callback);
    Label* label() const { return text.get(); }

private:
    RefPtr<Label> text;
};

class Menu : public Node {
public:
    Menu();
    static Menu* create();
    static Menu* create(const std::vector<MenuItem*>& items);
    bool init() override;

    void setEnabled(bool on) { enabled = on; }
    bool isEnabled() const { return enabled; }
    // From scaled sizes, in order of adding, the group centred on the menu.
    void alignInRow(float gap);
    void alignInColumn(float gap);

private:
    MenuItem* itemAt(Vec2 world) const;
    WeakPtr<MenuItem> held;
    bool enabled = true;
};

}  // namespace engine
