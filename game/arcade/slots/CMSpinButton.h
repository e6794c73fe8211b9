// The slot machine's button. Distinguishes taps from presses of a second or more; its picture shows what
// releasing it will do. The owner decides about spins.
#pragma once

#include <functional>

#include "engine/widget/TouchButton.h"
#include "game/EngineNames.h"

class CMSpinButton : public TouchButton {
public:
    enum class Press { tapped, heldLongEnough, releasedAfterHold, cancelled };
    enum class Mode { plain, withLongPress };  // `plain`: fixed picture, every press is a tap
    using Pressed = std::function<void(Press)>;

    static CMSpinButton* create(Mode mode, Pressed pressed) {
        return make<CMSpinButton>(mode, std::move(pressed));
    }
    bool init(Mode mode, Pressed pressed);

    void setOffersStop(bool stop);  // whether the picture says "stop" while the button isn't pressed

private:
    void buttonCallBack(Step step);
    void callAfterSomeDelay(float);  // called when a press has become a long one
    void showState();

    Mode buttonMode = Mode::plain;
    Pressed whenPressed;
    bool offersStop = false, isTouched = false, longPressReached = false;
    WeakPtr<Node> buttonAnimation;
};
