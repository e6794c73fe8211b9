// An alert above all other panels: a title, a message, buttons in a row and a close button.
//
//     showAlert("Quit?", "Your battle will be lost.", {{"Yes", [this] { close(); }}, {"No"}}, this);
//
// An alert whose buttons have functions closes when its owner (above: `this`) closes. The close button and a
// tap outside don't call these functions. Scripts find the buttons as "alert-0", "alert-1" and so on.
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
    using Answer = std::function<void()>;  // called when its button is pressed

    // Without an owner, the answers must not use any node.
    static AlertView* create(std::string_view title, std::string_view message, Node* owner = nullptr);
    bool init(std::string_view title, std::string_view message, Node* owner);

    void addButtonWithTitle(std::string_view title, Answer answer = {});
    void addAdButtonWithTitle(std::string_view title, Answer answer = {});  // looks like a video button
    // Adds an "OK" button when there is none.
    void show();
    // Called whenever the alert closes, after the answer's function, unless the owner is gone.
    void whenClosed(Answer function) { closeCallback = guarded(std::move(function)); }
    void onClose() override;

    WeakPtr<ImageItem> crossButton;
    WeakPtr<Label> titleLabel, messageLabel;

private:
    Answer guarded(Answer answer) const;
    ImageItem* addAnswerButton(std::string_view picture, Answer answer);
    void loadCrossButton();
    void crossCallBack();
    void watchOwner(float);
    void onTouchEnded(Touch* touch);

    WeakPtr<Node> owner;
    bool hasOwner = false, closesWithOwner = false;
    Answer closeCallback;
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
