// The timed work of a placed object: eggs that hatch, a growing crop, a tree that is being cleared. Up to five slots end by
// the wall clock, also while the game is away, and may be finished at once for gems.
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

    // Starts a slot; the start may lie in the past. A work without length is over at the next tick.
    void setTimeProgreesBar(int duration, int startTime, int slot);
    bool isSlotRunning(int slot) const { return slots[slot].active; }
    int secondsLeft(int slot) const { return slots[slot].remaining(); }  // -1 when it doesn't run
    int slotDuration(int slot) const { return slots[slot].duration; }

    // The gems that finish so much time.
    static int calculateInstantBucks(int secondsLeft);
    // Pays them. A player who lacks gems is offered some, and nothing else happens.
    void progressBarInstantCallback(int slot);
    void instantAdsCallBack(int slot);  // opens the speed-up panel
    // The speed-up panel's buttons: gems, or a watched video.
    void instantPanelInstantBtn(int slot) { progressBarInstantCallback(slot); }
    void instantPanelAdsBtn(int slot);

    // Turn a button of the present button bar into a slot's instant finish, or into its clock.
    void populateProgressButton(int buttonIndex, int slot);
    void populateProgressButtonForTimeLeft(int buttonIndex, int slot);

protected:
    // The player has paid for the end of a slot's work: its row must tell so, also after a restart.
    virtual void saveFinished(int /*slot*/) {}

    void removeProgressBar();  // of the slots that don't run
    Node* progressBar(int slot) const { return slots[slot].bar.get(); }
    void forgetInstantButtons();

    bool barsShown = false;    // the kind shows bars over the object
    bool instantDone = false;  // gems have just finished a slot: what it offers is taken at once
    int finishedSlot = 0;      // that ended last, or was finished with gems

private:
    struct Slot {
        bool active = false;
        int duration = 0;      // seconds
        std::int64_t end = 0;  // by the wall clock
        WeakPtr<Node> bar;
        WeakPtr<ProgressBar> fill;
        WeakPtr<Label> timeLabel;               // on the bar
        WeakPtr<Label> priceLabel, clockLabel;  // on the button bar
        int remaining() const;
        float filled() const;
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
