// A run of the ball game. Every tap scores and lets the ball jump, up to three times in the air. Touching an
// obstacle ends the run unless the player revives the ball with a video.
#pragma once

#include "game/ads/AdDelegates.h"
#include "game/arcade/ball/BallBody.h"
#include "game/arcade/ball/BallScreen.h"
#include "game/arcade/ball/SpawnManager.h"

class BallHill;
namespace engine {
struct PhysicsContact;
}

class JumpGameScene : public BallScreen, public RWIntAdsDelegate {
public:
    static JumpGameScene* create() { return make<JumpGameScene>(); }
    bool init() override;
    void update(float seconds) override;

    void addItem(const BallCourse::Item& item);
    void revive() { ball->revive(); }
    void endRun();
    bool needsFinger() const override { return !spawner.gameOver; }
    void provideContentForRWInt(const std::string& tag) override;

private:
    void loadCounters();
    void loadUnlockedKeys();

    bool onTouchBegan(Touch*, Event*) override;
    void onContactBegin(const PhysicsContact& contact);
    bool collitionResponse(int touchedTag);  // returns true when the ball has collected the item
    void pickUp(int kind);
    void saveUnclaimedGems();  // stores the run's gems as an UnclaimedReward
    void die();
    void gameOverCall(float);  // offers to revive the ball if a video is ready

    SpawnManager spawner;
    int jumpCount = 0;
    WeakPtr<BallBody> ball;
    WeakPtr<BallHill> hill;
    WeakPtr<Label> scoreLabel, coinLabel;
    WeakPtr<Sprite> keyHolder;
};
