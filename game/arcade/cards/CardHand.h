// The rules of the card table, independent of the display: five seats with one card each, the stake, the pot
// and the current turn. Coins stay at the seats between hands and only move between seats and pot.
#pragma once

#include <array>
#include <cstdint>
#include <functional>

// `pack` drops out of the hand, `show` ends it by comparing the cards.
enum class CardGameMove { pack = 1, bet, show, raise };

struct CardSeat {
    std::int64_t coins = 0;
    int cardValue = 0;
    int betCount = 0;     // number of stakes paid in this hand, including the boot
    int betAmount = 100;  // the last stake that the seat had to pay
    bool isTurnPending = true, isPacked = false;
};

class CardHand {
public:
    static constexpr int seatCount = 5, ownSeat = 0, nobody = -1;

    static int bootFor(std::int64_t playerCoins);  // the boot is the stake paid before the cards are dealt
    // Chooses a computer seat's move, without looking at its card.
    static CardGameMove decideNextMove(int activeSeats);

    // `payOrGrant` is called before every change of the player's coins. It returns false to refuse the
    // change.
    CardHand(int playerCoins, std::function<bool(int change)> payOrGrant);

    void deal(const std::array<int, seatCount>& cardValues);
    // Takes the current stake from a seat, or the boot before the first turn. Returns false when the seat
    // can't pay and therefore drops out.
    bool takeStake(int seat);
    // Call it after all boots are paid.
    void beginTurns() { passTurn(); }
    struct Played {
        int seat = nobody, stake = 0;
        bool paid = false, raised = false, beganRound = false;
    };
    // Plays the current seat's move. A raise beyond the highest stake counts as a bet.
    Played play(CardGameMove move);
    void finish();  // compares the cards and pays the pot; also allowed in the middle of a round
    void setPlayerStillInGame(int seat);  // makes the seat drop out if it has no coins left

    int activeSeats() const;
    bool mayOnlyBet() const;  // the current seat can pay the stake, but not double
    bool mayRaise() const { return currentBetAmount < maxBetAmount; }
    bool mayShow() const { return activeSeats() <= 2; }

    std::array<CardSeat, seatCount> seats;
    int potValue = 0, currentBetAmount = 0, maxBetAmount = 0, potLimit = 0;
    int currentSeat = nobody;
    // The pot is paid as soon as the hand is over. There is no winner if nobody could pay the boot.
    bool isOver = false;
    int winner = nobody, wonAmount = 0;

private:
    bool passTurn();           // may end the hand; returns true when a new round has begun
    int firstPending() const;  // the seat to move next; `nobody` at the end of a round
    void doubleStake();
    bool changeCoins(int seat, int change);

    std::function<bool(int change)> payOrGrantCoins;
    int firstSeat = 0;  // the first seat of each round
};
