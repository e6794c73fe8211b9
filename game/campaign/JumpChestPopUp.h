// The reward chest after a minigame, a battle or a ball game: three boxes, one free and the others for a
// video each. A box's prize depends only on how many are already open. Unopened boxes are lost.
#pragma once

#include <vector>

#include "engine/core/Delegate.h"
#include "game/campaign/ChestBoxRow.h"
#include "game/ui/StorePanel.h"

class RewardBar;

class JumpChestPopUpDelegate {
public:
    virtual ~JumpChestPopUpDelegate() = default;
    // Called when the chest has closed. Its prizes are already saved.
    virtual void JumpChestPopUpDelegateCallBack(const std::vector<ChestPrize>& paid) = 0;
};

class JumpChestPopUp : public StorePanel {
public:
    using CallFrom = ChestBoxRow::CallFrom;
    static constexpr int hudZ = 5;

    // The delegate may be null. `score` is only for the ball game.
    static void loadJumpChestPopUp(Delegate<JumpChestPopUpDelegate> delegate, CallFrom from, int score = 0);
    static JumpChestPopUp* create(CallFrom from, int score = 0) { return make<JumpChestPopUp>(from, score); }
    bool init(CallFrom from, int score);

    void onClose() override;

private:
    void onTouchEnded(Touch*, Event*) override {}  // a tap outside doesn't close it
    std::string designPicture(std::string_view name) const;
    void loadWindow();
    void loadBoxReward();
    ChestBoxRow::Look boxLook() const;
    void boxOpened(const ChestPrize& prize, Vec2 world);

    bool isGrand = false;  // whether it has the alternative design
    Delegate<JumpChestPopUpDelegate> delegate;
    WeakPtr<ChestBoxRow> boxes;
    WeakPtr<Node> tapToOpenLabel;
    std::vector<WeakPtr<RewardBar>> bars;  // for coins, food and gems
};
