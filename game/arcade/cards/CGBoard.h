// Panel 24, the card table: the player bets coins on a dragon card against four computer players. CardHand
// contains the rules and pays every amount immediately; the table controls the timing and shows the result.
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
    // These functions are currently unused.
    ImageItem* loadRevealButton();       // a PLAY button, initially hidden
    void revealCallBack();               // ends the hand at once
    void alertViewCallBack(int button);  // between hands: 1 plays on, 0 leaves
    // On the player's turn, change the amount at his seat: `plus` sets twice the stake, `minus` halves it.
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
    void checkSelfPlayer();               // shows the buttons for the player's move
    bool makeOwnMove(CardGameMove move);  // false if it isn't the player's turn or he can't afford the raise
    void makeMove(CardGameMove move);
    void packCallBack();
    void showPayment(int seat, bool paid);
    CoinPlate* addFlyingBadge(int amount, Vec2 from, float badgeScale);
    void updatedPotValue();  // also starts a gesture of the dealer
    void loadComentry(const std::string& text);

    void showGameWinner(float = 0);
    void giveWinnerBet();
    void interstitialStep(float);
    void onInterstitial3AdClosed(const std::string&);

    std::optional<CardHand> hand;  // set when play starts
    int shownPot = 0;              // a won pot stays visible until it has flown to the winner
    float turnElapsedTime = 0, thinkTime = 0;
    WeakPtr<DesignCanvas> table, actions;
    WeakPtr<Skeleton> boardAnimation;
    WeakPtr<CoinPlate> pot;
    std::array<WeakPtr<CGPlayer>, CardHand::seatCount> playerList;
    WeakPtr<Node> startButton, raiseButton, minusButton, showButton;
    WeakPtr<Label> betAmountLabel, raiseAmountLabel, commentaryLabel;
};
