#include "engine/draw/Painter.h"
#include "tests/engine-core/SceneFixture.h"

using namespace engine;

namespace {

class NodeTest : public SceneFixture {};

class Named : public Node {
public:
    static Named* create(const char* name, std::string* log) {
        Named* node = make<Named>();
        node->setName(name);
        node->journal = log;
        return node;
    }
    void draw(Painter&, const Affine&, Color4B tint) override {
        *journal += name() + std::to_string(tint.a) + " ";
    }
    void onEnter() override { *journal += "+" + name() + " "; }
    void onEnterTransitionDidFinish() override { *journal += "!" + name() + " "; }
    void onExit() override { *journal += "-" + name() + " "; }

private:
    std::string* journal = nullptr;
};

class NoPainter : public Painter {
public:
    void picture(const Texture&, const Rect&, const Rect&, const Affine&, Color4B, Blend, Shader*) override {}
    void triangles(const Texture&, std::span<const Corner>, const Affine&, Blend) override {}
    void fill(const Rect&, const Affine&, Color4B, Blend) override {}
    void pushClip(const Rect&) override {}
    void popClip() override {}
    bool sees(const Rect&) const override { return true; }
};

void expectNear(Vec2 a, Vec2 b) {
    EXPECT_NEAR(a.x, b.x, 1e-3);
    EXPECT_NEAR(a.y, b.y, 1e-3);
}

TEST_F(NodeTest, DrawsByZThenByOrderOfAdding) {
    std::string log;
    RefPtr<Named> root = Named::create("root", &log);
    for (const auto& [name, z] : {std::pair{"a", 1}, {"b", 0}, {"c", -1}, {"d", 0}, {"e", 5}})
        root->addChild(Named::create(name, &log), z);
    const auto drawn = [&] {
        log.clear();
        NoPainter painter;
        root->visit(painter, {}, {});
        return log;
    };
    EXPECT_EQ(drawn(), "c255 root255 b255 d255 a255 e255 ");
    root->childByName("e")->setZ(0);
    root->childByName("a")->setZ(0);
    root->setOpacity(100);
    EXPECT_EQ(drawn(), "c255 root100 a255 b255 d255 e255 ");
    root->setTintsChildren(true);
    root->childByName("b")->setVisible(false);
    root->childByName("c")->setOpacity(51);
    EXPECT_EQ(drawn(), "c20 root100 a100 d100 e100 ");
}

TEST_F(NodeTest, ChildrenAreFoundByTagNameAndPointer) {
    Node* holder = addNode();
    Node* first = Node::create();
    holder->addChild(first, 2, 7);
    holder->addChild(Node::create(), 3, 7);
    holder->addChild(Node::create(), 0, "x");
    EXPECT_EQ(holder->childByTag(7), first);
    EXPECT_EQ(holder->childByTag(-1), nullptr);
    EXPECT_EQ(holder->childByName("x")->tag(), -1);
    EXPECT_EQ(scene->childByTag(7), nullptr);
    EXPECT_FALSE(holder->hasChild(nullptr));
    first->removeFromParent();
    frames(1);
    EXPECT_FALSE(holder->hasChild(first));
}

TEST_F(NodeTest, Transforms) {
    Node* parent = addNode();
    parent->setPosition(100, 50);
    parent->setScale(-2, 2);
    Node* node = Node::create();
    parent->addChild(node);
    node->setSize({40, 20});
    node->setAnchor(0.5f, 0);
    node->setPosition(10, 0);
    expectNear(node->toWorld(Vec2{20, 0}), {80, 50});
    expectNear(node->toNode({80, 50}), {20, 0});
    EXPECT_EQ(node->worldBox(), (Rect{40, 50, 80, 40}));

    node->setRotation(90);  // clockwise: up becomes right
    expectNear(node->toParent().apply(Vec2{20, 10}), {20, 0});
    node->setSize({80, 20});
    expectNear(node->toParent().apply(Vec2{40, 0}), {10, 0});
    node->setRotation(0);
    node->setTurn(60);
    EXPECT_NEAR(node->boundingBox().width, 40, 1e-3);
    node->setScale(0);
    EXPECT_EQ(node->boundingBox(), (Rect{10, 0, 0, 0}));
    expectNear(node->toNode({5, 5}), {0, 0});
}

TEST_F(NodeTest, EntersAndLeavesTheSceneWithItsSubtree) {
    std::string log;
    RefPtr<Named> root = Named::create("r", &log);
    root->addChild(Named::create("a", &log));
    EXPECT_EQ(log, "");
    scene->addChild(root.get());
    EXPECT_EQ(log, "+r +a !a !r ");
    EXPECT_EQ(root->childByName("a")->scene(), scene.get());
    log.clear();
    root->removeFromParent();
    root->removeFromParent();
    EXPECT_EQ(log, "-r -a ");
    log.clear();
    Node* other = addNode();
    scene->addChild(root.get());
    other->addChild(root.get());  // moves it
    EXPECT_EQ(root->parent(), other);
    EXPECT_EQ(scene->children().size(), 1u);
    Stage::runScene(Scene::create());
    EXPECT_FALSE(root->isInScene());
}

// Only parents remove a child without calling its removeFromParentAndCleanup.
TEST_F(NodeTest, APanelMayOverrideItsRemoval) {
    class Panel : public Node {
    public:
        void removeFromParentAndCleanup(bool cleanup) override {
            ++closed;
            Node::removeFromParentAndCleanup(cleanup);
        }
        int closed = 0;
    };
    const RefPtr<Panel> panel = make<Panel>();
    const auto closings = [&](const std::function<void()>& remove) {
        panel->closed = 0;
        scene->addChild(panel.get());
        remove();
        frames(1);
        EXPECT_EQ(panel->parent(), nullptr);
        return panel->closed;
    };
    EXPECT_EQ(closings([&] { panel->removeFromParent(); }), 1);
    EXPECT_EQ(closings([&] { panel->run(removeSelf()); }), 1);
    EXPECT_EQ(closings([&] { scene->removeChild(panel.get()); }), 0);
    EXPECT_EQ(closings([&] { scene->removeAllChildren(); }), 0);
}

TEST_F(NodeTest, ANodeThatMovesWhileLeavingStaysInItsNewPlace) {
    class MovingNode : public Node {
    public:
        void onExit() override {
            if (const WeakPtr<Node> target = std::exchange(newParent, nullptr)) target->addChild(this);
        }
        WeakPtr<Node> newParent;
    };
    MovingNode* moving = make<MovingNode>();
    scene->addChild(moving);
    Node *newParent = addNode(), *otherParent = addNode();
    moving->newParent = newParent;
    otherParent->addChild(moving);
    EXPECT_EQ(moving->parent(), newParent);
    EXPECT_TRUE(otherParent->children().empty());
}

class Window : public Node {
public:
    bool init() override {
        Node* made = Node::create();
        addChild(made);
        container = made;
        return true;
    }
    Node* childHolder() const override { return container.get(); }
    RefPtr<Node> container;
};

TEST_F(NodeTest, ChildrenAreAddedToTheChildHolderAndFoundThere) {
    Window* window = make<Window>();
    Node* item = Node::create();
    window->addChild(item, 1, "item");
    EXPECT_EQ(item->parent(), window->container.get());
    EXPECT_EQ(window->childByName("item"), item);
    EXPECT_TRUE(window->hasChild(item));
    window->removeChild(item);
    EXPECT_EQ(item->parent(), nullptr);
    window->addChild(item);
    window->removeAllChildren();
    EXPECT_EQ(window->children().size(), 1u);
    EXPECT_TRUE(window->container->children().empty());
}

}  // namespace
