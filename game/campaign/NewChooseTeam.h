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
    // Whether the player has enough dragons to fight. If not, a hand shows the close button, which leads to the island.
    bool ownsTeam() const;
    // Whether a hand also shows the fight button, because the player is new or was sent here by a goal.
    bool isGuided() const;
    // Returns the index of the dragon that the hand points to: the strongest one outside the team or, if the team
    // is full, the weakest member, so that the strongest one can take its place. Returns -1 when no fight follows, or
    // when the team is already good.
    int cardToTap() const;
    // Shows a hand outside the list: on the arrow that leads to that card, or on Fight when there is no such card.
    void showHand();
    int sideOf(int card) const;  // -1 or 1 when the card is to the left or right of the visible ones, else 0
    int columns() const;
    Vec2 fromTop(float drop) const;  // a point this far below the sheet's upper edge, in its middle
    void buttonCallBack(int index);
    void fightCallBack();

    BattleType mode = BattleType::Campaign;
    bool fightFollows = false;
    std::optional<ChosenTeam> team;
    ProductData::List dragons;     // in card order
    std::vector<float> strengths;  // of these dragons against the opponents; empty when no fight follows
    WeakPtr<DesignCanvas> sheet;   // everything below the top bar, scaled to the window
    float growth = 0;              // 0 for the shortest sheet, 1 for the longest
    WeakPtr<TableView> table;
    WeakPtr<ImageItem> mainButton, leftArrow, rightArrow;  // the arrows are null when all cards are visible
    ChooseTeamSlot::Row teamSlots;
    std::vector<WeakPtr<Sprite>> pedestals;  // below the dragons
    WeakPtr<Label> frontRowLabel;            // null if fights of this mode have no front row
    WeakPtr<Label> fullTeamNotice;
};
