#include "game/arcade/cards/CoinPlate.h"

#include "game/app/Constants.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/NumberTexts.h"

namespace {

constexpr PicturePlace coinPlace{{-68, 2}, 46};
constexpr TextPlace amountPlace{{10, 2}, 27, {106, 0}};

}  // namespace

bool CoinPlate::init(std::int64_t amount) {
    if (!Sprite::init()) return false;
    setPicture(imagesCardGamePath + "cg-resource-amount-back.png");
    DesignCanvas& canvas = DesignCanvas::within(*this, middle());
    canvas.picture(imagesResourceBarPath + "coins.png", coinPlace);
    label = canvas.text("", amountPlace);
    setAmount(amount);
    return true;
}

void CoinPlate::setAmount(std::int64_t amount, Color4B ink) {
    label->setText(NumberTexts::getStringCommaFormatedBD(amount));
    label->shrinkToFit(amountPlace.room);
    label->setTextColor(ink);
}
