#include "game/arcade/cards/CGCard.h"

#include <numeric>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "game/activities/Prize.h"
#include "game/app/Constants.h"
#include "game/data/DBFighterInfo.h"
#include "game/data/DBProductInfo.h"
#include "game/ui/DesignCanvas.h"

namespace {

constexpr PicturePlace dragonPlace{{0, 62}, 253};
constexpr TextPlace powerPlace{{0, -105}, 100, {230, 0}};
constexpr int packSize = 52;

}  // namespace

bool CGCard::init() {
    if (!Node::init()) return false;
    const int kind = nextProductCard();
    const std::string element = std::to_string(DBProductInfo::getProductInfo(kind).element);
    cardPower = DBFighterInfo::getFighterInfo(kind).power;

    cardFace = Sprite::create(storePath + "background-" + element + ".png");
    setSize(cardFace->size());
    setAnchor(0.5f, 0.5f);
    add(cardFace.get(), middle())->setVisible(false);
    DesignCanvas& face = DesignCanvas::within(*cardFace, middle());
    face.picture(skeletalAnimationAnimalFrontFacePath + "pi" + std::to_string(kind) + "b.png", dragonPlace);
    powerLabel = face.text(std::to_string(cardPower), powerPlace);
    cardBack = add(Sprite::create(imagesCardGamePath + "cg-card-back.png"), middle());
    return true;
}

void CGCard::showCard() {
    cardFace->setVisible(true);
    cardBack->setVisible(false);
}

void CGCard::cardValueAnimation(float low, float high) {
    powerLabel->run(forever(sequence(scaleTo(1, high), scaleTo(1, low))));
}

int CGCard::nextProductCard() {
    const std::vector<DBProductInfo>& kinds = DBProductInfo::getAllProductInfo();
    return kinds.empty() ? 0 : kinds[Random::system() % kinds.size()].productid;
}

void CGCard::resetPlayingCardList() {
    playingCardList.resize(packSize);
    std::iota(playingCardList.begin(), playingCardList.end(), 1);
    Random::shuffle(playingCardList);
}

int CGCard::nextPlayingCard() {
    if (playingCardList.empty()) return 1;
    const int card = playingCardList.back();
    playingCardList.pop_back();
    return card;
}
