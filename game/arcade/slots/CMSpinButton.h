// The slot machine's button. It tells a tap from a press of a second, and its picture shows what letting go will do.
// It decides nothing about spins.
#pragma once

#include <functional>

#include "engine/widget/TouchButton.h"
#include "game/EngineNames.h"

class CMSpinButton : public TouchButton {
public:
    enum class Press { tapped, heldLongEnough, releasedAfterHold, cancelled };
    enum class Mode { plain, withLongPress };  // a plain one keeps its picture, and any press is a tap
    using Pressed = std::function<void(Press)>;

    static CMSpinButton* create(Mode mode, Pressed pressed) {
        return make<CMSpinButton>(mode, std::move(pressed));
    }
    bool init(Mode mode, Pressed pressed);

    void setOffersStop(bool stop);  // what it says while no finger is on it

private:
    void buttonCallBack(Step step);
    void callAfterSomeDelay(float);
    void showState();

    Mode buttonMode = Mode::plain;
    Pressed whenPressed;
    bool offersStop = false, isTouched = false, longPressReached = false;
    WeakPtr<Node> buttonAnimation;
};
