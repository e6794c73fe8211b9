// Eight gifts, one of which the player can send to a seat of the card table. Free, and only decoration.
#pragma once

#include <functional>
#include <string>

#include "game/ui/PopUpWindow.h"

class CGPlayerGiftList : public PopUpWindow {
public:
    static constexpr int hudZ = 100;
    using Chosen = std::function<void(int gift)>;  // `gift` starts at 0; not called if the list is closed

    static CGPlayerGiftList* create(Chosen chosen) { return make<CGPlayerGiftList>(std::move(chosen)); }
    bool init(Chosen chosen);

    static std::string pictureOf(int gift);

private:
    void loadAllGift();
    void giftCallBack(int gift);

    Chosen whenChosen;
};
