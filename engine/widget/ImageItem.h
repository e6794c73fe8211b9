// A button with a picture for each state. Its size and hit area are those of the normal picture. Each picture
// can be replaced, hidden, tinted or animated alone. A missing normal picture gives a visible grey square.
#pragma once

#include <string_view>

#include "engine/widget/MenuItem.h"

namespace engine {

class ImageItem : public MenuItem {
public:
    static ImageItem* create(std::string_view normal, std::string_view pressed, Callback callback);
    static ImageItem* create(std::string_view normal, std::string_view pressed, std::string_view disabled,
                             Callback callback);
    // The same sprite may be used for several states. States without a picture show the normal one.
    static ImageItem* create(Node* normal, Node* pressed, Node* disabled, Callback callback);
    bool init(Node* normal, Node* pressed, Node* disabled, Callback callback);

    Node* normalPicture() const { return pictures[0].get(); }
    Node* pressedPicture() const { return pictures[1].get(); }
    void setNormalPicture(Node* picture);  // null shows the grey square
    void setPressedPicture(Node* picture) { setPicture(1, picture); }
    void setDisabledPicture(Node* picture) { setPicture(2, picture); }

    void setEnabled(bool on) override;
    void setPressed(bool on) override;

private:
    void setPicture(int state, Node* picture);
    void showState();
    RefPtr<Node> pictures[3];  // normal, pressed, disabled
    WeakPtr<Node> shown;
};

}  // namespace engine
