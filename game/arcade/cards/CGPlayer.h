// Displays a seat of the card table: avatar, name, turn timer, card, last stake and gift; for the player also
// coins, the SEE button and the power meter. Anchored at the avatar's centre. The rules are in CardHand.
#pragma once

#include <string>

#include "game/arcade/cards/CardHand.h"
#include "game/ui/DesignCanvas.h"

class CGCard;
class CoinPlate;

class CGPlayer : public DesignCanvas {
public:
    static constexpr float turnSeconds = 20, fullTurnTime = 10;  // the second is for the unused timer below
    static constexpr int noGift = -1;
    enum class CardSide { left = -1, right = 1 };

    static CGPlayer* create(int seat, CardSide side) { return make<CGPlayer>(seat, side); }
    bool init(int seat, CardSide side);
    void onClose() override;

    int initializeAgain();                  // deals a hidden card and returns its value
    void showStake(const CardSeat& state);  // shows the stake that the seat has just paid
    void removeBetResource();
    void updatedPlayerResource(const CardSeat& state);
    void setPacked();
    void setUnpacked();
    Vec2 stakePlace() const;  // in the parent's space

    void startProgressBar();
    void stopProgressBar();

    void showPlayerCardInBoard();  // face down
    void hidePlayerCardInBoard();
    void showPlayerCard();  // face up
    void playerCardValueAnimation(bool winner);
    void winnerAnimation();

    void recieveGift(int gift);  // only for computer seats; noGift removes the gift of any seat
    void sendGift();             // gives this seat's gift to all computer seats

    // A separate timer, currently not used by the table.
    void timeReduce(float seconds) { remainingTurnTime -= seconds; }
    void setTimeFull() { remainingTurnTime = fullTurnTime; }

    std::string playerName;
    float remainingTurnTime = fullTurnTime;

private:
    void loadCharacter(int seat);
    void loadOwnParts();
    Vec2 mirrored(Vec2 place) const { return {place.x * static_cast<float>(cardSide), place.y}; }
    void seeCallBack();
    void giftBtnCallBack();
    void sendGiftSelf(int gift);  // shows a gift that flies to this seat

    bool isOwnPlayer = false;
    CardSide cardSide = CardSide::right;
    int giftId = noGift, countdownSoundId = 0;
    WeakPtr<Sprite> avatarSprite, giftSprite;
    WeakPtr<Label> packLabel, statusLabel;
    WeakPtr<ProgressBar> turnProgress, powerMeterBar;
    WeakPtr<CGCard> card;
    WeakPtr<CoinPlate> coinPlate, betBadge;
    WeakPtr<DesignCanvas> powerMeter;
    WeakPtr<ImageItem> seeButton;
};
