// A running scene without a window, and frames of a tenth of a second.
#pragma once

#include <gtest/gtest.h>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/scene/Scene.h"

class SceneFixture : public testing::Test {
protected:
    void SetUp() override {
        engine::Stage::runScene(scene.get());
        engine::Stage::frame(0);  // the first frame after a start has a fixed length
    }
    void TearDown() override {
        scene = nullptr;
        engine::Stage::reset();
    }
    static void frames(int count) {
        for (int i = 0; i < count; ++i) engine::Stage::frame(0.1f);
    }
    engine::Node* addNode() {
        engine::Node* node = engine::Node::create();
        scene->addChild(node);
        return node;
    }
    engine::RefPtr<engine::Scene> scene = engine::Scene::create();
};
