// The plain "Choose Your Team" of the fight simulation: the team on a strip, and below it all dragons. ChosenTeam
// has the rules; players meet NewChooseTeam. With a fight to follow, that is an automatic one and costs no stamina.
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
    ProductData::List dragons;  // in the order of their cards
    std::ptrdiff_t rows = 1;    // of the list, whose cells are its columns
    Vec2 spread;                // from the usual places of what stands above the list
    WeakPtr<TableView> table;
    ChooseTeamSlot::Row slots;
};
