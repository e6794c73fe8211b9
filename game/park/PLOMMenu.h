// The row of buttons near the lower edge that belongs to the object the player has selected: move, collect, feed, breed.
// There is one at most; a new one takes the place of the old, and GameHud::resetScoreBar removes it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Delegate.h"
#include "engine/widget/ImageItem.h"
#include "game/EngineNames.h"

// One button of the bar. Its action name is how the receiver tells it from others, and chooses its caption.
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
    // The tag of a button that asks for more than one gem, or for what is out of the player's reach. No arrow points at it.
    static constexpr int tooDear = 1;

    static PLOMMenu* create(const std::vector<PLOMButtonItem>& items,
                            Delegate<ButtonCallBackDelegate> delegate);
    static PLOMMenu* sharedManager();  // the bar that is shown, or null
    bool init(const std::vector<PLOMButtonItem>& items, Delegate<ButtonCallBackDelegate> delegate);
    void removeMenu();

    // Null when there is no such button.
    ImageItem* getButtonAtIndex(int index) const;
    void setButtonName(int index, std::string_view caption);  // shown in capitals
    static std::string_view getStaticName(std::string_view actionName);

private:
    void setButtonName(ImageItem* button, std::string_view caption) const;
    static void loadBackgroundImage(ImageItem* button, const PLOMButtonItem& item);

    std::vector<WeakPtr<ImageItem>> buttons;
    float shrink = 1;  // of the whole bar; its captions keep their size
};
