// Asks over a running video whether to close it and lose the reward, or to resume. The text is part of the
// picture. The delegate gets the number of the pressed button; the corner button doesn't call it.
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
    enum Button { closeButton, resumeButton };  // numbers of further buttons follow these

    static ResumeAdPanel* create(Delegate<ResumeAdPanelDelegate> delegate);
    bool init(Delegate<ResumeAdPanelDelegate> delegate);

    void addButtonWithTitle(std::string_view title);
    void loadCrossButton(std::string_view picture = "Replace/Button/btn-cross-normal.png");
    void show();

    int questionTag = -1;  // chosen by the caller and passed to the delegate

private:
    ImageItem* addButton(std::string_view picture, std::string_view name);

    Delegate<ResumeAdPanelDelegate> delegate;
    WeakPtr<Sprite> background;
    WeakPtr<Menu> buttonMenu;
};
