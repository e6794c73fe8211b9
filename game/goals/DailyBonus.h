// A day in the calendar: closed, open with a pulsing glow, or claimed with a tick. Anchored at its centre.
#pragma once

#include "game/ui/DesignCanvas.h"

struct DailyBonusData;

class DailyBonus : public DesignCanvas {
public:
    static DailyBonus* create(int day, const DailyBonusData& reward) { return make<DailyBonus>(day, reward); }
    bool init(int day, const DailyBonusData& reward);

    void makeItAvailable();
    void markItAsCollected();

    // Creates the reward's picture, centred on the origin, with its amount or stars below it.
    static Node* createItem(const DailyBonusData& reward);

private:
    WeakPtr<Sprite> glow;
    WeakPtr<DesignCanvas> collectedCover;
};
