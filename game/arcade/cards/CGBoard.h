// Panel 24, the card table: the player bets his coins on a dragon card against four computer seats, hand after hand.
// CardHand has the rules and books every coin at once; the table keeps the time and shows what has happened.
#pragma once

#include <array>
#include <optional>

#include "game/arcade/cards/CardHand.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class CGPlayer;
class CoinPlate;

class CGBoard : public StorePanel {
public:
    static CGBoard* create() { return make<CGBoard>(); }
    bool init() override;
    void update(float seconds) override;
    void crossCallBack(MenuItem* sender) override;
    void onClose() override;

    void setPlayerGift(int gift);  // for all computer seats
    // The table itself uses none of these at present.
    ImageItem* loadRevealButton();       // a hidden PLAY button, once play has started
    void revealCallBack();               // ends the hand at once
    void alertViewCallBack(int button);  // between hands: 1 plays on, 0 leaves
    // On the player's turn they set the amount that stands at his seat: twice the stake, or half of what it was.
    void plusButtonCallBack();
    void minusButtonCallBack();

private:
    void loadBoard();
    void loadProfileEdit(float);
    void startGame();
    void loadPlayer();
    void loadBetPackButton();
    Label* addStakeButton(std::string_view name, std::string_view title, std::string_view color, float x,
                          CardGameMove move);

    void initialize();
    void initializeAgain(float);
    void startGameBYTakingAmount(int seat);
    void beginTurn();
    bool isOwnTurn() const { return hand && hand->currentSeat == CardHand::ownSeat; }
    void checkSelfPlayer();
    bool makeOwnMove(CardGameMove move);  // false when it is not his turn
    void makeMove(CardGameMove move);
    void packCallBack();
    void showPayment(int seat, bool paid);
    CoinPlate* addFlyingBadge(int amount, Vec2 from, float badgeScale);
    void updatedPotValue();
    void loadComentry(const std::string& text);

    void showGameWinner(float = 0);
    void giveWinnerBet();
    void interstitialStep(float);
    void onInterstitial3AdClosed(const std::string&);

    std::optional<CardHand> hand;  // from the start of play
    int shownPot = 0;              // a won pot lies on the table until it has flown to the winner
    float turnElapsedTime = 0, thinkTime = 0;
    WeakPtr<DesignCanvas> table, actions;
    WeakPtr<Skeleton> boardAnimation;
    WeakPtr<CoinPlate> pot;
    std::array<WeakPtr<CGPlayer>, CardHand::seatCount> playerList;
    WeakPtr<Node> startButton, raiseButton, minusButton, showButton;
    WeakPtr<Label> betAmountLabel, raiseAmountLabel, commentaryLabel;
};
