// The island's main bars: the player's level, coins, food and gems at the top, and the large buttons at the
// bottom. Exists for the whole run, on the HUD. Updated on every change of a resource; coins and food count
// to their new amount.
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
    static void showChanges();    // calls updateScoreBar if the bar exists
    void showStaticFightBtn();    // shows buttons that are unlocked at certain levels
    void showStaticCenterMenu();  // shows "More Games" and "Book" to players who need no guidance
    void hideStaticCenterMenu();
    void calmMoreGamesButton();            // stops the button's animation once its panel was opened
    static void setExclamatoryDisabled();  // removes the market's mark for newly unlocked dragons
    // True during the first battles after a new type of battle was unlocked, if a remote value allows the
    // tag.
    static bool checkNewTagBtnFight();

    // The target of flying resource icons, in world points.
    static Vec2 placeOfResource(int resourceId);

    enum Button {
        market = 1,
        battle = 2,
        book = 3,
        promotedGame = 4,  // currently unused
        moreGames = 5,
        settings = 6,
        camera = 7,  // currently unused
        tournament = 8,
        minigame = 9,
        coins = 10,
        level = 12,
        vip = 13  // currently unused
    };
    Node* buttonOf(Button which) const;  // for the arrow of a goal

private:
    struct Counter {  // an animated amount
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

    WeakPtr<Node> bottomBar, levelButton, gemChip, firstPurchaseTagMenu, fightNewTag, marketBadge,
        moreGamesToys, carving;
    WeakPtr<Menu> tournamentMenu, minigameMenu, centreMenu;
    WeakPtr<Label> levelLabel;
    Counter coinCounter, foodCounter;
};
