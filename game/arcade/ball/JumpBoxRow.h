// The three boxes that the ball game's end screen may offer: one is free, each other costs a video. What a box pays depends
// only on how many are open.
#pragma once

#include <functional>
#include <optional>

#include "game/minigames/frame/ChestPrize.h"
#include "game/ui/DesignCanvas.h"

class JumpBoxRow : public Node {
public:
    // Called when a box shows what it has paid, with its place in the world.
    using Opened = std::function<void(const ChestPrize&, Vec2)>;

    static JumpBoxRow* create(Opened opened) { return make<JumpBoxRow>(std::move(opened)); }
    using Node::init;
    virtual bool init(Opened opened);

    bool isOpening() const { return !boxTapEnabled; }
    static void showPrize(Node& slot, const ChestPrize& prize, const std::string& prefix = "");

private:
    static constexpr int boxCount = 3;

    void loadBoxReward();
    void loadAllItems();
    void loadClosedBox(Node& slot, int box);
    void itemsCallback(int box);
    void itemsClaimed(int box);
    void showOpening(int box);

    Opened whenOpened;
    ChestPrize::Three boxRewards;
    std::optional<ChestPrize> openedBoxes[boxCount];
    size_t taken = 0;
    bool boxTapEnabled = true;
    WeakPtr<DesignCanvas> boxRow;
    WeakPtr<Sprite> lockIcons[boxCount];
};
