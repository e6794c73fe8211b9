// The rules of the card table, without a screen: five seats with a card each, the stake, the pot and whose turn it is.
// The coins of the seats last from hand to hand. Coins only move between the seats and the pot.
#pragma once

#include <array>
#include <cstdint>
#include <functional>

enum class CardGameMove { pack = 1, bet, show, raise };

struct CardSeat {
    std::int64_t coins = 0;
    int cardValue = 0;
    int betCount = 0;     // stakes paid in this hand, the boot included
    int betAmount = 100;  // the last stake that it was asked for
    bool isTurnPending = true, isPacked = false;
};

class CardHand {
public:
    static constexpr int seatCount = 5, ownSeat = 0, nobody = -1;

    static int bootFor(std::int64_t playerCoins);
    // Of a computer seat, which doesn't look at its card.
    static CardGameMove decideNextMove(int activeSeats);

    // `book` is told of every change of the player's coins before it is made, and may refuse it.
    CardHand(int playerCoins, std::function<bool(int change)> book);

    void deal(const std::array<int, seatCount>& cardValues);
    // The present stake, which is the boot before the first turn. A seat that can't pay is packed; false then.
    bool takeStake(int seat);
    // After the boots.
    void beginTurns() { passTurn(); }
    // The move of the seat whose turn it is. A raise beyond the highest stake is a bet.
    struct Played {
        int seat = nobody, stake = 0;
        bool paid = false, raised = false, beganRound = false;
    };
    Played play(CardGameMove move);
    void finish();  // compares the cards and pays the pot, also in the middle of a round
    void setPlayerStillInGame(int seat);  // packs it when it has no coins left

    int activeSeats() const;
    bool mayOnlyBet() const;  // the seat whose turn it is has the stake, but not twice as much
    bool mayRaise() const { return currentBetAmount < maxBetAmount; }
    bool mayShow() const { return activeSeats() <= 2; }

    std::array<CardSeat, seatCount> seats;
    int potValue = 0, currentBetAmount = 0, maxBetAmount = 0, potLimit = 0;
    int currentSeat = nobody;
    // The winner has the pot from the moment in which the hand is over. Nobody wins when nobody could pay the boot.
    bool isOver = false;
    int winner = nobody, wonAmount = 0;

private:
    bool passTurn();  // true when a new round began
    int firstPending() const;
    void doubleStake();
    bool changeCoins(int seat, int change);

    std::function<bool(int change)> bookPlayerCoins;
    int firstSeat = 0;  // of every round
};
