// The special offer for a player who has never bought: it runs on the first two days of each of his weeks, with a button on
// the HUD. Nothing starts it at present; loadInitialOffer would.
#pragma once

#include <cstdint>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class InAppUnit;

class SpecialInAppOfferManager {
public:
    static SpecialInAppOfferManager* sharedManager();
    static bool isFirstDay();  // the offer's days are now

    void loadInitialOffer();
    void
    setOfferString();  // chooses the unit and shows the button; on other days any unit, for three minutes
    void endOffer();

    InAppUnit* getInAppOffer() const { return currentOffer; }  // null while none runs
    std::int64_t endTime() const { return end; }

private:
    void loadButton();

    InAppUnit* currentOffer = nullptr;
    std::int64_t end = 0;
    WeakPtr<Node> hudMenu;
};
