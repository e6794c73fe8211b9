// The layer above the island that stays for the whole run: the resource bar, the bar of the selected object, a few buttons
// of its own, and every panel, minigame and fight.
#pragma once

#include <string>
#include <string_view>

#include "engine/widget/Menu.h"
#include "game/EngineNames.h"

class GameHud : public Node {
public:
    static GameHud* create();
    static GameHud* current();  // null before there is an island
    bool init() override;

    // Opens a panel by its number (StorePanels.h). A number that is not built yet says so on the screen.
    static void loadStorePanel(int index);
    // The class that opened last, for crash reports. Also from the start-up worker.
    static void updateUserInfo(const std::string& className);

    void resetScoreBar();  // a selection or a move has ended

    static void loadDailyBonus();
    void loadAdButton();  // the free-gems button, beside the watch-video icon on the island
    void removeAdButton();
    void closeExpandMenu();

    static void showGameHud();  // ends the screenshot mode
    static void checkNotification(int id, const std::string& text);

private:
    void callAfterLoad();
    void callAfterSomeTimes(float);
    void loadStaticButton();
    ImageItem* addButton(std::string_view picture, float scale, std::function<void()> pressed);
    void openPackChestOffer();
    void openFreeGems();

    WeakPtr<Menu> freeGemsMenu, freeRewardsMenu;
};
