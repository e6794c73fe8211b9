#include "game/challenges/Challenge9LeaderBoard.h"

#include "game/app/Constants.h"

namespace {

constexpr TextPlace notice{{0, -10}, 32, {500, 240}};

}  // namespace

bool Challenge9LeaderBoard::init() {
    if (!initWindow(imagesStorePath + "bg-sub-window-back.png", "LEADERBOARD")) return false;
    updateUserInfo("Challenge9LeaderBoard");
    canvas->text("Not enough data available!", notice);
    return true;
}
