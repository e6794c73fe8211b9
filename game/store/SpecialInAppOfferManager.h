// A special offer for players who have never paid: available on the first two days of each of the player's
// weeks, with a button on the HUD. Currently unused; call loadInitialOffer to start it.
#pragma once

#include <cstdint>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class InAppUnit;

class SpecialInAppOfferManager {
public:
    static SpecialInAppOfferManager* sharedManager();
    static bool isFirstDay();  // whether the offer is available today

    void loadInitialOffer();
    // Chooses the unit and shows the button. On a day without the offer, a random unit is offered for three
    // minutes instead.
    void setOfferString();
    void endOffer();

    InAppUnit* getInAppOffer() const { return currentOffer; }  // null when there is no offer
    std::int64_t endTime() const { return end; }

private:
    void loadButton();

    InAppUnit* currentOffer = nullptr;
    std::int64_t end = 0;
    WeakPtr<Node> hudMenu;
};
