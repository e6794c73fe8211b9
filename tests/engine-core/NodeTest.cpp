#include <gtest/gtest.h>

#include "engine/app/Stage.h"
#include "engine/scene/Scene.h"

using namespace engine;

namespace {

class NodeTest : public testing::Test {
protected:
    void SetUp() override { Stage::runScene(scene.get()); }
    void TearDown() override {
        scene = nullptr;
        Stage::reset();
    }
    RefPtr<Scene> scene = Scene::create();
};

TEST_F(NodeTest, removedNodeWithItsSubtreeLivesUntilTheFrameEnds) {
    Node* panel = Node::create();
    Node* child = Node::create();
    panel->addChild(child);
    scene->addChild(panel);
    const WeakPtr<Node> watched(child);
    scene->schedule("close", [panel](float) { panel->removeFromParent(); });
    scene->schedule("look", [&](float) { EXPECT_TRUE(watched); });
    Stage::frame(0.1f);
    EXPECT_FALSE(watched);
}

}  // namespace
