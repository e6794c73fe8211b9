// The base of the four fight scenes: a full-screen panel with two teams that ends with exactly one result.
// Keeps the screen on and the island paused. The scene stays open below the result screen, which reads the
// reward from it and closes it.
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
    // Stores the damage to a challenge's boss, or 0 after a victory.
    void updateChallenge9Data(bool won) const;

    virtual bool isTimeUp() const { return false; }  // whether the fight was lost because of a countdown

    void setDragonAnimation(FighterAnimation* figure) override;
    bool holdsFiguresAt(int) const override { return true; }

    RunningBattle battle;
    std::shared_ptr<MapData> mapData;
    FighterObjects::List ownedFighters, opponentFighters;
    bool isFightOver = false;
    // Called with the result when the result screen opens.
    std::function<void(bool won)> whenDecided;
    // Called when the fight closes, for a screen that contains it and then closes too.
    std::function<void()> whenClosed;

protected:
    // Creates both teams; the derived scene positions them.
    bool initFight(const std::string& className, float fighterSize = 1);
    // Called when a fighter's animation sequence has ended.
    virtual void onSequenceEnd(FighterObjects& fighter) = 0;
    // Opens the result screen, which immediately stores a victory and its consequences.
    virtual void loadWinLoose(bool won);

    // Only the first call has an effect. The winners cheer for a second before the result screen opens.
    void callWinLoose(bool won);
    // Calls the step later, unless the fight is over by then.
    void after(float seconds, std::function<void()> step);

    WeakPtr<Node> field;  // contains the whole stage, so that it can be shaken
};
