#include "game/arcade/ball/JumpGameScene.h"

#include "engine/physics/PhysicsWorld.h"
#include "game/activities/ChestKeys.h"
#include "game/ads/Banner.h"
#include "game/ads/RWINTAdsManager.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/arcade/ball/BallHill.h"
#include "game/arcade/ball/JumpGameOver.h"
#include "game/arcade/ball/NativeInterface.h"
#include "game/arcade/ball/RevivePanel.h"
#include "game/arcade/ball/Universal.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/data/UnclaimedReward.h"

namespace {

constexpr float scoreRise = 1 / 1.18f;  // share of the panel's height
constexpr float scoreSize = 105, coinSize = 60, keyRowScale = 0.75f, keyDistance = 88;
constexpr Vec2 coinInset{42, 54}, keyRowInset{20, 20};
constexpr int ballZ = 20, reviveZ = 100;
constexpr float secondsAfterDeath = 1.5f;

}  // namespace

bool JumpGameScene::init() {
    // Two runs would share the physics world and collide with each other.
    if (JumpGameScene* earlier = findOpen<JumpGameScene>()) earlier->close();
    if (!initBallScreen("JumpGameScene")) return false;
    // Pays the stored reward of an earlier game, because this run's gems would replace it.
    UnclaimedReward::claim();
    Universal::score = Universal::coinCount = 0;
    Universal::storedCoins.set(0);
    PhysicsWorld& world = PhysicsWorld::ofRunningScene();
    world.configure(scaled(0, BallCourse::gravity), PhysicsWorld::Stepping::byHand);
    world.addContactListener(*this, [this](const PhysicsContact& contact) { onContactBegin(contact); });
    hill = add(BallHill::create(), ballFoot(), 1);
    BallCourse::addGround(*this, ballFoot(), deviceScale());
    const auto becameImmune = [this] {
        spawner.gameOver = spawner.landed = false;
        spawner.speed = BallCourse::normalSpeed;
        jumpCount = 0;
    };
    ball = add(BallBody::create(becameImmune), {ballFoot().x, panelSize.height / 2}, ballZ);
    loadCounters();
    loadUnlockedKeys();
    addJumpHint();
    scheduleUpdate();
    Banner::show();
    return true;
}

void JumpGameScene::loadCounters() {
    const auto counter = [this](std::string_view named, float fontSize, Vec2 place) {
        Label* label = add(createLabel("0", scaled(fontSize)), place, canvasZ);
        label->setName(named);
        addLabelOutline(label);
        return label;
    };
    scoreLabel = counter("score", scoreSize, {panelSize.width / 2, panelSize.height * scoreRise});
    const Vec2 coinPlace = Vec2{panelSize.width, panelSize.height} - coinInset * deviceScale();
    add(Sprite::create(Universal::picture("menuCoin")), coinPlace, canvasZ)->setScale(deviceScale());
    coinLabel = counter("run-coins", coinSize, coinPlace - scaled(coinInset.x, 0));
    coinLabel->setAnchor(1, 0.5f);
}

void JumpGameScene::loadUnlockedKeys() {
    const auto picture = [](const std::string& part) {
        return Sprite::create(imagesMinigamePuzzleGamePath + "puzzle-game-unlocked-" + part + ".png");
    };
    if (keyHolder) keyHolder->removeFromParent();
    keyHolder =
        add(picture("bg-shadow"), {scaled(keyRowInset.x), panelSize.height - scaled(keyRowInset.y)}, canvasZ);
    keyHolder->setAnchor(0, 1);
    keyHolder->setScale(scaled(keyRowScale));
    keyHolder->setOpacity(128);
    for (int key = 0; key < ChestKeys::maxKeys; ++key) {
        Sprite* slot = keyHolder->add(
            picture("key-back"), keyHolder->middle() + Vec2{static_cast<float>(key - 1) * keyDistance, 0});
        if (key < ChestKeys::getUnlockedKeysAmount()) slot->add(picture("key"), slot->middle());
    }
}

