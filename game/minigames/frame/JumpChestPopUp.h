// The reward chest after a minigame, a battle or a ball game: three boxes, one free and the others for a video each. What
// a box pays depends only on how many are open. Boxes left shut are lost.
#pragma once

#include <optional>
#include <vector>

#include "engine/core/Delegate.h"
#include "game/minigames/frame/ChestPrize.h"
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
    enum class CallFrom { ballJump = 1, battle = 2, minigame = 3 };
    static constexpr int hudZ = 5;

    // The delegate may be null. Only the ball game has a score.
    static void loadJumpChestPopUp(Delegate<JumpChestPopUpDelegate> delegate, CallFrom from, int score = 0);
    static JumpChestPopUp* create(CallFrom from, int score = 0) { return make<JumpChestPopUp>(from, score); }
    using StorePanel::init;
    virtual bool init(CallFrom from, int score);

    void onClose() override;

private:
    static constexpr int boxCount = 3;

    void onTouchEnded(Touch*, Event*) override {}  // a tap beside the window doesn't close it
    std::string mainPicture(std::string_view name) const;
    void loadWindow();
    void loadBoxReward();
    void loadBoxRewardVariant();
    void loadAllItems();
    void loadClosedBox(Node& slot, int box);
    void loadOpenBox(Node& slot, const ChestPrize& prize);
    Vec2 getItemPosition(int box) const;

    void itemsCallback(int box);
    void watchAds(int box);
    void itemsClaimed(int box);
    void report(const ChestPrize& prize) const;
    void showOpening(int box);

    CallFrom callFrom{};
    bool isGrand = false;  // the second look of the window
    bool inputEnabled = true;
    ChestPrize::Three prizes;
    std::vector<ChestPrize> paid;
    std::optional<ChestPrize> boxes[boxCount];  // empty while shut
    Delegate<JumpChestPopUpDelegate> delegate;
    WeakPtr<Node> boxContainer, tapToOpenLabel;
    WeakPtr<Sprite> lockIcons[boxCount];
    std::vector<WeakPtr<RewardBar>> bars;  // coins, food, gems
};
