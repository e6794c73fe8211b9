#include "game/arcade/ball/BallScreen.h"

#include "engine/action/Action.h"
#include "engine/draw/Textures.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/sound/Sound.h"
#include "game/activities/ChestKeys.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/arcade/ball/JumpGameScene.h"
#include "game/arcade/ball/NativeInterface.h"
#include "game/arcade/ball/Universal.h"
#include "game/park/GameNode.h"
#include "game/ui/Pulse.h"

namespace {

constexpr float groundDrop = 100, blinkSeconds = 0.5f;
// Not over the shop's "Unlock any", because players who still tap to jump would buy.
constexpr Vec2 shopPlace{200, 75};  // from the middle of the lower edge
constexpr Color3B gold{255, 205, 70};
constexpr TextPlace jumpHint{{0, -310}, 36, {560, 0}};
constexpr int beginnersBest = 10;  // points

}  // namespace

bool BallScreen::initBallScreen(const std::string& className, const std::string& reportedName) {
    if (!initWithTouch()) return false;
    setName(className);
    loadBackground(Universal::themedPicture("background"));
    canvas = &DesignCanvas::addTo(*this, panelSize.middle(), canvasZ);
    PLOMFirebaseManager::setCurrentScreen("Jump", reportedName.empty() ? className : reportedName);
    return true;
}

Vec2 BallScreen::ballFoot() const {
    return {panelSize.width / 6, panelSize.height / 2 - scaled(groundDrop)};
}

Label* BallScreen::addPrompt(std::string_view text, const TextPlace& place) {
    Label* prompt = canvas->text(text, place);
    prompt->run(forever(sequence(tintTo(blinkSeconds, gold), tintTo(blinkSeconds, white))));
    return prompt;
}

void BallScreen::addJumpHint() {
    if (Universal::highScore.get() <= beginnersBest) canvas->text("Tap to jump, up to 3 times", jumpHint);
}

Node* BallScreen::addShopButton() {
    Node* button = addButton(*this,
                             {.name = "shop",
                              .picture = Universal::picture("buttonshop"),
                              .at = Vec2{panelSize.width / 2, 0} + shopPlace * deviceScale()},
                             [this] {
                                 NativeInterface::playSound(BallSound::click);
                                 close();
                                 loadStorePanel(Panel::ballShop);
                             });
    setPulsing(*button, ChestKeys::isUnlockedKeysFulled());
    return button;
}

void BallScreen::setPulsing(Node& button, bool pulsing) {
    button.stopAllActions();
    button.setColor(white);
    if (pulsing) pulse(button);
}

void BallScreen::startRun() {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeBallJump_Play");
    close();
    showOnHud(JumpGameScene::create());
    TouchDispatcher::cancelAll();  // so that the next tap jumps, however soon
}

void BallScreen::crossCallBack(MenuItem* sender) {
    if (application->gameNode) application->gameNode->objectIsCulling(false);
    StorePanel::crossCallBack(sender);
    Sound::playMusic(GameApplication::getBackSound());
    Textures::dropUnused();
}