void JumpGameScene::update(float seconds) {
    if (const BallCourse::Item* item = spawner.advance(seconds, Universal::score)) addItem(*item);
    // A contact may change the speed during the loop.
    for (int step = 0; step < 2 * spawner.speed; ++step) {
        PhysicsWorld::ofRunningScene().step(seconds / 2);
        hill->roll(seconds / 2);
    }
    scoreLabel->setText(std::to_string(Universal::score));
    coinLabel->setText(std::to_string(Universal::coinCount));
}

void JumpGameScene::addItem(const BallCourse::Item& item) {
    BallCourse::addItem(*this, item, ballFoot(), panelSize.width - ballFoot().x, deviceScale());
}

bool JumpGameScene::onTouchBegan(Touch*, Event*) {
    constexpr BallSound sounds[BallCourse::maxJumps] = {BallSound::jump, BallSound::secondJump,
                                                        BallSound::thirdJump};
    if (spawner.gameOver) return true;
    ++Universal::score;
    if (jumpCount < BallCourse::maxJumps) {
        NativeInterface::playSound(sounds[jumpCount++]);
        ball->jump();
    }
    return true;
}

void JumpGameScene::onContactBegin(const PhysicsContact& contact) {
    for (const auto& [one, other] : {std::pair(&contact.a, &contact.b), std::pair(&contact.b, &contact.a)}) {
        const bool isGone = one == ball.get() ? collitionResponse(other->tag()) : one->tag() == BallTag::wall;
        if (isGone) return other->removeFromParent();
    }
}

bool JumpGameScene::collitionResponse(int touchedTag) {
    if (spawner.gameOver) return false;
    if (touchedTag == BallTag::ground) {
        jumpCount = 0;
        ball->land();
        if (std::exchange(spawner.landed, true)) NativeInterface::playSound(BallSound::land);
    } else if (touchedTag == BallTag::obstacle) {
        if (ball->tag() == BallTag::ball) die();
        if (ball->tag() == BallTag::shield) ball->revive();
    } else if (touchedTag != BallTag::ringBack) {
        pickUp(touchedTag);
        return true;
    }
    return false;
}

void JumpGameScene::pickUp(int kind) {
    if (kind == BallTag::coin) {
        NativeInterface::playSound(BallSound::click);
        ++Universal::coinCount;
        ++Universal::score;
        saveUnclaimedGems();
    } else if (kind == BallTag::key) {
        NativeInterface::playSound(BallSound::click);
        ChestKeys::addUnlockedKeysAmount(1);
        loadUnlockedKeys();
        PLOMFirebaseManager::sendAnalyticsEvent("gaeGameScene_KeysEarn");
    } else {
        spawner.speed = kind == BallTag::boost ? BallCourse::boostSpeed : BallCourse::normalSpeed;
        ball->powerUp(static_cast<BallTag::Tag>(kind));
    }
}

void JumpGameScene::saveUnclaimedGems() {
    (void)Trade::write([] {
        UnclaimedReward::discard();
        UnclaimedReward::save({ResourceId::bucks, Universal::coinCount});
    });
}

void JumpGameScene::die() {
    spawner.gameOver = true;
    spawner.speed = 0;
    NativeInterface::playSound(BallSound::pop);
    if (Universal::score > Universal::highScore.get()) Universal::highScore.set(Universal::score);
    Universal::storedCoins.set(Universal::coinCount);
    scheduleOnce(&JumpGameScene::gameOverCall, secondsAfterDeath);
    ball->death();
}

void JumpGameScene::gameOverCall(float) {
    Banner::remove();
    if (!RewardedVideo::isReady()) return endRun();
    addChild(RevivePanel::create(), reviveZ);
}

void JumpGameScene::endRun() {
    if (isClosed()) return;
    close();
    showOnHud(JumpGameOver::create());
}

void JumpGameScene::provideContentForRWInt(const std::string&) {
    RWINTAdsManager::sharedManager()->getIsRewarded() ? revive() : endRun();
}
