// The battle hub, opened by the HUD's battle button: the player's dragons spar in front of the next battle's
// background, with the idle reward below them. At the bottom are the buttons "Level Up", "Next Battle" and
// "Summon", later a banner for each mode. The hub keeps no state between openings, and closes before it opens
// another screen.
#pragma once

#include <map>

#include "game/app/BattleType.h"
#include "game/data/MapData.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class SimAutoReward;

class VRNMap : public StorePanel {
public:
    // Null while another one is open.
    static VRNMap* create() { return findOpen<VRNMap>() ? nullptr : make<VRNMap>(); }
    static engine::Scene* createScene();  // the hub on its own HUD, without an island
    bool init() override;
    void crossCallBack(MenuItem* sender) override;
    void onClose() override;

    void updateScoreBar();
    Vec2 resourceIconPosition(int resource) const;  // position of the coin or food icon, in world points
    void setGoalTutorial();                         // shows the arrow of a goal that can be reached from here
    void GoalChecker();                             // shows the hand of the first tutorial steps
    // Points to the close button, because the tutorial continues on the island.
    void showWayOut();

    // Pauses the sparring of the open hub, or resumes it unless a panel covers it.
    static void setVRNMapVisible(bool visible);
    static bool checkGameHudChild();  // whether no other panel covers the hub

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
    int currentBattle() const;  // the number of battles won plus one; 0 without map data

    MapData::Pointer mapData;  // the first campaign's current map
    bool hasBanners = false;
    float stageTop = 0;  // y of the stage's upper edge on the canvas; larger in tall windows
    // Everything below the top bar, scaled to the window; the origin is the stage's centre.
    WeakPtr<DesignCanvas> canvas;
    WeakPtr<Node> stage, sparring, goalArrow;
    WeakPtr<SimAutoReward> idleReward;
    WeakPtr<ImageItem> battleButton, levelUpButton, summonButton;
    std::map<int, WeakPtr<Node>> bars;  // for each resource
};
