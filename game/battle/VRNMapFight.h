// The sparring that runs without end on the hub's stage: up to three of the player's dragons against one opponent of the
// next battle. A beaten side is drawn anew. Nothing is won, lost or reported; it only rewrites the opponents in the save.
//
// Its origin is the middle of the stage, and it counts in points of the window.
#pragma once

#include <optional>

#include "game/battle/AutoTurns.h"
#include "game/battle/PlainHit.h"

class VRNMapFight : public Node, public FighterAnimationHolder {
public:
    // `stageGrowth`: how many times higher than planned the stage is.
    static VRNMapFight* create(float stageGrowth) { return make<VRNMapFight>(stageGrowth); }
    bool init(float stageGrowth);

    void setDragonAnimation(FighterAnimation* figure) override;
    bool holdsFiguresAt(int) const override { return true; }

    // The direction from one point to another, counterclockwise from the right: above 0, up to 360.
    static float pointPairToBearingDegrees(Vec2 from, Vec2 to);

private:
    void startMapAutoBattle();
    void refreshOwnedFighter();
    void refreshOpponentFighter();
    void refreshStartFight();
    void setNextFighterForFight();
    void startFight(const Attack& attack);
    void after(float seconds, PlainHit::Step step);

    float spread = 1;
    WeakPtr<Node> field;
    FighterObjects::List ownedFighters, opponentFighters;
    std::optional<AutoTurns> turns;
    PlainHit plainHit{[this](float seconds, PlainHit::Step step) { after(seconds, std::move(step)); }};
};
