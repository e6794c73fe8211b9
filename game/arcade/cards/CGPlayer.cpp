#include "game/arcade/cards/CGPlayer.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/SettingKeys.h"
#include "game/arcade/cards/CGBoard.h"
#include "game/arcade/cards/CGCard.h"
#include "game/arcade/cards/CGPlayerGiftList.h"
#include "game/arcade/cards/CoinPlate.h"
#include "game/ui/EditNamePanel.h"
#include "game/ui/ParticlePresets.h"

namespace {

// Relative to the avatar's centre, for a seat with its card on the right.
constexpr TextPlace namePlace{{0, 126}, 36, {220, 0}}, packPlace{{0, 0}, 48, {170, 0}},
    statusPlace{{0, -76}, 32, {130, 0}};
constexpr Vec2 cardPlace{182, -45}, ownCardPlace{200, 8}, badgePlace{8, -138}, pursePlace{8, -128};
constexpr Vec2 giftPlace{-86, -62}, seePlace{200, -66}, meterPlace{218, -122};
constexpr float cardScale = 0.48f, ownCardScale = 0.56f, plateScale = 1.25f, giftButtonScale = 1.35f,
                packedScale = 0.9f;
constexpr int buttonZ = 5, giftZ = 10, starsZ = 100;

constexpr int avatarCount = 12;
constexpr int stakesUntilSeen = 3,  // then a computer seat's status changes from "Blind" to "seen"
    stakesInReserve = 8;            // with fewer stakes left, the player's coins are shown in red
constexpr Color4B lowPurseInk{255, 90, 70};
// The power meter is full at `fullPower`, and a tenth lower for each `powerPerTenth` below it.
constexpr int fullPower = 355, powerPerTenth = 24;
constexpr float meterSeconds = 0.5f, giftSeconds = 1, starSeconds = 2;
constexpr int starCount = 50;

void removeIfThere(Node* node) {
    if (node && node->parent()) node->removeFromParent();
}

}  // namespace

bool CGPlayer::init(int seat, CardSide side) {
    if (!Node::init()) return false;
    setName("seat-" + std::to_string(seat));
    isOwnPlayer = seat == CardHand::ownSeat;
    cardSide = side;
    loadCharacter(seat);
    if (isOwnPlayer) loadOwnParts();
    addButton(*this,
              {.name = "gift",
               .picture = storePath + "btn-send-gift.png",
               .at = mirrored(giftPlace),
               .scale = giftButtonScale,
               .z = buttonZ},
              [this] { giftBtnCallBack(); });
    return true;
}

void CGPlayer::onClose() {
    Sound::stopEffect(countdownSoundId);
}

void CGPlayer::loadCharacter(int seat) {
    const int avatar = isOwnPlayer ? std::clamp(Settings::getInt(profileAvatarKey, 1), 1, avatarCount)
                                   : Random::between(1, avatarCount);
    avatarSprite = picture(imagesCardGameAvatarPath + "player-profile-" + std::to_string(avatar) + ".png");
    turnProgress =
        add(ProgressBar::create(Sprite::create(imagesCardGamePath + "card-game-progress-bar.png")), {});
    turnProgress->setRadial(true);
    turnProgress->setVisible(false);

    playerName = isOwnPlayer ? EditNamePanel::profileName() : "Player" + std::to_string(seat + 1);
    Label* nameLabel = text("", namePlace);
    nameLabel->setText(playerName);  // names aren't translated
    nameLabel->shrinkToFit(namePlace.room);
    // The usual translations of "Pack" refer to the store's packs.
    packLabel = text(LocalizationManager::sharedManager()->isTranslated() ? "PACK" : "Pack", packPlace);
    statusLabel = text("", statusPlace);
}

void CGPlayer::loadOwnParts() {
    coinPlate = add(CoinPlate::create(0), pursePlace);
    coinPlate->setScale(plateScale);
    coinPlate->setName("purse");
    powerMeter = &within(*this, meterPlace);
    powerMeterBar = powerMeter->bar(imagesCardGamePath + "cg-power-progress-bar-back.png",
                                    imagesCardGamePath + "cg-power-progress-bar.png", {}, 0);
    seeButton = addButton(*this,
                          {.name = "see",
                           .picture = buttonPath + "btn-rect-cir-green-nor.png",
                           .title = "SEE",
                           .titleSize = 34,
                           .at = seePlace,
                           .scale = 1,
                           .z = buttonZ},
                          [this] { seeCallBack(); });
}

