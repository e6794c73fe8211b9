// The slot machine's body with its three reels. It shows a result that is drawn and paid already: the reels run and stop
// on it from left to right. Its place is the middle of the body.
#pragma once

#include <array>
#include <functional>

#include "game/arcade/slots/SlotResult.h"
#include "game/ui/DesignCanvas.h"

class CMSlotMachine : public DesignCanvas {
public:
    using Stopped = std::function<void(int reels)>;  // how many stand now

    static CMSlotMachine* create(bool newItems, Stopped stopped) {
        return make<CMSlotMachine>(newItems, std::move(stopped));
    }
    bool init(bool newItems, Stopped stopped);
    void update(float seconds) override;

    void spinHandler(const SlotResult& result);  // only while all reels stand
    bool isStanding() const { return standing == SlotResult::reelCount; }
    SlotResult shownResult() const;  // what stands on the pay line

private:
    struct Reel {
        WeakPtr<Node> container;
        WeakPtr<Sprite> sharpStrip, blurStrip;
        float y = 0, targetY = 0;  // y: where the last tick has put it; the picture glides after
        int lapsLeft = 0;
        bool stopping = true;
    };

    void loop1(float);
    void tick(Reel& reel, const Reel* before);
    void stop(Reel& reel);
    static void setBlurred(Reel& reel, bool blurred);

    std::array<Reel, SlotResult::reelCount> reels;
    Stopped whenStopped;
    int standing = SlotResult::reelCount;
    float sinceTick = 0;
};
