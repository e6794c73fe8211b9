// The base of the four fight scenes: a full-screen panel with two teams, which ends with exactly one result. It keeps
// the screen awake and the island still, and stays below the result screen, which asks it for the reward and closes it.
#pragma once

#include <functional>
#include <memory>
#include <string>

#include "game/battle/FighterObjects.h"
#include "game/battle/RunningBattle.h"
#include "game/ui/StorePanel.h"

class FightScene : public StorePanel, public FighterAnimationHolder {
public:
    explicit FightScene(FightKind kind);
    void onClose() override;

    ResourceList resourcesRewardAmount() const { return battle.resourcesRewardAmount(); }
    // Remembers how far the boss of a challenge was beaten.
    void updateChallenge9Data(bool won) const;

    virtual bool isTimeUp() const { return false; }  // lost to a countdown

    void setDragonAnimation(FighterAnimation* figure) override;
    bool holdsFiguresAt(int) const override { return true; }

    RunningBattle battle;
    std::shared_ptr<MapData> mapData;
    FighterObjects::List ownedFighters, opponentFighters;
    bool isFightOver = false;
    // Hears the result as the result screen opens.
    std::function<void(bool won)> whenDecided;
    // For a screen that holds the fight and goes with it.
    std::function<void()> whenClosed;

protected:
    // Makes both teams, which the scene then places.
    bool initFight(const std::string& className, float fighterSize = 1);
    // The sequence that the scene gave this fighter is over.
    virtual void onSequenceEnd(FighterObjects& fighter) = 0;
    // Opens the result screen, which at once stores a victory with all that follows from it.
    virtual void loadWinLoose(bool won);

    // Only the first call counts. The winners cheer for a second before the result screen opens.
    void callWinLoose(bool won);
    // Nothing of this kind runs once the fight is over.
    void after(float seconds, std::function<void()> step);

    WeakPtr<Node> field;  // holds the stage and all that stands on it, so that it can shake
};
