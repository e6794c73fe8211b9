// An offered challenge: its rows, its button on the HUD and its isle beside the island. One of fights has no isle.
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

    // The activities that pay a token, in the order of a challenge's slots.
    enum Slot { battleWon, dragonLevel, coinsCollected, dragonBred, harvest };
    // Each running challenge pays its token for an activity, and shows it at this point of the parent. Belongs among
    // the writes of the activity.
    static void addRewardValueIndex(int slot, Node* parent, Vec2 point);
    int findIndexForResource(int resourceId) const;  // a token's slot; -1 when it has none

    int id() const { return challengeRow.challengeid; }
    bool isFight() const { return challengeRow.challenge_type == DBChallenge::fights; }
    std::string imageOf(const std::string& file) const;
    int getTimeLeft() const;  // in seconds, from whole days; -1 without a window

    std::vector<DBChallengeUnit*> unitsOf(int componentId);
    int numberOfChallageUnit(int componentId) const;
    int numberOfChallageUnitRemains(int componentId) const;
    int numberOfChallageUnitCompleted(int componentId) const;
    int totalBuyValueForComponent(int componentId, int price) const;  // the share of the open units

    std::vector<int> opponentKinds() const;  // of all its fights, each once
    int nextFight() const;                   // in `components`; after the last comes the first

    void open();  // what a tap does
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

    int timeAtStart = -1, startStamp = 0;
    WeakPtr<Node> hudMenu;
};
