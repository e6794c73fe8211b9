// A tree or rock that occupies ground until the player removes it, which takes coins and time.
#pragma once

#include "game/park/Building.h"

class OuterDecorData;

class OuterDecor : public Building {
public:
    static OuterDecor* create(int index) { return make<OuterDecor>(index); }
    bool init(int index);

    // Selects the nearest one that the player may remove and opens its button bar. Returns its index, or -1
    // when there is none.
    static int showNearestTo(Cell cell);

    // Remaining seconds of its removal; 0 when it isn't being removed.
    static int removalSecondsLeft(const OuterDecorData& object);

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
    bool endsGuidance() const override { return false; }  // looking at a tree doesn't end the guidance
    void saveFinished(int slot) override;
    bool hitByCell() const override { return false; }

private:
    void showAnotherTree();
    OuterDecorData& record() const;
    bool isRock() const;
    bool isBeingRemoved() const;
    void addSprite();
    void removeOuterDecor();
    void totalRemove();  // removes it from the island after it was deleted from the save
    void loadTimeProgressBar();
};
