// Offers to finish an object's timed work at once, for gems or a video. The object takes the payment.
#pragma once

#include "game/ui/PopUpWindow.h"

class TimedObject;

class InstantPanel : public PopUpWindow {
public:
    static constexpr int hudZ = 10;

    // Null when the slot isn't running.
    static InstantPanel* create(TimedObject* object, int slot) { return make<InstantPanel>(object, slot); }
    bool init(TimedObject* object, int slot);

private:
    void loadButtons();
    void watchVideo();

    WeakPtr<TimedObject> targetObject;
    int timerSlot = 0;
};
