// The reward chest after a minigame, a battle or a ball game: three boxes, one free and the others for a video each. What
// a box pays depends only on how many are open. Boxes left shut are lost.
#pragma once

#include <vector>

#include "engine/core/Delegate.h"
#include "game/campaign/ChestBoxRow.h"
#include "game/ui/StorePanel.h"

class RewardBar;

class JumpChestPopUpDelegate {
public:
    virtual ~JumpChestPopUpDelegate() = default;
    // The chest has closed. What it has paid is in the save already.
    virtual void JumpChestPopUpDelegateCallBack(const std::vector<ChestPrize>& paid) = 0;
};

class JumpChestPopUp : public StorePanel {
public:
    using CallFrom = ChestBoxRow::CallFrom;
    static constexpr int hudZ = 5;

    // The delegate may be null. Only the ball game has a score.
    static void loadJumpChestPopUp(Delegate<JumpChestPopUpDelegate> delegate, CallFrom from, int score = 0);
    static JumpChestPopUp* create(CallFrom from, int score = 0) { return make<JumpChestPopUp>(from, score); }
    bool init(CallFrom from, int score);

    void onClose() override;

private:
    void onTouchEnded(Touch*, Event*) override {}  // a tap beside the window doesn't close it
    std::string mainPicture(std::string_view name) const;
    void loadWindow();
    void loadBoxReward();
    ChestBoxRow::Look boxLook() const;
    void boxOpened(const ChestPrize& prize, Vec2 world);

    bool isGrand = false;  // the second look of the window
    Delegate<JumpChestPopUpDelegate> delegate;
    WeakPtr<ChestBoxRow> boxes;
    WeakPtr<Node> tapToOpenLabel;
    std::vector<WeakPtr<RewardBar>> bars;  // coins, food, gems
};
