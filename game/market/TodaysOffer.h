// The dragon of the day, cheaper than in the market. Chosen at the first start of a day and offered by a
// button on the HUD until midnight or until it is bought. Owned by the island; the node itself is invisible.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class TodaysOffer : public Node {
public:
    static TodaysOffer* sharedManager();
    bool init() override;

    static int productId();  // -1 when there is no offer
    // Ends today's offer. Call it in the purchase's transaction.
    static void finishTodaysOffer();

private:
    void loadTodaysOffer(float);
    void loadTodaysOfferTimer();
    void watchDay(float);
    static void removeOffer();

    WeakPtr<Node> offerMenu;
};
