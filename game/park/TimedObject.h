// Timed work of a placed object: hatching eggs, a growing crop, the removal of a tree. Up to five slots that
// end by wall-clock time, even while the game is closed, and can be finished at once for gems.
#pragma once

#include <array>
#include <cstdint>
#include <string>

#include "game/park/ButtonFaces.h"
#include "game/park/PlacedNode.h"

namespace engine {
class Label;
class ProgressBar;
}  // namespace engine

class TimedObject : public PlacedNode, public ButtonFaces {
public:
    static constexpr int slotCount = 5;

    // Starts a slot; the start may be in the past. Without a duration it ends at the next tick.
    void setTimeProgreesBar(int duration, int startTime, int slot);
    bool isSlotRunning(int slot) const { return slots[slot].active; }
    int secondsLeft(int slot) const { return slots[slot].remaining(); }  // -1 when it isn't running
    int slotDuration(int slot) const { return slots[slot].duration; }

    // The price in gems for finishing at once with this time left.
    static int calculateInstantBucks(int secondsLeft);
    // Pays the price and finishes the slot. A player without enough gems is offered some.
    void progressBarInstantCallback(int slot);
    void instantAdsCallBack(int slot);  // opens the speed-up panel; currently unused
    // Handlers of the speed-up panel's buttons: gems, or a watched video.
    void instantPanelInstantBtn(int slot) { progressBarInstantCallback(slot); }
    void instantPanelAdsBtn(int slot);

    // Show a slot's finish price and time left, or only the time left, on a button of the current bar.
    void populateProgressButton(int buttonIndex, int slot);
    void populateProgressButtonForTimeLeft(int buttonIndex, int slot);

protected:
    // Called in the payment's transaction: must store that the slot's work is finished.
    virtual void saveFinished(int /*slot*/) {}

    void removeProgressBar();  // removes the bars of slots that aren't running
    Node* progressBar(int slot) const { return slots[slot].bar.get(); }
    void forgetInstantButtons();

    bool barsShown = false;    // whether bars are shown above the object
    bool instantDone = false;  // a slot was just finished with gems, so its result is collected at once
    int finishedSlot = 0;      // the slot that ended last or was finished with gems

private:
    struct Slot {
        bool active = false;
        int duration = 0;      // seconds
        std::int64_t end = 0;  // in wall-clock time
        WeakPtr<Node> bar;
        WeakPtr<ProgressBar> fill;
        WeakPtr<Label> timeLabel;               // on the progress bar
        WeakPtr<Label> priceLabel, clockLabel;  // on the button bar
        int remaining() const;
        float percentDone() const;
    };

    void loadProgressBar(Slot& slot);
    void updateTimeProgressBar(float);
    void showTime(Slot& slot);
    void endSlot(int index);
    void progressBarFinish(int slot);
    bool isAnySlotRunning() const;

    std::array<Slot, slotCount> slots;
    bool instantButtonsShown = false;
};
