#include "game/arcade/cards/CGPlayerGiftList.h"

#include "game/app/Constants.h"

namespace {

constexpr int giftCount = 8, giftsInColumn = 4;
constexpr Vec2 firstGift{-65, 135};
constexpr float columnStep = 130, rowStep = -100;

}  // namespace

bool CGPlayerGiftList::init(Chosen chosen) {
    if (!initWindow(imagesCardGamePath + "cg-gift-window.png", "Gifts")) return false;
    whenChosen = std::move(chosen);
    loadAllGift();
    return true;
}

std::string CGPlayerGiftList::pictureOf(int gift) {
    return imagesCardGamePlayerGiftsPath + "gift-" + std::to_string(gift + 1) + ".png";
}

void CGPlayerGiftList::loadAllGift() {
    for (int gift = 0; gift < giftCount; ++gift) {
        const Vec2 offset{columnStep * static_cast<float>(gift / giftsInColumn),
                          rowStep * static_cast<float>(gift % giftsInColumn)};
        canvas->button({.name = "gift-" + std::to_string(gift + 1),
                        .picture = pictureOf(gift),
                        .at = firstGift + offset},
                       [this, gift] { giftCallBack(gift); });
    }
}

void CGPlayerGiftList::giftCallBack(int gift) {
    if (whenChosen) whenChosen(gift);
    close();
}
