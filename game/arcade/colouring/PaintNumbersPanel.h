// The list of the colouring game's pictures, each with the player's progress. A tap opens the SketchPanel,
// which opens a new list when it closes.
#pragma once

#include "engine/widget/TableView.h"
#include "game/ui/StorePanel.h"

class PaintNumbersPanel : public StorePanel, public TableViewDataSource {
public:
    enum class State { neverListed = 0, open = 1, rewarded = 2 };

    static PaintNumbersPanel* create() { return make<PaintNumbersPanel>(); }
    bool init() override;
    void onClose() override;
    void removePaintNumbersPanel();  // closes the list and keeps the scroll position for the next one

    static State getState(int pictureId);
    static void setState(int pictureId, State state);
    static void showAlert(std::string_view text);  // a short message; replaces the previous one

    // Currently unused: all pictures are unlocked.
    void btnUnlockCallBack(std::ptrdiff_t index);
    // Stored in the settings; nothing depends on them.
    static int getLevel();
    static void setLevel(int level);
    static int getGem();
    static void setGem(int gems);

    std::ptrdiff_t numberOfCellsInTableView(TableView*) override;
    Size cellSizeForTable(TableView*) override;
    TableViewCell* tableCellAtIndex(TableView* table, std::ptrdiff_t index) override;

private:
    static void loadUpdatedData();  // marks pictures that are listed for the first time as open
    Size getTableViewContentSize() const;
    void loadTableView();
    void btnBuyCallBack(int pictureId);  // opens the picture

    WeakPtr<TableView> tableView;
    bool keepsOffset = false;
};
