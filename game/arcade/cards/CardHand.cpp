#include "game/arcade/cards/CardHand.h"

#include <algorithm>
#include <utility>

#include "engine/core/Random.h"

namespace {

constexpr int betAmountTable[] = {5,    10,   20,   50,     100,    200,    500,
                                  1000, 2000, 5000, 10'000, 20'000, 50'000, 100'000};
// As multiples of the boot: the coins needed to play for it, the highest stake, and the pot that ends a hand.
constexpr int wealthNeeded = 4096, highestStake = 128, fullPot = 2048;
constexpr int computerCoinTable[] = {25'000'000, 30'000'000, 40'000'000};

// In percent; the remainder is raises.
struct MoveChances {
    int show, bet, pack;
};
constexpr MoveChances inDuel{29, 30, 0}, inCompany{0, 39, 21};

int randomBelow(std::size_t count) {
    return static_cast<int>(engine::Random::system() % count);
}

}  // namespace

int CardHand::bootFor(std::int64_t playerCoins) {
    int boot = betAmountTable[0];
    for (const int higher : betAmountTable)
        if (playerCoins >= std::int64_t{higher} * wealthNeeded) boot = higher;
    return boot;
}

CardGameMove CardHand::decideNextMove(int activeSeats) {
    const MoveChances& chances = activeSeats == 2 ? inDuel : inCompany;
    const int roll = randomBelow(100);
    if (roll < chances.show) return CardGameMove::show;
    if (roll < chances.show + chances.bet) return CardGameMove::bet;
    return roll < 100 - chances.pack ? CardGameMove::raise : CardGameMove::pack;
}

CardHand::CardHand(int playerCoins, std::function<bool(int)> payOrGrant)
    : payOrGrantCoins(std::move(payOrGrant)) {
    for (CardSeat& seat : seats) seat.coins = computerCoinTable[randomBelow(std::size(computerCoinTable))];
    seats[ownSeat].coins = playerCoins;
}

void CardHand::deal(const std::array<int, seatCount>& cardValues) {
    for (int i = 0; i < seatCount; ++i) seats[i] = {.coins = seats[i].coins, .cardValue = cardValues[i]};
    currentBetAmount = bootFor(seats[ownSeat].coins);
    maxBetAmount = currentBetAmount * highestStake;
    potLimit = currentBetAmount * fullPot;
    potValue = wonAmount = 0;
    firstSeat = randomBelow(seatCount);
    currentSeat = winner = nobody;
    isOver = false;
}

bool CardHand::changeCoins(int seat, int change) {
    if (seat == ownSeat && !payOrGrantCoins(change)) return false;
    seats[seat].coins += change;
    return true;
}

bool CardHand::takeStake(int seat) {
    CardSeat& payer = seats[seat];
    payer.betAmount = currentBetAmount;
    if (payer.coins < currentBetAmount || !changeCoins(seat, -currentBetAmount)) {
        payer.isPacked = true;
        return false;
    }
    ++payer.betCount;
    potValue += currentBetAmount;
    return true;
}

CardHand::Played CardHand::play(CardGameMove move) {
    Played played{.seat = currentSeat, .raised = move == CardGameMove::raise && mayRaise()};
    if (played.raised) doubleStake();
    played.stake = currentBetAmount;
    if (move == CardGameMove::pack)
        seats[currentSeat].isPacked = true;
    else
        played.paid = takeStake(currentSeat);
    if (move == CardGameMove::show)
        finish();
    else
        played.beganRound = passTurn();
    return played;
}

void CardHand::setPlayerStillInGame(int seat) {
    if (seats[seat].coins <= 0) seats[seat].isPacked = true;
}

bool CardHand::mayOnlyBet() const {
    const std::int64_t coins = seats[currentSeat].coins;
    return coins >= currentBetAmount && coins - currentBetAmount < currentBetAmount;
}

int CardHand::activeSeats() const {
    return static_cast<int>(std::ranges::count(seats, false, &CardSeat::isPacked));
}

void CardHand::doubleStake() {
    if (mayRaise()) currentBetAmount *= 2;
}

int CardHand::firstPending() const {
    for (int i = 0; i < seatCount; ++i) {
        const int seat = (firstSeat + i) % seatCount;
        if (seats[seat].isTurnPending && !seats[seat].isPacked) return seat;
    }
    return nobody;
}

bool CardHand::passTurn() {
    const bool newRound = firstPending() == nobody;
    if (activeSeats() < 2 || (newRound && potValue >= potLimit)) {
        finish();
        return false;
    }
    if (newRound) {
        for (CardSeat& seat : seats) seat.isTurnPending = true;
        doubleStake();
    }
    currentSeat = firstPending();
    seats[currentSeat].isTurnPending = false;
    return newRound;
}

// If cards are equal, the lower seat wins, so the player wins every tie.
void CardHand::finish() {
    isOver = true;
    currentSeat = nobody;
    for (int i = 0; i < seatCount; ++i)
        if (!seats[i].isPacked && (winner == nobody || seats[i].cardValue > seats[winner].cardValue))
            winner = i;
    if (winner != nobody && changeCoins(winner, potValue)) wonAmount = std::exchange(potValue, 0);
}
