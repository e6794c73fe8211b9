// The layer above the island that stays for the whole run: the resource bar, the bar of the selected object, a few buttons
// of its own, and every panel, minigame and fight.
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
    static engine::Scene* createScene();  // the HUD alone, without an island
    static GameHud* current();            // null before there is an island
    bool init() override;
    void onEnter() override;

    // What the HUD's own buttons do. No button has slots, dailyTasks, luckyGifts or rewardWheel at present.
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
    static bool canPaintNumbersGameShow();  // nothing on the island leads to the colouring game yet

    void resetScoreBar();  // a selection or a move has ended

    static void loadDailyBonus();     // what a grown player finds here: rewards, shortcuts
    void freeRewardsAnimationShow();  // the button blinks while the player's keys are complete
    void loadAdButton();              // the free-gems button, beside the watch-video icon on the island
    void removeAdButton();
    static void jigsawButtonCallBack();
    void arrowShower();  // a hand leads new players to their battles

    // The player looks at his island alone. A touch on it, or the cross, brings the HUD back.
    static void hideGameHud();
    static void showGameHud();
    static void captureScreenShot();  // takes a photo of the island and asks whether to keep it
    static void checkNotification(int id, const std::string& text);

private:
    void callAfterLoad();
    void callAfterSomeTimes(float);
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
