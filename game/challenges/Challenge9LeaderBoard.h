// The leaderboard of the fight challenges. No server keeps rankings, so it only says that there are none.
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
    // For a caller that has rankings, the best first: they take the place of the notice.
    void loadTableView(const std::vector<Ranking>& rankings = {});

private:
    WeakPtr<Label> noticeLabel;
};
