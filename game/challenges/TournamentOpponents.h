// Creates the opponents of a tournament's stage. They become rarer and stronger from stage to stage and often
// have the tournament's element; the last stage is its boss alone. Their level is based on the player's
// dragons at his first tournament fight, or at the first one after a won tournament.
#pragma once

#include <optional>
#include <vector>

struct TournamentStage {
    // 0 for the first stages, 1 for the middle ones, 2 for the last.
    int band() const { return won <= target * 2 / 5 ? 0 : won <= target * 4 / 5 ? 1 : 2; }
    const std::vector<int>& rarities() const;

    int won = 0, target = 0;  // number of stages won so far, and in the whole tournament
};

namespace TournamentOpponents {

void create(TournamentStage stage, int element, int boss);  // replaces all earlier opponents
void resetReferenceLevel();                                 // call it after a won tournament

int getFighterLevel(TournamentStage stage, int base);
// Empty when no kind is available at the player's level.
std::optional<int> getFighterProductId(TournamentStage stage, int element);

}  // namespace TournamentOpponents
