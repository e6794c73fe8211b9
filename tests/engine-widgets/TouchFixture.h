// A 640 x 1136 window with a running scene, and functions that simulate touches.
#pragma once

#include <gtest/gtest.h>

#include <functional>
#include <vector>

#include "engine/app/Stage.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Scene.h"

class TouchFixture : public testing::Test {
protected:
    static constexpr float frameSeconds = 1.f / 60;

    TouchFixture() {
        engine::Stage::reset();
        engine::Stage::setWindow({640, 1136}, {0, 0, 640, 1136});
        engine::Stage::runScene(engine::Scene::create());
    }
    void TearDown() override { engine::Stage::reset(); }

    static engine::Scene& scene() { return *engine::Stage::runningScene(); }
    static void pass(float seconds) {
        for (; seconds > 0; seconds -= frameSeconds) engine::Stage::frame(frameSeconds);
    }
    // Waits until a tap at the same place no longer counts as a double tap.
    static void passDoubleTapTime() { pass(0.5f); }
    static void tap(engine::Vec2 place) {
        engine::TouchDispatcher::began(0, place);
        engine::Stage::frame(frameSeconds);
        engine::TouchDispatcher::ended(0, place);
        engine::Stage::frame(frameSeconds);
    }
    // Touches `from` and moves the finger by `step` in each frame. `lifts`: whether the touch ends.
    static void drag(engine::Vec2 from, engine::Vec2 step, int steps, bool lifts = true) {
        engine::TouchDispatcher::began(0, from);
        for (int i = 1; i <= steps; ++i) {
            engine::TouchDispatcher::moved(0, from + step * static_cast<float>(i));
            engine::Stage::frame(frameSeconds);
        }
        if (lifts) engine::TouchDispatcher::ended(0, from + step * static_cast<float>(steps));
    }

    template <class T = engine::Node>
    static T* place(engine::Node& parent, T* node, engine::Vec2 position, engine::Size size, int z = 0) {
        node->setPosition(position);
        node->setSize(size);
        parent.addChild(node, z);
        return node;
    }
    static engine::Node* place(engine::Node& parent, engine::Vec2 position, engine::Size size, int z = 0) {
        return place(parent, engine::Node::create(), position, size, z);
    }
};
