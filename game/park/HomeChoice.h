// A dragon looks for a home: every habitat that can take it is marked, and the player taps one. For hatched dragons, for
// stored ones and for those that move.
#pragma once

#include "game/app/IslandMode.h"

#include <functional>

class DBProductInfo;

namespace HomeChoice {

// False when no habitat can take the kind: the player is asked to buy one. `settled` gets the habitat's index.
bool begin(const DBProductInfo& kind, IslandMode::Mode state, std::function<void(int habitat)> settled,
           int exceptHabitat = -1);
bool isPossible(const DBProductInfo& kind, int exceptHabitat = -1);
int habitatFor(int element);  // the kind of habitat to buy for it
// The question whether to buy a habitat, or from which level there is one. `leaving` runs before the market opens.
void askForHabitat(const DBProductInfo& kind, std::function<void()> leaving = {});
void choose(int habitat);
void cancel();

}  // namespace HomeChoice
