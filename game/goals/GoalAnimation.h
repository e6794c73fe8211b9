// What the player sees of the guidance: first the wizard's speech, then an arrow over the button or object to tap. It is
// on the HUD while a goal is guided. The arrow hangs on what it points at, so it moves, hides and is covered with it.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/goals/SpeakerPanel.h"

class GoalData;
class Objects;

class GoalAnimation : public Node {
public:
    static GoalAnimation* create() { return make<GoalAnimation>(); }
    bool init() override;
    void removeFromParentAndCleanup(bool cleanup) override;  // takes speech and arrow with it

    void setAnimation();  // shows the present step

private:
    bool startSpeech(const GoalData& goal);
    void pointAt(Objects* object, bool bringsIntoView);
    void arrowAnimation(Node& button);
    void removeArrow();

    WeakPtr<Node> arrow;
    WeakPtr<SpeakerPanel> speech;
    WeakPtr<Objects> pointedObject;
    int arrowGoalId = -1;  // the view moves to an object once for each goal
};
