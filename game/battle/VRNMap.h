// The battle hub behind the HUD's battle button: the player's dragons spar on the ground of the next battle, the idle reward
// lies at their feet, and below are the ways to the battles: three buttons at first, later a banner for each mode. It keeps
// nothing between openings, and closes before it opens another screen.
#pragma once

#include <map>

#include "game/app/BattleType.h"
#include "game/data/MapData.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class SimAutoReward;

class VRNMap : public StorePanel {
public:
    // Null while one is open.
    static VRNMap* create() { return findOpen<VRNMap>() ? nullptr : make<VRNMap>(); }
    static engine::Scene* createScene();  // the hub on a HUD of its own, without an island
    bool init() override;
    void crossCallBack(MenuItem* sender) override;
    void onClose() override;

    void updateScoreBar();
    Vec2 barOf(int resource) const;  // of coins or food, in the world
    void setGoalTutorial();          // the arrow of a goal that is reached from here
    void GoalChecker();              // the hand of the first lessons
    void showWayOut();               // the tutorial goes on on the island

    // Stops the sparring of the open hub, or starts it again unless a panel covers it.
    static void setVRNMapVisible(bool visible);
    static bool checkGameHudChild();

private:
    void loadWindow();
    void loadScoreBar();
    void loadMapFight();
    void loadAutoRewardPanel();
    void reloadVRNMapFight();
    void removeVRNMapFight();
    void loadMainMenu();
    void loadAvailableFightView();
    void onTouchEnded(Touch* touch, Event*) override;

    void buttonClicked(BattleType mode);
    void openCampaign();
    void openWar();
    void startBattle();
    void leaveFor(int panel, const char* event, const char* sound);
    bool isCampaignWon() const;
    int currentBattle() const;  // one more than those that are won; 0 without a record

    MapData::Pointer record;
    bool hasBanners = false;
    float stageTop = 0;  // above its middle; a tall window shows more of it
    // All below the top bar, fitted to the window; its origin is the stage's middle.
    WeakPtr<DesignCanvas> canvas;
    WeakPtr<Node> stage, sparring, goalArrow;
    WeakPtr<SimAutoReward> idleReward;
    WeakPtr<ImageItem> battleButton, levelUpButton, summonButton;
    std::map<int, WeakPtr<Node>> bars;  // by resource
};
