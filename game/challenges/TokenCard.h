// The card of a unit: its token, the amount owned and needed, how to earn it, and a button that gives one for
// free or for gems. Only the button and its clock are updated; create a new card when the amount changes.
#pragma once

#include <functional>
#include <string>

#include "game/ui/DesignCanvas.h"

class Challenge;
class DBChallengeUnit;
class ScrollableButton;

class TokenCard : public DesignCanvas {
public:
    static constexpr float width = 208;
    static std::string nameOf(int card) { return "btnBlock" + std::to_string(card); }

    static TokenCard* create(const Challenge& challenge, const DBChallengeUnit& unit, int card,
                             std::function<void()> buy) {
        return make<TokenCard>(challenge, unit, card, std::move(buy));
    }
    bool init(const Challenge& challenge, const DBChallengeUnit& unit, int card, std::function<void()> buy);

    bool isFree() const;
    void showNewToken();  // animates the token's picture

private:
    void updateTimeBar(float);

    int challengeId = 0, cardIndex = 0;
    WeakPtr<DesignCanvas> freeFace, paidFace, clock;
    WeakPtr<Label> clockText;
    WeakPtr<Sprite> tokenPicture;
    WeakPtr<ScrollableButton> buyButton;
};
