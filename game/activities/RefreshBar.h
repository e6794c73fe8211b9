// The plate at the foot of a board that is laid anew after some time: it counts down to that, and offers it at once for
// gems. Hidden while no event runs.
#pragma once

#include <functional>
#include <string>

#include "game/data/StoredTimer.h"
#include "game/ui/DesignCanvas.h"

class CountdownLabel;

class RefreshBar : public DesignCanvas {
public:
    static constexpr int price = 100;

    struct Terms {
        StoredTimer event;
        std::string plate, button;          // pictures
        std::string alertTitle, shortage;   // texts
        std::string logName, refreshEvent;  // for the reports
        std::function<bool()> isBusy;       // nothing is laid anew meanwhile
        std::function<void()> reset;        // the writes
        std::function<void()> showNewBoard;
    };

    static RefreshBar* create(Terms terms) { return make<RefreshBar>(std::move(terms)); }
    bool init(Terms terms);

    void follow();  // the event's timer, after it was started or cleared
    void offer();

private:
    void buy();
    void endEvent(float = 0);
    void showNewBoard();

    Terms terms;
    WeakPtr<CountdownLabel> clock;
};
