// The leaderboard of the fight challenges. There is no server with rankings, so it only shows a notice.
#pragma once

#include <string>
#include <vector>

#include "game/ui/PopUpWindow.h"

class Challenge9LeaderBoard : public PopUpWindow {
public:
    static Challenge9LeaderBoard* create() { return make<Challenge9LeaderBoard>(); }
    bool init() override;

    struct Ranking {
        std::string name = "None";
        int score = 5;
    };
    // Replaces the notice by these rankings, best first.
    void loadTableView(const std::vector<Ranking>& rankings = {});

private:
    WeakPtr<Label> noticeLabel;
};
