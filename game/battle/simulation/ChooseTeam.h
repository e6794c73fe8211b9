// A simple "Choose Your Team" for the fight simulation: the team in a row, and all dragons below. The rules
// are in ChosenTeam; players see NewChooseTeam. A fight started here is automatic and costs no stamina.
#pragma once

#include <optional>

#include "engine/widget/TableView.h"
#include "game/battle/simulation/SimWindow.h"
#include "game/campaign/ChooseTeamSlot.h"

class ChooseTeam : public SimWindow, public TableViewDataSource {
public:
    static ChooseTeam* create(BattleType mode, bool fightFollows) {
        return make<ChooseTeam>(mode, fightFollows);
    }
    bool init(BattleType mode, bool withFight);

    void crossCallBack(MenuItem* sender) override;

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override;
    Size cellSizeForTable(TableView*) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t column) override;

private:
    void loadTableView();
    void loadSelectedTeamView();
    void loadOwnedList();
    void loadFightButton();
    void buttonCallBack(std::ptrdiff_t index);
    void fightCallBack();

    bool fightFollows = false;
    std::optional<ChosenTeam> team;
    ProductData::List dragons;  // in card order
    std::ptrdiff_t rows = 1;    // number of cards in a column
    Vec2 spread;                // in tall windows, moves everything above the list up and the button down
    WeakPtr<TableView> table;
    ChooseTeamSlot::Row slots;
};
