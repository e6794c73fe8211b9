// The market: a full-screen panel with tabs for habitats, dragons, farms and resources. There is at most one.
// An arrow points to the tab needed for the current goal. Each tab has its own class.
#pragma once

#include "game/ui/StorePanel.h"
#include "game/ui/TabRow.h"

class MarketPanel : public StorePanel {
public:
    static MarketPanel* sharedManager();     // opens the market when it is closed
    static MarketPanel* getSharedManager();  // null while it is closed
    static MarketPanel* open(int tab);       // `tab` is the tab's panel number
    // The tab to open by default: the one needed for the player's goal, or else that of dragons.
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
