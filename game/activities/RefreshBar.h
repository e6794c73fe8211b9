// The bar below a board that is renewed after some time: shows the countdown and offers to renew the board
// immediately for gems. Hidden while no event is running.
#pragma once

#include <functional>
#include <string>

#include "game/data/StoredTimer.h"
#include "game/ui/DesignCanvas.h"

class CountdownLabel;

class RefreshBar : public DesignCanvas {
public:
    static constexpr int price = 100;

    struct Board {
        StoredTimer event;
        std::string plate, button;          // pictures
        std::string alertTitle, shortage;   // texts
        std::string logName, refreshEvent;  // for the reports
        std::function<bool()> isBusy;       // the board isn't renewed while this returns true
        std::function<void()> reset;        // resets the board; called in a transaction
        std::function<void()> showNewBoard;
    };

    static RefreshBar* create(Board board) { return make<RefreshBar>(std::move(board)); }
    bool init(Board board);

    void updateCountdown();  // call it after starting or clearing the event's timer
    void offer();            // asks whether the player wants to pay for a new board

private:
    void buy();
    void endEvent(float = 0);
    void showNewBoard();

    Board board;
    WeakPtr<CountdownLabel> clock;
};
