// The entry screen of the minigames: the player chooses the dragon that plays, and a game. Its static side starts every
// game and keeps what all games share.
#pragma once

#include <string>
#include <vector>

#include "game/minigames/frame/MinigameId.h"
#include "game/ui/StorePanel.h"

class CardStrip;
class DesignCanvas;
class MinigameTable;
class DBProductInfo;

class PlayerSelection : public StorePanel {
public:
    static constexpr int firstDragon = 2808, noDragon = -1;

    static PlayerSelection* create() { return make<PlayerSelection>(); }
    bool init() override;

    // Leaves the entry screen open; whoever comes from it closes it first.
    static void loadMinigame(MinigameId id);

    static int getSelectedProductId();
    static int getPlayingProductId();  // the first dragon when none is chosen
    static void setSelectedProductId(int id);
    // Counts the won games from 0 to 999 and round again. Chests, offers and advertisements are paced by it.
    static int getMinigameProgress();
    static void updateMinigameProgress();
    static bool isShownAtFirstSession();
    static void updateShownAtFirstSession();
    static std::string getCountryName();
    // Of kinds in ascending level: those that the player's level has opened, the newest first, then those to come.
    static std::vector<DBProductInfo> reorderAllSelectedProduct(std::vector<DBProductInfo> kinds);

    void reloadMinigameTables();

private:
    struct Dragon {
        int id;
        std::string name;
    };

    Vec2 fromTop(float x, float depth) const;  // a place of the page, from the middle of its upper edge
    void loadScrollView();
    void loadTableView();
    void fillDragonCell(DesignCanvas& cell, int index);
    void buttonClicked(int index);
    void loadSelectedProduct();
    void loadConfirmButton();
    void confirmButtonCallBack();
    void loadMinigameTable();

    std::vector<Dragon> dragons;
    WeakPtr<Node> page, figures, highlight;
    WeakPtr<CardStrip> dragonTable;
    std::vector<WeakPtr<MinigameTable>> rows;
};
