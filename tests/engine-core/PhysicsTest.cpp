#include "engine/physics/PhysicsBody.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/physics/ShapeFile.h"
#include "tests/engine-core/SceneFixture.h"

using namespace engine;

namespace {

constexpr PhysicsMaterial inelastic{.restitution = 0};
constexpr BodySettings fixed{.material = inelastic, .dynamic = false, .contactMask = 1};

class Physics : public SceneFixture {
protected:
    Physics() { scene = Scene::createWithPhysics(); }
    void SetUp() override {
        SceneFixture::SetUp();
        world().configure({0, -30}, PhysicsWorld::Stepping::byHand);
        ground = scene->add(Node::create(), {0, -50});
        PhysicsBody::attach(*ground, {PhysicsShape::box({4000, 100})}, fixed);
        world().addContactListener(*scene, [this](const PhysicsContact&) { ++contacts; });
    }
    PhysicsWorld& world() { return *scene->physicsWorld(); }
    static Node* addBall(Node& parent, Vec2 place,
                         BodySettings settings = {.material = inelastic, .contactMask = 1}) {
        Node* ball = parent.add(Node::create(), place);
        PhysicsBody::attach(*ball, {PhysicsShape::circle(20)}, settings);
        return ball;
    }
    Node* ground = nullptr;
    int contacts = 0;
};

TEST_F(Physics, ABodyRestsByItsTotalScaleWithOneContactAndFallsWhenTheGroundGoes) {
    Node* holder = scene->add(Node::create(), {100, 300});
    holder->setScale(-2, 2);
    Node* ball = addBall(*holder, {10, 0});
    world().step(30);
    EXPECT_NEAR(ball->toWorld({}).y, 40, 1);
    EXPECT_NEAR(ball->x(), 10, 0.1);
    ball->setScale(1.5f);
    world().step(10);
    EXPECT_NEAR(ball->toWorld({}).y, 60, 1);
    EXPECT_EQ(contacts, 1);

    ground->setY(-250);
    world().step(10);
    EXPECT_NEAR(ball->toWorld({}).y, -140, 1);
    EXPECT_EQ(contacts, 2);
}

TEST_F(Physics, AJumpIsAsHighAtEveryFrameRate) {
    Node* ball = addBall(*scene, {0, 20}, {.material = inelastic, .mass = 1, .damping = 0.05f});
    for (float framesASecond : {10.f, 30.f, 60.f, 120.f}) {
        PhysicsBody::of(*ball)->applyImpulse({0, 96.6f});
        float highest = 0;
        for (float time = 0; time < 10; time += 0.5f / framesASecond) {
            world().step(0.5f / framesASecond);
            highest = std::max(highest, ball->y() - 20);
        }
        EXPECT_NEAR(highest, 141, 1.5) << framesASecond;
    }
}

TEST_F(Physics, AGhostOfManyShapesIsReportedOnceAndPushesNothing) {
    Node* ghost = scene->add(Node::create(), {0, 100});
    PhysicsBody::attach(*ghost, {PhysicsShape::circle(10), PhysicsShape::box({30, 30}, {5, 5})},
                        {.gravity = false, .collisionMask = 0, .contactMask = 1})
        ->setVelocity({0, -50});
    world().step(8);
    EXPECT_NEAR(ghost->y(), -300, 0.1);
    EXPECT_EQ(contacts, 1);
}

TEST_F(Physics, ABodyRemovedInAContactIsReportedNoMore) {
    addBall(*scene, {-100, 19});
    addBall(*scene, {100, 19});
    world().addContactListener(*scene, [this](const PhysicsContact&) { ground->removeFromParent(); });
    world().step(1);
    EXPECT_EQ(contacts, 1);
}

TEST_F(Physics, BodiesOnOnePointPartToAllSides) {
    world().configure({}, PhysicsWorld::Stepping::everyFrame);
    std::vector<Node*> balls;
    for (int i = 0; i < 12; ++i) balls.push_back(addBall(*scene, {0, 500}));
    frames(60);
    for (Node* ball : balls) {
        EXPECT_LT(ball->position().distance({0, 500}), 110);
        for (Node* other : balls)
            EXPECT_TRUE(ball == other || ball->position().distance(other->position()) > 38);
    }
}

TEST(ShapeFile, KeepsTheShapesThatMakeSense) {
    const ValueVector shapes{ValueMap{{"polygon", "{0,0},{4,0},{0,3}"}}, ValueMap{{"polygon", "{0,0},{4,0}"}},
                             ValueMap{{"polygon", "{0,0},{4,0},{0,1e30}"}},
                             ValueMap{{"circle", "{1,2}"}, {"radius", 5}}};
    ShapeFile file;
    file.add(ValueMap{{"bodies", ValueMap{{"hoop", ValueMap{{"friction", 0.25}, {"shapes", shapes}}}}}});
    const BodyOutline* hoop = file.find("hoop");
    ASSERT_TRUE(hoop);
    ASSERT_EQ(hoop->shapes.size(), 2u);
    EXPECT_EQ(hoop->shapes[0].corners[2], (Vec2{0, 3}));
    EXPECT_EQ(hoop->shapes[1].radius, 5);
    EXPECT_EQ(hoop->material.friction, 0.25f);
    EXPECT_EQ(file.find("wheel"), nullptr);
}

}  // namespace
