// The ball game: every obstacle on its course can be passed, and the effects of pick-ups.
#include "engine/files/Settings.h"
#include "engine/physics/PhysicsWorld.h"
#include "engine/scene/Scene.h"
#include "game/activities/ChestKeys.h"
#include "game/arcade/ball/JumpGameOver.h"
#include "game/arcade/ball/JumpGameScene.h"
#include "game/arcade/ball/Universal.h"
#include "game/data/UnclaimedReward.h"
#include "tests/park/IslandGame.h"

namespace {

using BallCourse::items;
using BallGame = IslandGame;

// Returns whether the ball passes the item without touching it. `taps` are the times of its jumps in
// twentieths of a second, from the moment when the item's centre is 450 points away.
bool passes(const BallCourse::Item& item, const std::vector<int>& taps) {
    Node* course = Stage::runningScene()->add(Node::create(), {});
    PhysicsWorld& world = PhysicsWorld::ofRunningScene();
    world.configure({0, BallCourse::gravity}, PhysicsWorld::Stepping::byHand);
    BallCourse::addGround(*course, {}, 1);
    Node* ball = course->add(Node::create(), {0, BallCourse::ballRadius * BallCourse::ballScale});
    PhysicsBody* body = BallCourse::addBallBody(*ball, 1);
    BallCourse::addItem(*course, item, {}, 0, 1);
    const float shift = 450 - course->childByName(item.name)->x();
    for (Node* part : course->children())
        if (!part->name().empty())
            part->setPosition(part->position() + Vec2{shift, shift * BallCourse::slope});
    bool isHit = false;
    world.addContactListener(*course, [&](const PhysicsContact& contact) {
        isHit |= &contact.a == ball && contact.b.tag() == BallTag::obstacle;
    });
    for (int tick = 0; tick < 34 && !isHit; ++tick) {
        if (std::ranges::count(taps, tick) != 0) body->setVelocity({0, BallCourse::jumpImpulse});
        world.step(BallCourse::normalSpeed / 20.f);
    }
    course->removeFromParent();
    return !isHit;
}

bool canBePassed(const BallCourse::Item& item) {
    for (int first = 2; first < 20; ++first) {
        if (passes(item, {first}) && passes(item, {first + 1})) return true;
        for (int gap = 3; gap < 8; ++gap)
            if (passes(item, {first, first + gap, first + 2 * gap}) &&
                passes(item, {first + 1, first + gap + 1, first + 2 * gap + 1}))
                return true;
    }
    return false;
}

TEST_F(BallGame, EveryObstacleNeedsAJumpAndLeavesTimeForIt) {
    for (const BallCourse::Item& item : items) {
        if (item.tag != BallTag::obstacle) continue;
        EXPECT_FALSE(passes(item, {})) << item.name;
        EXPECT_TRUE(canBePassed(item)) << item.name;
    }
}

TEST_F(BallGame, PowerUpsKeepTheirDistanceAndEverySeventyFifthPointBringsOneKey) {
    SpawnManager spawner;
    int score = 75;
    EXPECT_EQ(spawner.advance(0, score)->tag, BallTag::key);
    EXPECT_EQ(score, 76);
    float earliestTime = 10;
    int powerUps = 0;
    for (float time = 0.25f; time < 1000; time += 0.25f) {
        const BallCourse::Item* item = spawner.advance(0.25f, score);
        if (!item || item->tag == BallTag::obstacle || item->tag == BallTag::coin) continue;
        EXPECT_NE(item->tag, BallTag::key);
        EXPECT_GE(time, earliestTime);
        earliestTime = time + 7.5f;
        ++powerUps;
    }
    EXPECT_GT(powerUps, 20);
}

class BallRun : public IslandGame {
protected:
    BallRun() {
        showOnHud(run.get());
        ball = run->childByName("ball");
        passWithoutItems(0.5f);
    }
    // Lets time pass while removing the items that the run adds automatically.
    void passWithoutItems(float seconds) {
        for (float time = 0; time < seconds; time += 0.1f) {
            for (const BallCourse::Item& item : items)
                if (Node* added = run->childByName(item.name)) added->removeFromParent();
            pass(0.1f);
        }
    }
    void touchItem(std::string_view name) {
        passWithoutItems(0.1f);
        run->addItem(*std::ranges::find(items, name, &BallCourse::Item::name));
        Node* added = nullptr;
        for (Node* child : run->children()) added = child->name() == name ? child : added;
        added->setPosition(ball->position());
        pass(0.05f);
    }
    WeakPtr<JumpGameScene> run = JumpGameScene::create();
    WeakPtr<Node> ball;
};

TEST_F(BallRun, AShieldTakesOneHitAndABoostTakenWhileImmuneRunsItsTime) {
    touchItem("shield");
    touchItem("large");
    EXPECT_EQ(ball->tag(), BallTag::immune);
    touchItem("boost");
    passWithoutItems(3);
    touchItem("large");
    EXPECT_EQ(ball->tag(), BallTag::boost);
    passWithoutItems(2.2f);
    EXPECT_EQ(ball->tag(), BallTag::immune);
    passWithoutItems(2);
    EXPECT_EQ(ball->tag(), BallTag::ball);
}

TEST_F(BallRun, ASecondRunEndsTheFirstAndKeepsItsBall) {
    const WeakPtr<JumpGameScene> second = JumpGameScene::create();
    showOnHud(second.get());
    pass(1);
    EXPECT_FALSE(run);
    EXPECT_TRUE(second->childByName("ball"));
}

TEST_F(BallRun, CoinsBecomeGemsOnceAndAKeyIsKept) {
    const int gems = amount(ResourceId::bucks), keys = ChestKeys::getUnlockedKeysAmount();
    for (const char* name : {"menuCoin", "menuKey", "menuCoin", "small"}) touchItem(name);
    run->endRun();
    run->endRun();
    EXPECT_EQ(amount(ResourceId::bucks), gems + 2);
    EXPECT_EQ(ChestKeys::getUnlockedKeysAmount(), keys + 1);
    EXPECT_EQ(Settings::getInt("HIGHSCORE"), 2);
    EXPECT_EQ(Settings::getInt("GAMESPLAYED"), 1);
    UnclaimedReward::claim();
    EXPECT_EQ(amount(ResourceId::bucks), gems + 2);
}

TEST_F(BallRun, TheGemsOfAKilledRunArePaidAtTheNextStart) {
    const int gems = amount(ResourceId::bucks);
    for (const char* name : {"menuCoin", "menuCoin", "small"}) touchItem(name);
    UnclaimedReward::claim();  // as the next start does
    EXPECT_EQ(amount(ResourceId::bucks), gems + 2);
}

}  // namespace
