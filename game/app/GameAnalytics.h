// Starts the GameAnalytics service of the app around the game.
#pragma once

#include <string>

#include "host/Host.h"

class GameAnalytics {
public:
    static void initGameAnalytics(const std::string& gameKey, const std::string& secretKey) {
        host::call("AppActivity", "initGameAnalytics", {gameKey, secretKey});
    }
};
