// The entry screen of the minigames: the player chooses a dragon and a game. Its static functions start games
// and store the data that all games share.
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
    static constexpr int defaultDragon = 2808, noDragon = -1;

    static PlayerSelection* create() { return make<PlayerSelection>(); }
    bool init() override;

    // Starts a game. The entry screen stays open, so close it first when calling from there.
    static void loadMinigame(MinigameId id);

    static int getSelectedProductId();
    static int getPlayingProductId();  // the default dragon if none was chosen
    static void setSelectedProductId(int id);
    // Counts won games from 0 to 999, then starts again. Used to time chests, offers and advertisements.
    static int getMinigameProgress();
    static void updateMinigameProgress();
    static bool isShownAtFirstSession();  // whether the end panel has ever been shown
    static void updateShownAtFirstSession();
    static std::string getCountryName();
    // `kinds` must be sorted by level. Returns the unlocked ones first, from the highest level down, then the
    // others.
    static std::vector<DBProductInfo> reorderAllSelectedProduct(std::vector<DBProductInfo> kinds);

    void reloadMinigameTables();

private:
    struct Dragon {
        int id;
        std::string name;
    };

    // Converts design points, measured from the middle of the page's upper edge, into the page's points.
    Vec2 fromTop(float x, float depth) const;
    void loadScrollView();
    void loadTableView();
    void fillDragonCell(DesignCanvas& cell, int index);
    void buttonClicked(int index);
    void loadSelectedProduct();
    void loadConfirmButton();
    void confirmButtonCallBack();  // the play button always starts the tower
    void loadMinigameTable();

    std::vector<Dragon> dragons;
    WeakPtr<Node> page, figures, highlight;
    WeakPtr<CardStrip> dragonTable;
    std::vector<WeakPtr<MinigameTable>> rows;
};
