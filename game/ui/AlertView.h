// An alert above all other panels: a title, a message, buttons in a row and a close button.
//
//     showAlert("Quit?", "Your battle will be lost.", {{"Yes", [this] { close(); }}, {"No"}}, this);
//
// If a button has a function, the alert closes with its owner. The close button and a tap outside call no
// button's function. Scripts find the buttons as "alert-0", "alert-1" and so on.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"
#include "engine/widget/Menu.h"
#include "game/EngineNames.h"

class AlertView : public Node {
public:
    using Answer = std::function<void()>;

    // Without an owner the answers must not refer to any node.
    static AlertView* create(std::string_view title, std::string_view message, Node* owner = nullptr);
    bool init(std::string_view title, std::string_view message, Node* owner);

    void addButtonWithTitle(std::string_view title, Answer answer = {});
    void addAdButtonWithTitle(std::string_view title, Answer answer = {});  // looks like a video button
    // Adds an "OK" button when there is none.
    void show();
    // Called whenever the alert closes, after the answer's function, unless the owner is gone.
    void whenClosed(Answer function) { closed = guarded(std::move(function)); }
    void onClose() override;

    WeakPtr<ImageItem> crossButton;
    WeakPtr<Label> titleLabel, messageLabel;

private:
    Answer guarded(Answer answer) const;
    ImageItem* addAnswer(std::string_view picture, Answer answer);
    void loadCrossButton();
    void crossCallBack();
    void watchOwner(float);
    void onTouchEnded(Touch* touch);

    WeakPtr<Node> owner;
    bool hasOwner = false, needsOwner = false;
    Answer closed;
    std::string title, message;
    int buttonCount = 0;
    WeakPtr<Menu> buttonMenu;
    WeakPtr<Sprite> background;
};

struct AlertButton {
    std::string title;
    AlertView::Answer answer;
};
AlertView* showAlert(std::string_view title, std::string_view message,
                     const std::vector<AlertButton>& buttons = {}, Node* owner = nullptr);
