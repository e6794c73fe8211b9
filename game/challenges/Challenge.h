// An available challenge: its rows in the save, its HUD button and, except for fights, its small island in
// the sea.
#pragma once

#include <vector>

#include "game/challenges/DBChallenge.h"
#include "game/challenges/DBChallengeComponent.h"
#include "game/challenges/DBChallengeUnit.h"
#include "game/park/SeaIsland.h"

class Challenge : public SeaIsland {
public:
    static Challenge* create(int index) { return make<Challenge>(index); }
    bool init(int index);

    // Activities that give a token, in the order of a challenge's slots.
    enum Slot { battleWon, dragonLevel, coinsCollected, dragonBred, harvest };
    // Gives one token for an activity in each running challenge and shows it at this point of the parent.
    // Call it in the activity's transaction.
    static void addRewardValueIndex(int slot, Node* parent, Vec2 point);
    int findIndexForResource(int resourceId) const;  // the slot of a token; -1 when it has none

    int id() const { return challengeRow.challengeid; }
    bool isFight() const { return challengeRow.challenge_type == DBChallenge::fights; }
    std::string imageOf(const std::string& file) const;
    int getTimeLeft() const;  // in seconds; -1 without a time limit

    std::vector<DBChallengeUnit*> unitsOf(int componentId);
    int numberOfChallageUnit(int componentId) const;
    int numberOfChallageUnitRemains(int componentId) const;
    int numberOfChallageUnitCompleted(int componentId) const;
    int totalBuyValueForComponent(int componentId, int price) const;  // share of `price` for the open units

    std::vector<int> opponentKinds() const;  // dragon kinds in all its fights, without duplicates
    int nextFight() const;                   // index in `components`; starts again after the last one

    void open();  // opens the token challenge's panel or starts the next fight
    void removeChallengeMyself();

    DBChallenge challengeRow;
    std::vector<DBChallengeComponent> components;
    std::vector<DBChallengeUnit> units;

protected:
    void tapped() override { open(); }

private:
    void loadData();
    Footprint ground() const;
    void loadChallengeHudButton();
    void hudeCallBack();
    void startNextFight();

    WeakPtr<Node> hudMenu;
};
