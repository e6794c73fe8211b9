// The message box above everything: a title, a message, buttons in a row and a close button.
//
//     AlertView* alert = AlertView::create("Quit?", "Your battle will be lost.", this);
//     alert->addButtonWithTitle("Yes");
//     alert->alertTag = 3;
//     alert->show();
//
// The delegate hears which button was pressed. Closing the box another way says nothing to it.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Delegate.h"
#include "engine/scene/Sprite.h"
#include "engine/widget/Menu.h"
#include "game/EngineNames.h"
#include "game/ui/AlertViewDelegate.h"

class AlertView : public Node {
public:
    static AlertView* create(std::string_view title, std::string_view message,
                             Delegate<AlertViewDelegate> delegate);
    using Node::init;
    virtual bool init(std::string_view title, std::string_view message, Delegate<AlertViewDelegate> delegate);

    // The first button has index 0, of whatever kind.
    void addButtonWithTitle(std::string_view title);
    void addAdButtonWithTitle(std::string_view title);  // looks like watching a video
    void loadCrossButton(std::string_view picture = "Replace/Button/btn-cross-normal.png");
    // With an "OK" button when none was added.
    void show();

    int alertTag = -1;  // the caller's number for this alert, handed back to the delegate

private:
    ImageItem* addButton(std::string_view picture);
    void buttonCallBack(MenuItem* sender);
    void crossCallBack();
    void onTouchEnded(Touch* touch);

    Delegate<AlertViewDelegate> delegate;
    std::string title, message;
    int buttonCount = 0;
    WeakPtr<Menu> buttonMenu;
    WeakPtr<Sprite> background;
};
