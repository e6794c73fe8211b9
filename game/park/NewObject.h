// An object chosen in the market that is being placed: half transparent, on green or red cells, until the
// player confirms or cancels. Paid only when confirmed.
#pragma once

#include <string>

#include "game/data/ResourceList.h"
#include "game/park/Building.h"

class NewObject : public Building {
public:
    // Null for unknown kinds. `shownPrice` is what the player pays, even if remote values change the price
    // meanwhile; without it the current price is used.
    static NewObject* create(int gameState, int kindId, const ResourceList& shownPrice = {});
    bool init(int gameState, int kindId, const ResourceList& shownPrice);

    // Moves it to the nearest free place and scrolls there. If there is none, cancels the purchase and
    // returns false.
    bool placeInView();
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
    void removeFromIsland();
    void addEgg(Sprite& stand) const;

    int eggKind = 0;  // the dragon kind whose egg is on an egg stand
    int state = 0, kind = 0, experience = 0;
    std::string name;
    ResourceList price;
};
