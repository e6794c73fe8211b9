// The dragon of the day, cheaper than in the market. It is drawn at the first start of a day and offered by a button on the
// HUD until midnight, or until the player has bought it. The island owns the node, which shows nothing itself.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class TodaysOffer : public Node {
public:
    static TodaysOffer* sharedManager();
    bool init() override;

    static int productId();  // -1 while none is on offer
    // Ends the offer for today. It belongs among the writes of the purchase.
    static void finishTodaysOffer();

private:
    void loadTodaysOffer(float);
    void loadTodaysOfferTimer();
    void watchDay(float);
    static void removeButton();

    WeakPtr<Node> offerMenu;
};
