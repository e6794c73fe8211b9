#include "game/minigames/frame/Minigame.h"

#include "engine/action/Action.h"
#include "engine/sound/Sound.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/Trade.h"
#include "game/data/UnclaimedReward.h"
#include "game/minigames/frame/MinigameGameOver.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "game/reporting/PLOMNetworking.h"
#include "game/store/PiggyBankManager.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr int piggyBankGems = 3;
constexpr float closeButtonDelay = 15, hintRise = 80, hintMargin = 20;
constexpr float goalSize = 34, goalScale = 1.2f, goalMargin = 14, goalRoom = 230;

}  // namespace

ProductBody* Minigame::createChosenDragon(int ageLevel) {
    return ProductBody::create(PlayerSelection::getPlayingProductId(), ageLevel, false);
}

int Minigame::playGameSound(std::string_view file, bool loop) {
    return Sound::playEffect(soundMinigamePath + std::string(file), loop);
}

bool Minigame::initMinigame(const Setup& setup) {
    if (!StorePanel::init()) return false;
    id = setup.id;
    endPanelSeesOldCount = setup.endPanelSeesOldCount;
    setName(setup.name);
    addFingerListener();
    if (!setup.background.empty()) loadBackground(setup.background);
    loadCrossButton();
    crossMenu->setZ(closeButtonZ);
    crossButton->setVisible(false);
    crossButton->run(sequence(delay(closeButtonDelay), show()));
    Sound::playMusic(soundMinigamePath + setup.music);
    PLOMNetworking::getInstance()->sendCustomEvent(setup.event);
    PLOMFirebaseManager::sendAnalyticsEvent(setup.event);
    return true;
}

void Minigame::addFingerListener() {
    const auto began = [this](Touch* touch, Event*) {
        if (heldFinger || !isTouchAllowed()) return true;
        follow(touch);
        if (!fingerDown(toNode(touch->location()))) follow(nullptr);
        return true;
    };
    const auto moved = [this](Touch* touch, Event*) {
        if (touch && touch == finger()) fingerMoved(toNode(touch->location()));
    };
    const auto ended = [this](Touch* touch, Event*) {
        if (!touch || touch != finger()) return;
        isLifting = true;
        fingerUp(toNode(touch->location()));
        isLifting = false;
        follow(nullptr);
    };
    const auto cancelled = [this](Touch* touch, Event*) {
        if (touch == finger()) releaseFinger();
    };
    // The game receives touches on the whole screen, even beside buttons, but not near the close button.
    const auto aim = [this](Vec2 world) {
        const bool isNearClose =
            crossButton && crossButton->visible() && nearestPoint(crossButton->worldBox(), world);
        return isNearClose ? std::nullopt : std::optional(world);
    };
    addTouchListener({.began = began, .moved = moved, .ended = ended, .cancelled = cancelled, .aim = aim});
}

void Minigame::follow(Touch* finger) {
    heldFinger = finger;
    if (hintHand) hintHand->setVisible(!finger);
}

void Minigame::releaseFinger() {
    if (!heldFinger || isLifting) return;
    follow(nullptr);
    fingerLost();
}

void Minigame::setTouchAllowed(bool allowed) {
    touchAllowed = allowed;
    if (!allowed) releaseFinger();
}

void Minigame::after(float seconds, std::function<void()> step) {
    run(sequence(delay(seconds), call(std::move(step))));
}

Label* Minigame::addHintText(std::string_view text, float size) {
    Label* label = createLabel(text, scaled(size));
    label->setName("hint-text");
    addLabelOutline(label);
    label->shrinkToFit({panelSize.width - 2 * scaled(hintMargin), 0});
    return add(label, {panelSize.width / 2, scaled(hintRise)}, HintHand::usualZ);
}

Label* Minigame::addGoalText(std::string_view text) {
    Sprite* plate =
        add(Sprite::create(imagesMinigameWantedDragonPath + "layer.png"),
            Vec2{panelSize.width, panelSize.height} - scaled(goalMargin, goalMargin), HintHand::usualZ);
    plate->setAnchor(1, 1);
    plate->setScale(scaled(goalScale));
    Label* label = plate->add(createLabel(text, goalSize), plate->middle());
    label->setName("goal-text");
    addLabelOutline(label);
    label->shrinkToFit({goalRoom, 0});
    return label;
}

Node* Minigame::addBoard(Size design, float slack) {
    const float zoom = std::min(panelSize.width / design.width, panelSize.height / design.height);
    Node* board =
        add(Node::create(), {panelSize.width / 2, slack * (panelSize.height - zoom * design.height)}, 1);
    board->setScale(zoom);
    return board;
}

bool Minigame::decide() {
    if (decided || isClosed()) return false;
    decided = true;
    crossMenu->setVisible(false);
    releaseFinger();
    return true;
}

void Minigame::win(float seconds, std::function<void()> storeProgress) {
    if (decide()) after(seconds, [this, storeProgress] { finish(true, storeProgress); });
}

void Minigame::lose(float seconds) {
    if (decide()) after(seconds, [this] { finish(false, {}); });
}

void Minigame::finish(bool won, const std::function<void()>& storeProgress) {
    if (endPanelSeesOldCount) showOnHud(MinigameGameOver::create(won, id));
    const bool isStored = !won || Trade::write([&] {
        if (storeProgress) storeProgress();
        PlayerSelection::updateMinigameProgress();
        UnclaimedReward::save(MinigameGameOver::rewardOfWin());
        PiggyBankManager::addGemsInPiggyBankGems(piggyBankGems, PiggyBankRewardType::minigameWin);
    });
    if (isStored && !endPanelSeesOldCount) showOnHud(MinigameGameOver::create(won, id));
    close();
}

void Minigame::crossCallBack(MenuItem*) {
    if (!decide()) return;
    playSound("market-cross.mp3");
    MinigameGameOver::showCrossCallbackAd();
    close();
}

void Minigame::onClose() {
    Sound::playMusic(GameApplication::getBackSound());
    StorePanel::onClose();
}
