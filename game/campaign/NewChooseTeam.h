// "Choose Your Team", opened before every fight. The caller must have prepared the battle and its opponents.
// The player fills the team; the Fight button then takes the stamina and opens the mode's fight scene.
// Without a battle (panel 5) it only edits the team.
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
    void showFighterSeriel();  // adds the battle's name and the stage with the team's places
    void loadOwnedList();      // shows the team in its places
    void markFrontRow();
    void loadTableView();
    void loadMainButton();
    bool isGuided() const;  // whether a hand guides a new player, or one sent here by a goal
    // Returns the index of the dragon that the hand points to; -1 when there is none. After a tap on a dragon
    // while the team is full, the hand points to the weakest member, then to that dragon. With guidance, it
    // also points to dragons that make the team stronger.
    int cardToTap() const;
    // Points to that dragon's card, or to Fight when the team is ready. `scrolls` makes the card visible.
    void showHand(bool scrolls = true);
    int columns() const;
    Vec2 fromTop(float drop) const;  // a point this far below the sheet's upper edge, in its middle
    void buttonCallBack(int index);
    void fightCallBack();

    BattleType mode = BattleType::Campaign;
    bool fightFollows = false;
    std::optional<ChosenTeam> team;
    ProductData::List dragons;    // in card order
    WeakPtr<DesignCanvas> sheet;  // everything below the top bar, scaled to the window
    float growth = 0;             // 0 for the shortest sheet, 1 for the longest
    WeakPtr<TableView> table;
    WeakPtr<ImageItem> mainButton;
    ChooseTeamSlot::Row teamSlots;
    std::vector<WeakPtr<Sprite>> pedestals;  // below the dragons
    WeakPtr<Label> frontRowLabel;            // null if fights of this mode have no front row
    WeakPtr<Label> fullTeamNotice;
    int wantedCard = -1;  // the dragon tapped while the team was full; -1 when another has joined since
};
