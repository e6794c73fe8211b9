// The eat-and-grow arena: joystick, target and hint stay fixed in front of the scrolling field.
#pragma once

#include "game/minigames/frame/Minigame.h"

class DragonEvolution;
class TouchJoystick;

class DragonEvolutionMainNode : public Minigame {
public:
    static DragonEvolutionMainNode* create() { return make<DragonEvolutionMainNode>(); }
    bool init() override;

private:
    void loadJoystick();
    void loadLevelInfo();
    void loadTutorial();
    void fixedUpdate(float seconds);
    void showWayToGate();
    void endMatch(bool won);

    int target = 0;
    WeakPtr<DragonEvolution> arena;
    WeakPtr<TouchJoystick> joystick;
    WeakPtr<Node> gateArrow;
};
