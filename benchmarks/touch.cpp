// Measures how long it takes to find the listeners for a touch in a tree like the island's: 2,000 nodes, 150
// of them with listeners.
#include "benchmarks/Measures.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Scene.h"

using namespace engine;

int main() {
    Stage::runScene(Scene::create());
    int calls = 0;
    TouchListener listener;
    listener.began = [&calls](Touch*, Event*) { return ++calls, false; };
    for (int i = 0; i < 150; ++i) {
        Node* building = Node::create();
        building->addTouchListener(listener);
        for (int part = 0; part < 12; ++part) building->addChild(Node::create(), part % 3);
        Stage::runningScene()->addChild(building, i % 7);
    }
    constexpr int touches = 2000;
    const Stopwatch watch;
    for (int i = 0; i < touches; ++i) TouchDispatcher::began(0, {100, 100});
    report("touch.began_us", watch.passed().threadTime * 1000 / touches, "us");
    Stage::reset();
    return calls == 150 * touches ? 0 : 1;
}
