// Data shared by the ball game's screens: the current run, and what is stored between runs.
#pragma once

#include <string>

#include "game/app/Constants.h"
#include "game/data/StoredNumber.h"
#include "game/ui/BallProperties.h"

struct Universal {
    static inline int score = 0, coinCount = 0;
    static inline int background = 1;            // number of the current background
    static inline int boxRewardShowCounter = 0;  // number of runs since the last reward

    static constexpr StoredNumber storedCoins{"COIN_COUNT"}, gamesPlayed{"GAMESPLAYED"},
        highScore{"HIGHSCORE"};
    static constexpr StoredNumber selectedBallCharacterId = BallProperties::selectedId;
    static constexpr StoredNumber purchasePrice{purchasePriceKey, 20};

    static BallProperties getCurrentBall() { return BallProperties::selected(); }
    static void chooseBackground();
    // The path of a picture, given without extension; themedPicture matches the current background.
    static std::string picture(const std::string& name);
    static std::string themedPicture(const std::string& name);
};
