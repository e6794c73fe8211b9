// The question over a running video: close it and lose the reward, or resume. Its picture carries the words. The delegate
// hears which button was pressed; the corner button says nothing to it.
#pragma once

#include <string_view>

#include "engine/core/Delegate.h"
#include "engine/scene/Sprite.h"
#include "engine/widget/ImageItem.h"
#include "engine/widget/Menu.h"
#include "game/EngineNames.h"

class ResumeAdPanelDelegate {
public:
    virtual ~ResumeAdPanelDelegate() = default;
    virtual void resumeAdPanelCallBack(int /*tag*/, int /*buttonIndex*/) {}
};

class ResumeAdPanel : public Node {
public:
    enum Button { closeButton, resumeButton };  // added buttons count on from here

    static ResumeAdPanel* create(Delegate<ResumeAdPanelDelegate> delegate);
    bool init(Delegate<ResumeAdPanelDelegate> delegate);

    void addButtonWithTitle(std::string_view title);
    void loadCrossButton(std::string_view picture = "Replace/Button/btn-cross-normal.png");
    void show();

    int questionTag = -1;  // the caller's number for this question, handed back to the delegate

private:
    ImageItem* addButton(std::string_view picture, std::string_view name);

    Delegate<ResumeAdPanelDelegate> delegate;
    WeakPtr<Sprite> background;
    WeakPtr<Menu> buttonMenu;
};
