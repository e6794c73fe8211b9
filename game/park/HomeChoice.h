// Lets the player choose a home for a dragon: marks all suitable habitats and waits for a tap on one. Used
// for dragons that have just hatched, were stored, or are moving.
#pragma once

#include "game/app/IslandMode.h"

#include <functional>

class DBProductInfo;

namespace HomeChoice {

// Returns false when no habitat is suitable; then the player is asked to buy one. `chosen` receives the index
// of the chosen habitat.
bool begin(const DBProductInfo& kind, IslandMode::Mode state, std::function<void(int habitat)> chosen,
           int exceptHabitat = -1);
bool isPossible(const DBProductInfo& kind, int exceptHabitat = -1);
int habitatFor(int element);  // the kind of habitat that suits this element
// Offers to buy a habitat, or shows the level that unlocks it. `beforeMarket` is called before the market
// opens.
void askForHabitat(const DBProductInfo& kind, std::function<void()> beforeMarket = {});
void choose(int habitat);  // called with its index when the player taps a marked habitat
void cancel();

}  // namespace HomeChoice
