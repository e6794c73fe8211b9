// The bar of buttons near the lower edge for the selected object: move, collect, feed, breed and so on. There
// is at most one; a new one replaces it, and GameHud::resetScoreBar removes it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Delegate.h"
#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

// A button of the bar. Its action name identifies it for the receiver and determines its caption.
struct PLOMButtonItem {
    std::string imageName;  // without ".png"
    std::string actionName;
    std::string backgroundImage = "btn-bg-default.png";  // a frame of the sheet of button backgrounds
};

class ButtonCallBackDelegate {
public:
    virtual ~ButtonCallBackDelegate() = default;
    virtual void menuCallBack(MenuItem* /*button*/) {}
};

class PLOMMenu : public Node {
public:
    // Tag of buttons that cost more than one gem or that the player can't afford. Arrows don't point to them.
    static constexpr int tooExpensive = 1;

    static PLOMMenu* create(const std::vector<PLOMButtonItem>& items,
                            Delegate<ButtonCallBackDelegate> delegate);
    static PLOMMenu* sharedManager();  // the current bar, or null
    bool init(const std::vector<PLOMButtonItem>& items, Delegate<ButtonCallBackDelegate> delegate);
    void removeMenu();

    // Null when there is no such button.
    ImageItem* getButtonAtIndex(int index) const;
    void setButtonName(int index, std::string_view caption);             // shown in capitals
    static std::string_view getStaticName(std::string_view actionName);  // the caption, or empty

private:
    void setButtonName(ImageItem* button, std::string_view caption) const;
    static void loadBackgroundImage(ImageItem* button, const PLOMButtonItem& item);

    std::vector<WeakPtr<ImageItem>> buttons;
    float barScale = 1;  // scale of the whole bar; captions keep their size
};
