// Three boxes in a row, used by the reward chest and the ball game's end screen: the first is free, each
// other one costs a video. A box's prize depends only on how many are already open. Uses design points
// relative to the middle box.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "game/ads/MenuAdsLoading.h"
#include "game/campaign/ChestPrize.h"
#include "game/ui/DesignCanvas.h"

class ChestBoxRow : public Node {
public:
    enum class CallFrom { ballJump = 1, battle = 2, minigame = 3 };
    // Paths of pictures. `glow` rotates behind each box, `stand` is below closed ones; both may be empty.
    struct Look {
        std::string slot, shutBox, openBox, glow{}, stand{};
        MenuAdsLoading::Look videoButton{};
    };
    // Called when a box shows its prize, with the box's position in the window.
    using Opened = std::function<void(const ChestPrize&, Vec2)>;

    // `score` is only for the ball game.
    static ChestBoxRow* create(CallFrom from, int score, Look look, Opened opened) {
        return make<ChestBoxRow>(from, score, std::move(look), std::move(opened));
    }
    bool init(CallFrom from, int score, Look pictures, Opened opened);

    bool isOpening() const { return !boxTapEnabled; }
    // Whether a closed box can still be opened. Before the first advertisement, only the free one can.
    bool canOpenMore() const;
    const std::vector<ChestPrize>& paid() const { return paidPrizes; }

    static void showPrize(Node& slot, const ChestPrize& prize, const std::string& prefix = "");
    static void addBestPrize(DesignCanvas& canvas, Vec2 place);     // the gem and its number
    static void addBestPrizeBar(DesignCanvas& canvas, Vec2 place);  // the same on a bar with a caption

private:
    static constexpr int boxCount = 3;

    void loadAllItems();
    void loadClosedBox(Node& slot, int box);
    void itemsCallback(int box);
    void itemsClaimed(int box);
    void showOpening(int box);

    CallFrom callFrom{};
    Look look;
    Opened whenOpened;
    ChestPrize::Three boxRewards;
    std::vector<ChestPrize> paidPrizes;
    std::optional<ChestPrize> openedBoxes[boxCount];
    bool boxTapEnabled = true;
    WeakPtr<DesignCanvas> boxRow;
    WeakPtr<Sprite> lockIcons[boxCount];
};
