// The visible part of the guidance: first the wizard's speech, then an arrow over the button or object to
// tap. On the HUD while a goal is guided. The arrow is a child of its target, so it moves, hides and is
// covered with it.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/goals/GoalType.h"
#include "game/goals/OffscreenArrow.h"
#include "game/goals/SpeakerPanel.h"

class GoalData;
class Objects;

class GoalAnimation : public Node {
public:
    static GoalAnimation* create() { return make<GoalAnimation>(); }
    bool init() override;
    void removeFromParentAndCleanup(bool cleanup) override;  // also removes speech and arrow

    void update(float) override;  // returns the arrow to the island when a screen has left the HUD
    void setAnimation();          // shows the current step
    // Lets the next arrow move the camera, even if it has already done so for this goal.
    void moveViewAgain() { arrowGoalId = -1; }

private:
    bool startSpeech(const GoalData& goal);
    void pointAt(Objects* object, const GoalData& goal);
    void arrowAnimation(Node& button);
    void removeArrow();

    WeakPtr<Node> arrow;
    WeakPtr<SpeakerPanel> speech;
    WeakPtr<Objects> pointedObject;
    WeakPtr<OffscreenArrow> offscreenArrow;
    // The camera moves to an object only once for each goal and each task on the way to it.
    int arrowGoalId = -1;
    GoalType arrowTask = GoalType::none;
    std::ptrdiff_t openScreens = 0;
};
