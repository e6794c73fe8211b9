#include "game/arcade/cards/CardHand.h"

#include <gtest/gtest.h>

#include "engine/core/Random.h"

namespace {

std::int64_t allCoins(const CardHand& hand) {
    std::int64_t sum = hand.potValue;
    for (const CardSeat& seat : hand.seats) sum += seat.coins;
    return sum;
}

void startHand(CardHand& hand, const std::array<int, CardHand::seatCount>& cards) {
    hand.deal(cards);
    for (int seat = 0; seat < CardHand::seatCount; ++seat) hand.takeStake(seat);
    hand.beginTurns();
}

TEST(CardHand, TheBootFollowsThePlayersCoins) {
    for (const auto& [coins, boot] : {std::pair{0, 5},
                                      {40'959, 5},
                                      {40'960, 10},
                                      {204'800, 50},
                                      {409'599'999, 50'000},
                                      {2'000'000'000, 100'000}})
        EXPECT_EQ(CardHand::bootFor(coins), boot) << coins;
}

TEST(CardHand, EveryHandEndsAndNoCoinIsMadeOrLost) {
    engine::Random::seed(3);
    for (const int wealth : {0, 7, 5000, 3'000'000, 500'000'000}) {
        std::int64_t purse = wealth;
        CardHand hand(wealth, [&](int change) { return (purse += change) >= 0; });
        const std::int64_t total = allCoins(hand);
        for (int game = 0; game < 2000; ++game) {
            std::array<int, CardHand::seatCount> cards{};
            for (int& card : cards) card = engine::Random::between(1, 6);
            startHand(hand, cards);
            for (int moves = 0; !hand.isOver; ++moves) {
                ASSERT_LT(moves, 60);
                ASSERT_LE(hand.play(CardHand::decideNextMove(hand.activeSeats())).stake, hand.maxBetAmount);
            }
            ASSERT_EQ(hand.potValue, 0);
            ASSERT_EQ(allCoins(hand), total);
            ASSERT_EQ(hand.seats[CardHand::ownSeat].coins, purse);
            if (hand.winner == CardHand::nobody) continue;
            ASSERT_FALSE(hand.seats[hand.winner].isPacked);
            for (const CardSeat& seat : hand.seats)
                ASSERT_TRUE(seat.isPacked || seat.cardValue <= cards[hand.winner]);
        }
    }
}

TEST(CardHand, TheStakeDoublesEachRoundUntilThePotIsFullAndThePlayerWinsATie) {
    CardHand hand(40'000, [](int) { return true; });
    startHand(hand, {200, 120, 200, 200, 150});
    while (!hand.isOver) hand.play(CardGameMove::bet);
    EXPECT_EQ(hand.winner, CardHand::ownSeat);
    EXPECT_EQ(hand.wonAmount, 5 * (5 + 5 + 10 + 20 + 40 + 80 + 160 + 320 + 3 * 640));
}

}  // namespace
