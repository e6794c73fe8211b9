// The layer above the island, which exists for the whole run: the resource bar, the selected object's button
// bar, some buttons, and all panels, minigames and battles.
#pragma once

#include <string>
#include <string_view>

#include "engine/widget/Menu.h"
#include "game/EngineNames.h"

namespace engine {
class Scene;
}

class GameHud : public Node {
public:
    static GameHud* create();
    static engine::Scene* createScene();  // a scene with only the HUD, without an island
    static GameHud* current();            // null before the island exists
    bool init() override;
    void onEnter() override;

    // The HUD's own buttons. Currently unused: slots, dailyTasks, luckyGifts and rewardWheel.
    enum class Button {
        packs,
        slots,
        freeGems,
        keyChests,
        ballJump,
        fusion,
        dailyTasks,
        luckyGifts,
        rewardWheel,
        shortcuts
    };
    static void staticButtonCallBack(Button which);
    static bool canPaintNumbersGameShow();  // whether to offer the colouring game; currently unused

    void resetScoreBar();  // removes the object's button bar; called when a selection or a move ends

    static void loadDailyBonus();     // adds the buttons of gifts, free keys and shortcuts
    void freeRewardsAnimationShow();  // the free-keys button pulses while the player has all keys
    void loadAdButton();  // adds the free-gems button; called when the island shows its watch-video icon
    void removeAdButton();
    static void jigsawButtonCallBack();
    void arrowShower();  // for new players: opens the battles and shows a pointing hand

    // Hides the HUD so that only the island is visible. A touch on the island, or the cross, shows it again.
    static void hideGameHud();
    static void showGameHud();
    static void captureScreenShot();  // takes a photo of the island and asks whether to save it
    // Reports the notification from which the player has opened the game.
    static void checkNotification(int id, const std::string& text);

private:
    void callAfterLoad();
    void callAfterSomeTimes(float);  // a second later: opens the jigsaw and adds the gift buttons
    void loadStaticButton();
    void loadPackChestButton();
    void loadFreeRewardsButton();
    void loadFusionButton();
    void loadExpandButton();
    static ImageItem* makeButton(std::string_view picture, float scale, Button which);
    static void openFreeGems();

    bool isLoaded = false;
    WeakPtr<Menu> freeGemsMenu, freeRewardsMenu, expandMenu;
    WeakPtr<ImageItem> freeRewardsButton;
};
