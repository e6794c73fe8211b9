// Steps the actions of all nodes once a frame, in the order in which they were started. Reuses its memory, so
// restarting an action doesn't allocate.
#pragma once

#include "engine/action/Action.h"

namespace engine {

class ActionRunner {
public:
    static void run(Node& node, const ActionPtr& action);
    static void stop(Node& node, Action* action);  // never dereferences `action` unless it runs on the node
    static void stopByTag(Node& node, int tag);
    static void stopAll(Node& node);
    static int count(const Node& node);

    static void step(float seconds);
    static void clear();  // stops the actions of all nodes

    // For composed actions: whether the action that is being stepped has just been stopped, for example by
    // one of its own callbacks.
    static bool stopped() { return stoppedInStep; }
    // For removeSelf: lets the remaining steps of a sequence run, although removing the node has stopped it.
    static void continueAfterStop() { stoppedInStep = false; }

private:
    static void end(Action& action);
    static void closeGaps();
    static bool stoppedInStep;
};

}  // namespace engine
