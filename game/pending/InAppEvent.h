// The timed offers of the store, not built yet.
#pragma once

class InAppEvent {
public:
    static InAppEvent* createWithId(int /*offerId*/) { return nullptr; }
    static void restoreTankInAppEvent() {}
};
