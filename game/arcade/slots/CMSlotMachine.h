// The slot machine with its three reels. Animates a result that is already determined and paid: the reels
// stop at it from left to right. Anchored at its centre.
#pragma once

#include <array>
#include <functional>

#include "game/arcade/slots/SlotResult.h"
#include "game/ui/DesignCanvas.h"

class CMSlotMachine : public DesignCanvas {
public:
    using Stopped = std::function<void(int reels)>;  // `reels`: how many have stopped so far

    static CMSlotMachine* create(bool newItems, Stopped stopped) {
        return make<CMSlotMachine>(newItems, std::move(stopped));
    }
    bool init(bool newItems, Stopped stopped);
    void update(float seconds) override;

    void spinHandler(const SlotResult& result);  // allowed only while all reels are stopped
    bool isStopped() const { return stoppedReels == SlotResult::reelCount; }
    SlotResult shownResult() const;  // the symbols on the pay line

private:
    struct Reel {
        WeakPtr<Node> container;
        WeakPtr<Sprite> sharpStrip, blurStrip;
        float y = 0, targetY = 0;  // `y`: position after the last tick, to which the picture moves smoothly
        int lapsLeft = 0;
        bool stopping = true;  // from its landing until the next spin
    };

    void loop1(float);  // moves the turning reels by a tick
    void tick(Reel& reel, const Reel* previous);
    void stop(Reel& reel);
    static void setBlurred(Reel& reel, bool blurred);

    std::array<Reel, SlotResult::reelCount> reels;
    Stopped whenStopped;
    int stoppedReels = SlotResult::reelCount;
    float sinceTick = 0;
};
