#include "game/arcade/ball/JumpTitleScene.h"

#include "engine/action/Action.h"
#include "game/app/GameApplication.h"
#include "game/arcade/ball/BallCourse.h"
#include "game/arcade/ball/BallHill.h"
#include "game/arcade/ball/NativeInterface.h"
#include "game/arcade/ball/Universal.h"
#include "game/park/GameNode.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

constexpr float logoScale = 0.55f, logoRise = 0.77f;  // logoRise: share of the panel's height
constexpr TextPlace prompt{{0, -240}, 70, {560, 0}};

}  // namespace

bool JumpTitleScene::init() {
    Universal::chooseBackground();
    if (!initBallScreen("JumpTitleScene")) return false;
    if (application->gameNode) application->gameNode->objectIsCulling(true);
    NativeInterface::preloadSounds();
    NativeInterface::playSound(BallSound::music);
    Universal::coinCount = 0;
    Universal::storedCoins.set(0);
    loadCrossButton();
    loadBall();
    loadLogo();
    addShopButton();
    addPrompt("Tap to play", prompt);
    addJumpHint();
    PLOMNetworking::getInstance()->sendCustomEvent("ballJump_game");
    return true;
}

void JumpTitleScene::loadLogo() {
    Sprite* logo = add(Sprite::create(Universal::themedPicture("logo")), {}, 1);
    logo->setScale(scaled(logoScale));
    logo->setPosition(panelSize.width / 2, panelSize.height + sizeInParent(*logo).height);
    logo->run(moveTo(0.25f, {logo->x(), panelSize.height * logoRise}));
}

void JumpTitleScene::loadBall() {
    add(BallHill::create(), ballFoot(), 1);
    add(Sprite::create(Universal::picture("shadow")), ballFoot(), 1)->setScale(deviceScale());
    Sprite* ballPreview = add(Sprite::create(Universal::getCurrentBall().pngName), ballFoot(), 2);
    ballPreview->setScale(scaled(BallCourse::ballScale));
    ballPreview->setAnchor(0.5f, 0.05f);
}
