// The market: a full-screen panel with a row of tabs for habitats, dragons, farms and resources. At most one is open. An
// arrow leads the player to the tab that his goal needs; what is sold stands in the tabs' own files.
#pragma once

#include "game/ui/StorePanel.h"
#include "game/ui/TabRow.h"

class MarketPanel : public StorePanel {
public:
    static MarketPanel* sharedManager();     // opens the market when it is closed
    static MarketPanel* getSharedManager();  // null while it is closed
    static MarketPanel* open(int tab);       // by the tab's panel number
    // For who only wants to go to the market: the number of the tab that his goal needs, else that of the dragons.
    static int tabForGoal();
    static void closeIfOpen();
    bool init() override;

    void loadPanel(int number);
    void crossCallBack(MenuItem* sender) override;
    void onClose() override;

private:
    void loadFarmland();
    void loadStoreMenu();
    void guide();

    int currentTab = -1;
    WeakPtr<TabRow> tabMenu;
    WeakPtr<Node> tabContent, arrowSprite, farmland;
};
