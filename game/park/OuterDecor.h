// A tree or rock that takes up room until the player has it cleared away, for coins and some time.
#pragma once

#include "game/park/Building.h"

class OuterDecorData;

class OuterDecor : public Building {
public:
    static OuterDecor* create(int index) { return make<OuterDecor>(index); }
    bool init(int index);

    // Shows the player the nearest one that he may clear away, with its button bar. The answer is its index, or -1.
    static int showNearestTo(Cell cell);

    // That are left until it is gone; 0 when nobody clears it away.
    static int secondsOfRemoval(const OuterDecorData& object);

    void callSubFunction(Call code) override;
    GuidanceStep guidanceStep(const GoalData& goal) const override;

protected:
    std::string displayName() const override;
    Footprint savedFootprint() const override;
    void saveCell(Cell) override {}  // it never moves
    std::vector<PLOMButtonItem> menuButtons() override;
    void fillMenu() override;
    void menuPressed(const std::string& action) override;
    void collect() override;
    bool endsGuidance() const override { return false; }  // a look at a tree
    void saveFinished(int slot) override;
    bool hitByCell() const override { return false; }

private:
    void showAnotherTree();
    OuterDecorData& record() const;
    bool isRock() const;
    bool isBeingRemoved() const;
    void addSprite();
    void removeOuterDecor();
    void totalRemove();  // from the island, once it is gone from the save
    void loadTimeProgressBar();
};
