// A round button for use with the joystick. The game reads its value every frame; it has no callback and no
// pictures (see TouchPadButtonSkin).
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class TouchPadButton : public Node {
public:
    // When the value is true: briefly after each press, while pressed, or from one press to the next.
    enum class Kind { pulse, holdable, toggleable };

    static TouchPadButton* create(Kind kind) { return make<TouchPadButton>(kind); }
    bool init(Kind kind);

    bool getValue() const { return value; }
    bool isActive() const { return active; }

    bool status = true;                        // false shows it disabled
    float radius = 32, rateLimit = 1 / 120.f;  // rateLimit: length of a pulse in seconds

private:
    bool isUnder(const Touch& touch) const { return toNode(touch.location()).length() < radius; }
    bool press(const Touch& touch);
    void letGo();
    void limiter(float) { value = active = false; }

    Kind kind = Kind::pulse;
    bool value = false, active = false;
};
