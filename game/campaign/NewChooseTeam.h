// "Choose Your Team": the way into every fight. The caller has recorded the battle in the application and made its
// opponents; here the player fills the team, and the Fight button spends the stamina and opens the scene of the mode.
// Without a fight to follow (panel 5) it only edits the team.
#pragma once

#include <optional>

#include "engine/widget/TableView.h"
#include "game/campaign/ChooseTeamSlot.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class NewChooseTeam : public StorePanel, public TableViewDataSource {
public:
    static NewChooseTeam* create(BattleType mode, bool fightFollows) {
        return make<NewChooseTeam>(mode, fightFollows);
    }
    static NewChooseTeam* sharedManager() { return findOpen<NewChooseTeam>(); }
    static void openForFight(BattleType mode) { showOnHud(create(mode, true), PanelZ::hub); }
    bool init(BattleType forMode, bool withFight);

    void crossCallBack(MenuItem* sender) override;

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override { return columns(); }
    Size cellSizeForTable(TableView*) override;
    TableViewCell* tableCellAtIndex(TableView*, std::ptrdiff_t column) override;

private:
    void loadWindow();
    void loadAllData();
    void loadRequirements();
    void showFighterSeriel();
    void loadOwnedList();
    void markFrontRow();
    void loadTableView();
    void loadMainButton();
    bool isLed() const;  // a new player, or one whom a goal has sent here
    // That of the strongest dragon that can still join; -1 when there is none, or the player isn't led.
    int cardToAdd() const;
    void showHand();  // on that card, and at Fight when the team is complete
    int columns() const;
    Vec2 fromTop(float drop) const;  // the middle of the sheet, so far down
    void buttonCallBack(int index);
    void fightCallBack();

    BattleType mode = BattleType::Campaign;
    bool fightFollows = false;
    std::optional<ChosenTeam> team;
    ProductData::List dragons;    // in the order of their cards
    WeakPtr<DesignCanvas> sheet;  // all below the top bar, fitted to the window as a whole
    float growth = 0;             // 0 for the shortest sheet, 1 for the longest
    WeakPtr<TableView> table;
    WeakPtr<ImageItem> mainButton;
    ChooseTeamSlot::Row teamSlots;
    std::vector<WeakPtr<Sprite>> pedestals;  // below them
    WeakPtr<Label> frontRowLabel;            // null where fights have no front row
};
