#include "engine/action/ActionRunner.h"

#include <cassert>
#include <vector>

#include "engine/app/Stage.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {
// Stopped actions leave null entries until closeGaps. The list is never destroyed, because nodes in static
// variables may still use it at exit.
std::vector<ActionPtr>& actions = *new std::vector<ActionPtr>;
std::size_t gaps = 0;
Action* steppedAction = nullptr;
bool stepping = false;
}  // namespace

bool ActionRunner::stoppedInStep = false;

void ActionRunner::run(Node& node, const ActionPtr& action) {
    if (action->owner) end(*action);
    if (!stepping && gaps > actions.size() / 2) closeGaps();
    action->owner = &node;
    action->begun = false;
    action->slot = static_cast<int>(actions.size());
    action->previousOfNode = nullptr;
    action->nextOfNode = node.firstAction;
    if (node.firstAction) node.firstAction->previousOfNode = action.get();
    node.firstAction = action.get();
    actions.push_back(action);
}

void ActionRunner::end(Action& action) {
    if (&action == steppedAction) stoppedInStep = true;
    (action.previousOfNode ? action.previousOfNode->nextOfNode : action.owner->firstAction) =
        action.nextOfNode;
    if (action.nextOfNode) action.nextOfNode->previousOfNode = action.previousOfNode;
    action.owner = nullptr;
    ++gaps;
    // Released last, because destroying the action's callbacks may start and stop other actions.
    const ActionPtr released = std::move(actions[static_cast<std::size_t>(std::exchange(action.slot, -1))]);
}

void ActionRunner::stop(Node& node, Action* action) {
    for (Action* running = node.firstAction; running; running = running->nextOfNode)
        if (running == action) return end(*running);
}

void ActionRunner::stopByTag(Node& node, int tag) {
    for (Action* running = node.firstAction; running;) {
        if (running->tag() == tag) {
            end(*running);
            running = node.firstAction;
        } else {
            running = running->nextOfNode;
        }
    }
}

void ActionRunner::stopAll(Node& node) {
    while (node.firstAction) end(*node.firstAction);
}

int ActionRunner::count(const Node& node) {
    int result = 0;
    for (const Action* running = node.firstAction; running; running = running->nextOfNode) ++result;
    return result;
}

void ActionRunner::step(float seconds) {
    assert(!stepping);
    stepping = true;
    const std::size_t count = actions.size();  // actions started during this step wait for the next frame
    for (std::size_t i = 0; i < count; ++i) {
        if (!actions[i] || !actions[i]->owner->isRunning || actions[i]->owner->actionsPaused ||
            Stage::isPausedByQuestion(*actions[i]->owner))
            continue;
        const ActionPtr action = actions[i];
        const RefPtr<Node> node = action->owner;
        steppedAction = action.get();
        stoppedInStep = false;
        float left;
        if (action->begun) {
            left = action->advance(*node, seconds);
        } else {
            action->begun = true;
            action->begin(*node);
            left = action->advance(*node, 0);
        }
        steppedAction = nullptr;
        if (left >= 0 && actions[i] == action) end(*action);
    }
    stepping = false;
    if (gaps) closeGaps();
}

void ActionRunner::closeGaps() {
    std::size_t to = 0;
    for (ActionPtr& action : actions) {
        if (!action) continue;
        action->slot = static_cast<int>(to);
        if (&actions[to] != &action) actions[to] = std::move(action);
        ++to;
    }
    actions.resize(to);
    gaps = 0;
}

void ActionRunner::clear() {
    for (std::size_t i = 0; i < actions.size(); ++i)
        if (actions[i]) end(*actions[i]);
    if (!stepping) closeGaps();
}

}  // namespace engine
