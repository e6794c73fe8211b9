// What the player has bought in the market and is about to put on the island: half transparent, on green or red cells,
// until he confirms its place or gives up. Only the confirmation pays.
#pragma once

#include <string>

#include "game/data/ResourceList.h"
#include "game/park/Building.h"

class NewObject : public Building {
public:
    // Null for a kind without a row. Prices may be tuned from outside at any time; the one that was shown holds.
    static NewObject* create(int gameState, int kindId, const ResourceList& shownPrice = {});
    bool init(int gameState, int kindId, const ResourceList& shownPrice);

    // Stands on the nearest free place, in view; without one the purchase ends, and the answer is false.
    bool standInView();
    void callSubFunction(Call code) override;
    GuidanceStep guidanceStep(const GoalData& goal) const override;

protected:
    std::string displayName() const override { return name; }
    Footprint savedFootprint() const override { return tileRect; }
    void saveCell(Cell) override {}
    void setMove() override;
    void cancelMove() override;
    void tapOnUsedCells(int tapsInARow) override;

private:
    bool readKind();
    std::optional<Cell> nearestPlace() const;
    void build(Cell cell) const;
    void leave();
    void addEgg(Sprite& stand) const;

    int eggKind = 0;  // the dragon whose egg an egg stand shows
    int state = 0, kind = 0, experience = 0;
    std::string name;
    ResourceList price;
};
