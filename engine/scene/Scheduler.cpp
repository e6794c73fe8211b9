#include "engine/scene/Scheduler.h"

#include <algorithm>
#include <cassert>
#include <cmath>
#include <vector>

#include "engine/app/Stage.h"
#include "engine/scene/NodeExtras.h"

namespace engine {

namespace {

// Never destroyed, because nodes in static variables may still use it at exit.
std::vector<RefPtr<Timer>>& timers = *new std::vector<RefPtr<Timer>>;
bool someCancelled = false, stepping = false;
std::uint64_t frameNumber = 1;

RefPtr<Timer> find(const std::vector<RefPtr<Timer>>& list, const TimerKey& key) {
    for (const RefPtr<Timer>& timer : list)
        if (timer->key == key) return timer;
    return nullptr;
}

void cancel(Timer& timer) {
    timer.node = nullptr;
    someCancelled = true;
}

// Destroying a timer's function may set and cancel other timers, so `gone` keeps the functions until the list
// is consistent.
void dropCancelled() {
    if (!someCancelled) return;
    someCancelled = false;
    const auto firstGone = std::stable_partition(timers.begin(), timers.end(),
                                                 [](const RefPtr<Timer>& timer) { return timer->node; });
    const std::vector<RefPtr<Timer>> gone(firstGone, timers.end());
    timers.erase(firstGone, timers.end());
}

}  // namespace

void Scheduler::add(Node& node, const TimerKey& key, std::function<void(float)> function, float interval,
                    int repeats, float delay) {
    std::vector<RefPtr<Timer>>& own = node.makeExtras().timers;
    if (const RefPtr<Timer> existing = find(own, key)) {
        if (existing->repeatsForEver() && repeats == Node::endless) {
            existing->due = existing->interval = interval;
            return;
        }
        remove(node, key);
    }
    const auto timer = RefPtr<Timer>::adopt(new Timer(node, key, std::move(function)));
    timer->interval = interval;
    timer->repeats = repeats;
    timer->due = delay;
    timer->lastFrame = frameNumber;
    own.push_back(timer);
    timers.push_back(timer);
}

void Scheduler::remove(Node& node, const TimerKey& key) {
    if (!node.extras) return;
    const RefPtr<Timer> timer = find(node.extras->timers, key);
    if (!timer) return;
    cancel(*timer);
    std::erase(node.extras->timers, timer);
}

void Scheduler::removeAll(Node& node) {
    if (!node.extras || node.extras->timers.empty()) return;
    const auto gone = std::exchange(node.extras->timers, {});
    for (const RefPtr<Timer>& timer : gone) cancel(*timer);
}

bool Scheduler::has(const Node& node, const TimerKey& key) {
    return node.extras && find(node.extras->timers, key);
}

void Scheduler::beginFrame() {
    ++frameNumber;
}

void Scheduler::step(float seconds) {
    assert(!stepping);
    stepping = true;
    advanceTimers(seconds, true);
    advanceTimers(seconds, false);
    stepping = false;
    dropCancelled();
}

void Scheduler::advanceTimers(float seconds, bool everyFrame) {
    for (std::size_t i = 0; i < timers.size(); ++i) {
        Timer& timer = *timers[i];
        if (!timer.node || timer.everyFrame() != everyFrame || timer.lastFrame == frameNumber) continue;
        if (!timer.node->isRunning || timer.node->isPaused || Stage::isPausedByQuestion(*timer.node))
            continue;
        advance(timer, seconds);
    }
}

void Scheduler::advance(Timer& timer, float seconds) {
    timer.lastFrame = frameNumber;
    timer.counted += seconds;
    timer.sinceCall += seconds;
    if (timer.counted + Stage::roundingError < timer.due) return;

    const RefPtr<Timer> alive(&timer);
    const RefPtr<Node> node(timer.node);
    const auto passed = static_cast<float>(std::exchange(timer.sinceCall, 0));
    timer.counted -= timer.due;
    timer.due = timer.interval;
    if (timer.counted >= timer.due) timer.counted = timer.due > 0 ? std::fmod(timer.counted, timer.due) : 0;
    // Removed before its last call, so that the function can schedule itself again.
    if (timer.repeats == 0)
        remove(*node, timer.key);
    else if (!timer.repeatsForEver())
        --timer.repeats;
    timer.function(passed);
}

void Scheduler::clear() {
    for (std::size_t i = 0; i < timers.size(); ++i)
        if (Node* node = timers[i]->node) removeAll(*node);
    dropCancelled();
}

}  // namespace engine