int CGPlayer::initializeAgain() {
    setUnpacked();
    setTimeFull();
    removeIfThere(card.get());
    card = add(CGCard::create(), mirrored(isOwnPlayer ? ownCardPlace : cardPlace));
    card->setScale(isOwnPlayer ? ownCardScale : cardScale);
    hidePlayerCardInBoard();
    if (!isOwnPlayer) statusLabel->setText(localized("Blind"));
    giftId = noGift;
    recieveGift(noGift);
    return card->cardPower;
}

// --- stakes ---

void CGPlayer::showStake(const CardSeat& state) {
    updatedPlayerResource(state);
    if (isOwnPlayer) {
        playSound("CardGame/cg-bet");
        return;
    }
    if (state.betCount >= stakesUntilSeen) statusLabel->setText(localized("seen"));
    removeBetResource();
    betBadge = add(CoinPlate::create(state.betAmount), badgePlace);
    betBadge->setScale(plateScale);
}

void CGPlayer::removeBetResource() {
    removeIfThere(betBadge.get());
}

void CGPlayer::updatedPlayerResource(const CardSeat& state) {
    const bool low = state.coins < std::int64_t{state.betAmount} * stakesInReserve;
    if (isOwnPlayer) coinPlate->setAmount(state.coins, low ? lowPurseInk : Color4B(white));
}

Vec2 CGPlayer::stakePlace() const {
    return toParent().apply(isOwnPlayer ? pursePlace : badgePlace);
}

void CGPlayer::setPacked() {
    hidePlayerCardInBoard();
    avatarSprite->setScale(packedScale);
    PanelWidgets::addShader(avatarSprite.get());
    packLabel->setVisible(true);
    statusLabel->setText("");
    if (!isOwnPlayer) return;
    playSound("CardGame/cg-pack");
    coinPlate->setVisible(false);
}

void CGPlayer::setUnpacked() {
    avatarSprite->setScale(1);
    PanelWidgets::resetShader(avatarSprite.get());
    packLabel->setVisible(false);
    if (isOwnPlayer) coinPlate->setVisible(true);
}

// --- the turn ring ---

void CGPlayer::startProgressBar() {
    if (isOwnPlayer) countdownSoundId = playSound("CardGame/cg-countdown");
    turnProgress->setVisible(true);
    turnProgress->setPercentage(100);
    turnProgress->run(progressTo(turnSeconds, 0));
}

void CGPlayer::stopProgressBar() {
    Sound::stopEffect(std::exchange(countdownSoundId, 0));
    turnProgress->stopAllActions();
    turnProgress->setVisible(false);
}

// --- the card ---

void CGPlayer::showPlayerCardInBoard() {
    card->setVisible(true);
    if (isOwnPlayer) seeButton->setVisible(true);
}

void CGPlayer::hidePlayerCardInBoard() {
    card->setVisible(false);
    if (!isOwnPlayer) return;
    powerMeter->setVisible(false);
    seeButton->setVisible(false);
}

void CGPlayer::showPlayerCard() {
    card->setVisible(true);
    card->showCard();
    if (isOwnPlayer) seeButton->setVisible(false);
}

void CGPlayer::seeCallBack() {
    showPlayerCard();
    const int tenths = 10 + (card->cardPower - fullPower) / powerPerTenth;
    powerMeter->setVisible(true);
    powerMeterBar->setPercentage(0);
    powerMeterBar->run(progressTo(meterSeconds, static_cast<float>(10 * tenths)));
}

void CGPlayer::playerCardValueAnimation(bool winner) {
    const float low = winner ? 1.5f : 1;
    card->cardValueAnimation(low, low + 0.5f);
}

void CGPlayer::winnerAnimation() {
    add(ParticleStarExplosion::createWithTotalParticles(starCount, starSeconds), {}, starsZ);
}

// --- gifts; each seat gets at most one in a hand ---

void CGPlayer::giftBtnCallBack() {
    if (giftId != noGift) return;
    const auto chosen = [this](int gift) {
        if (giftId != noGift) return;
        giftId = gift;
        sendGiftSelf(gift);
    };
    showOnHud(CGPlayerGiftList::create(whileAlive(this, chosen)), CGPlayerGiftList::hudZ);
}

void CGPlayer::sendGiftSelf(int gift) {
    const Vec2 middleOfTable = toParent().inverse().apply(Vec2{});
    giftSprite = add(Sprite::create(CGPlayerGiftList::pictureOf(gift)), middleOfTable, giftZ);
    giftSprite->setName("present");
    giftSprite->run(moveTo(giftSeconds, mirrored(giftPlace)));
}

void CGPlayer::recieveGift(int gift) {
    removeIfThere(giftSprite.get());
    if (gift != noGift && !isOwnPlayer) sendGiftSelf(gift);
}

void CGPlayer::sendGift() {
    if (CGBoard* board = ancestor<CGBoard>()) board->setPlayerGift(giftId);
}
