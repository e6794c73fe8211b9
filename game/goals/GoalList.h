// The list of open goals, one for each type. A tap on a row starts the guidance to the goal or to a
// prerequisite: a farm, a dragon to buy, an egg to hatch.
#pragma once

#include "engine/widget/TableView.h"
#include "game/goals/GoalData.h"
#include "game/ui/StorePanel.h"

class GoalList : public StorePanel, public TableViewDataSource {
public:
    static GoalList* create() { return make<GoalList>(); }
    bool init() override;

    // One goal of each type that this player level allows; if there is none, the first goal above it.
    static GoalData::List reorderAllSelectedGoals(const GoalData::List& openGoals, int level);

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return std::ssize(rows); }
    Size cellSizeForTable(TableView*) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t index) override;

private:
    void buttonGoClicked(GoalData::Pointer goal);
    bool offerMissingParent(const GoalData& goal);
    void leadTo(GoalData::Pointer goal);

    GoalData::List rows;
};
