// Ends one running work of an object on the island at once, for gems or for a video. The object does the paying.
#pragma once

#include "game/ui/PopUpWindow.h"

class TimedObject;

class InstantPanel : public PopUpWindow {
public:
    static constexpr int onHud = 10;

    // Null unless that slot runs.
    static InstantPanel* create(TimedObject* object, int slot) { return make<InstantPanel>(object, slot); }
    bool init(TimedObject* object, int slot);

private:
    void loadButtons();
    void watchVideo();

    WeakPtr<TimedObject> targetObject;
    int timerSlot = 0;
};
