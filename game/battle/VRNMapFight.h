// An endless sparring match on the hub's stage: up to three of the player's dragons against one opponent of
// the next battle. A defeated side is replaced. The match has no result and isn't reported, but it overwrites
// the opponents in the save.
//
// The origin is the stage's centre, in window points.
#pragma once

#include <optional>

#include "game/battle/AutoTurns.h"
#include "game/battle/PlainHit.h"

class VRNMapFight : public Node, public FighterAnimationHolder {
public:
    // `stageGrowth`: the stage's height relative to its planned one.
    static VRNMapFight* create(float stageGrowth) { return make<VRNMapFight>(stageGrowth); }
    bool init(float stageGrowth);

    void setDragonAnimation(FighterAnimation* figure) override;
    bool holdsFiguresAt(int) const override { return true; }

    // The direction between two points in degrees, counterclockwise from the right: above 0, up to 360.
    // Currently not used.
    static float pointPairToBearingDegrees(Vec2 from, Vec2 to);

private:
    void startMapAutoBattle();
    void refreshOwnedFighter();
    void refreshOpponentFighter();
    void refreshStartFight();
    void setNextFighterForFight();
    void startFight(const Attack& attack);
    void after(float seconds, PlainHit::Step step);

    float spread = 1;  // factor for vertical distances; above 1 on a taller stage
    WeakPtr<Node> field;
    FighterObjects::List ownedFighters, opponentFighters;
    std::optional<AutoTurns> turns;
    PlainHit plainHit{[this](float seconds, PlainHit::Step step) { after(seconds, std::move(step)); }};
};
