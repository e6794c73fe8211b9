// The player's level, coins, food and gems along the upper edge of the island, and the big buttons along the lower one.
// One for the whole run, on the HUD. Every change of a resource refreshes it; coins and food count to their new amount.
#pragma once

#include <memory>
#include <string_view>

#include "engine/widget/Menu.h"
#include "game/EngineNames.h"
#include "game/ui/CountUp.h"

class PLOMScoreBar : public Node {
public:
    static PLOMScoreBar* sharedManager();
    bool init() override;

    void updateScoreBar();
    static void showChanges();    // the same where nobody knows whether there is a screen yet
    void showStaticFightBtn();    // buttons that open at some level
    void showStaticCenterMenu();  // in sight for players who need no guidance
    void hideStaticCenterMenu();
    void calmMoreGamesButton();  // it has been seen, and wiggles no more
    static void setExclamatoryDisabled();
    // The first battles after a new kind of battle has opened.
    static bool checkNewTagBtnFight();

    // Where flying icons of a resource land, in world points.
    static Vec2 placeOfResource(int resourceId);

    enum Button {
        market = 1,
        battle = 2,
        book = 3,
        promotedGame = 4,  // no button has it at present
        moreGames = 5,
        settings = 6,
        camera = 7,  // nor this
        tournament = 8,
        minigame = 9,
        coins = 10,
        level = 12,
        vip = 13  // nor this
    };
    Node* buttonOf(Button which) const;  // for the arrow of a goal

private:
    struct Counter {  // a chip that counts
        WeakPtr<Node> chip;
        std::unique_ptr<CountUp> count;
    };

    void loadBottomBar(std::string_view picture);
    void loadScoreBar();
    void loadLevelButton();
    void loadFirstPurchaseTag();
    void loadSettingsButton();
    void loadStaticButton();
    void loadStaticCenterMenu();
    Node* addChip(int resource, float x, float y);
    void refresh(Counter& counter, int resource);

    ImageItem* makeButton(Button which, std::string_view picture, float scale);
    Menu* place(ImageItem* button, Vec2 position);
    void pressed(Button which);
    void showTournament();

    WeakPtr<Node> bottomBar, strip, levelButton, gemChip, firstPurchaseTagMenu, fightNewTag, marketBadge,
        moreGamesToys, carving;
    WeakPtr<Menu> tournamentMenu, minigameMenu, centreMenu;
    WeakPtr<Label> levelLabel;
    Counter coinCounter, foodCounter;
};
