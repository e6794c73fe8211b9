// Steps the actions of all nodes once a frame, in the order in which they were started. The list keeps its
// memory; starting an action again allocates nothing.
#pragma once

#include "engine/action/Action.h"

namespace engine {

class ActionRunner {
public:
    static void run(Node& node, const ActionPtr& action);
    static void stop(Node& node, Action* action);  // reads nothing of an action that doesn't run on the node
    static void stopByTag(Node& node, int tag);
    static void stopAll(Node& node);
    static int count(const Node& node);

    static void step(float seconds);
    static void clear();

    // For composed actions: whether the action that is being stepped was stopped by its own last step.
    static bool stopped() { return stoppedInStep; }
    // "Remove self" ends the action with its node, but what is due after it still runs in this step.
    static void goOn() { stoppedInStep = false; }

private:
    static void end(Action& action);
    static void closeGaps();
    static bool stoppedInStep;
};

}  // namespace engine
