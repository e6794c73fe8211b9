// Eight gifts, of which the player picks one for a seat of the card table. They cost nothing and only decorate.
#pragma once

#include <functional>
#include <string>

#include "game/ui/PopUpWindow.h"

class CGPlayerGiftList : public PopUpWindow {
public:
    static constexpr int hudZ = 100;
    using Chosen = std::function<void(int gift)>;  // from 0; not called when he closes the list

    static CGPlayerGiftList* create(Chosen chosen) { return make<CGPlayerGiftList>(std::move(chosen)); }
    bool init(Chosen chosen);

    static std::string pictureOf(int gift);

private:
    void loadAllGift();
    void giftCallBack(int gift);

    Chosen whenChosen;
};
