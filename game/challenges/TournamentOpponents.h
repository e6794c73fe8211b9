// Makes the opponents of a tournament's stage. They grow rarer and stronger from stage to stage and lean to the
// tournament's element; the last is its boss, alone. Their level follows the player's dragons as they were at his first
// tournament fight, or the first after a trophy.
#pragma once

#include <optional>
#include <vector>

struct TournamentStage {
    int band() const {
        return won <= target * 2 / 5 ? 0 : won <= target * 4 / 5 ? 1 : 2;
    }  // low, middle, high
    const std::vector<int>& rarities() const;

    int won = 0, target = 0;
};

namespace TournamentOpponents {

void create(TournamentStage stage, int element, int boss);  // in place of all earlier opponents
void followPlayerAgain();                                   // after a trophy

int getFighterLevel(TournamentStage stage, int base);
std::optional<int> getFighterProductId(TournamentStage stage,
                                       int element);  // empty when the level allows no kind

}  // namespace TournamentOpponents
