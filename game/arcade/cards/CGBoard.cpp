#include "game/arcade/cards/CGBoard.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/platform/Vibration.h"
#include "engine/skeleton/Skeleton.h"
#include "engine/sound/Sound.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebase.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/arcade/cards/CGPlayer.h"
#include "game/arcade/cards/CoinPlate.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/EditNamePanel.h"

namespace {

// Relative to the centre of a design that is scaled to fit the window.
constexpr Size design{640, 960};
constexpr Vec2 tablePlace{0, -20}, dealerFeet{0, 150}, potPlace{0, 92};
constexpr float dealerScale = 0.45f, potScale = 1.25f, stakeBadgeScale = 0.75f, wonBadgeScale = 0.85f;
struct SeatPlace {
    Vec2 at;
    float scale;
    CGPlayer::CardSide side;
};
constexpr SeatPlace seatPlaces[CardHand::seatCount] = {{{0, -245}, 0.8f, CGPlayer::CardSide::right},
                                                       {{-240, -30}, 0.6f, CGPlayer::CardSide::right},
                                                       {{-232, 225}, 0.6f, CGPlayer::CardSide::right},
                                                       {{232, 225}, 0.6f, CGPlayer::CardSide::left},
                                                       {{240, -30}, 0.6f, CGPlayer::CardSide::left}};
constexpr TextPlace commentaryPlace{{0, 36}, 28, {350, 0}};
constexpr float actionsY = -425, showX = -234, packX = -78, betX = 78, raiseX = 234;
constexpr Vec2 minusPlace{betX, 70};
constexpr TextPlace stakeTitle{{0, 20}, 22, {116, 0}}, stakeAmount{{0, -8}, 30, {116, 0}};
constexpr const char* shortage = "Not enough resources!";
constexpr int aboveSeatsZ = 100;
constexpr int backgroundCount = 18, gestureCount = 4;

constexpr float openingSeconds = 0.5f, bootSeconds = 0.2f, stakeFlightSeconds = 0.5f, showdownSeconds = 0.7f,
                potFlightSeconds = 1;
constexpr float commentarySeconds = 3, commentaryFade = 1, vibrationSeconds = 0.1f;
// The pause between hands has two halves; an interstitial replaces the second.
constexpr float halfPause = 4, pauseAfterInterstitial = 1;
constexpr int longestThought = 10;

enum class InterstitialPlace { closeAndWin = 1, pack, everyHand };

bool interstitialsAt(InterstitialPlace place) {
    return TagManager::getCardgameIntPosition() == static_cast<int>(place);
}

void loadInterstitial() {
    if (PlayerState::hasPurchased() || PLOMFirebase::isInterstitialAdsAvailable3()) return;
    PLOMFirebase::initInterstitialAd3();
    PLOMFirebase::loadInterstitialAd3(Config::sharedManager()->admobInterstitialUnit3);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInterstitial_Load");
}

bool showInterstitial(std::function<void(const std::string&)> closed = {}) {
    if (PlayerState::hasPurchased() || !PLOMFirebase::isInterstitialAdsAvailable3()) return false;
    PLOMFirebaseManager::sendAnalyticsEvent("CardGame_ShowInterstitial");
    PLOMFirebaseManager::sharedManager()->ad3Delegate = std::move(closed);
    PLOMFirebase::showInterstitialAd3();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInterstitial_Show");
    return true;
}

int playerCoins() {
    return Resources::sharedManager()->amountOfResource(ResourceId::coins);
}

bool payOrGrant(int change) {
    return change < 0 ? Trade::pay(ResourceId::coins, -change) : Trade::grant(ResourceId::coins, change);
}

void reportCoins(const std::string& event, const std::string& parameter) {
    PLOMFirebaseManager::sendAnalyticsEvent(event, parameter, "Coins: " + std::to_string(playerCoins()));
}

std::string buttonPicture(std::string_view color) {
    return imagesCardGamePath + "cg-button-" + std::string(color) + ".png";
}

}  // namespace

bool CGBoard::init() {
    if (!initWithTouch()) return false;
    Application::keepScreenOn(true);
    reportCoins("CardGame_Start", "Game_Start");
    Sound::playMusic(soundCardGamePath + "cg-music-background.mp3");
    loadBackground((application->isLowDevice ? fightStageLowResulationPath : fightStagePath) +
                   "fight-stage-background-" + std::to_string(Random::between(1, backgroundCount)) + ".jpg");
    loadCrossButton();
    loadBoard();
    scheduleOnce(&CGBoard::loadProfileEdit, openingSeconds);
    loadInterstitial();
    return true;
}

void CGBoard::crossCallBack(MenuItem* sender) {
    if (interstitialsAt(InterstitialPlace::closeAndWin)) showInterstitial();
    StorePanel::crossCallBack(sender);
}

void CGBoard::onClose() {
    reportCoins("CardGame_End", "GameEND");
    Application::keepScreenOn(false);
    Sound::playMusic(GameApplication::getBackSound());
}

// --- setting the table ---

void CGBoard::loadBoard() {
    table = &DesignCanvas::addTo(*this, panelSize.middle());
    table->setScale(std::min(panelSize.width / design.width, panelSize.height / design.height));
    boardAnimation = table->add(Skeleton::create(skeletalAnimationRigPath + "7312/7312a.json"), dealerFeet);
    boardAnimation->setScale(-dealerScale, dealerScale);
    boardAnimation->play("1", true);
    table->picture(imagesCardGamePath + "card-game-board.png", {tablePlace});
}

// Asks players without a name for one first, but they may start without it.
void CGBoard::loadProfileEdit(float) {
    if (!EditNamePanel::shouldAskForName()) return startGame();
    EditNamePanel::loadPanel(whileAlive(this, [this] { startGame(); }));
    startButton = table->button({.name = "start",
                                 .picture = buttonPath + "btn-rect-cir-green-nor-wide.png",
                                 .title = "Start",
                                 .titleSize = 40},
                                [this] { startGame(); });
}

void CGBoard::startGame() {
    if (hand) return;
    if (startButton) startButton->removeFromParent();
    hand.emplace(playerCoins(), payOrGrant);
    pot = table->add(CoinPlate::create(0), potPlace);
    pot->setScale(potScale);
    pot->setName("pot");
    commentaryLabel = table->text("", commentaryPlace);
    commentaryLabel->setZ(aboveSeatsZ);
    loadPlayer();
    loadBetPackButton();
    initialize();
}

void CGBoard::loadPlayer() {
    for (int seat = 0; seat < CardHand::seatCount; ++seat) {
        const SeatPlace& place = seatPlaces[seat];
        playerList[seat] = table->add(CGPlayer::create(seat, place.side), place.at);
        playerList[seat]->setScale(place.scale);
    }
}

void CGBoard::loadBetPackButton() {
    actions = &DesignCanvas::within(*table, {0, actionsY});
    showButton =
        actions->button({.name = "show", .picture = buttonPicture("blue"), .title = "SHOW", .at = {showX, 0}},
                        [this] { makeOwnMove(CardGameMove::show); });
    actions->button({.name = "pack", .picture = buttonPicture("red"), .title = "PACK", .at = {packX, 0}},
                    [this] { packCallBack(); });
    betAmountLabel = addStakeButton("bet", "BET", "green", betX, CardGameMove::bet);
    raiseAmountLabel = addStakeButton("raise", "RAISE", "yellow", raiseX, CardGameMove::raise);
    raiseButton = raiseAmountLabel->ancestor<ImageItem>();
    minusButton = actions->button(
        {.name = "minus", .picture = simulationPath + "btn-level-minus.png", .at = minusPlace},
        [this] { minusButtonCallBack(); });
    minusButton->setVisible(false);
}

Label* CGBoard::addStakeButton(std::string_view name, std::string_view title, std::string_view color, float x,
                               CardGameMove move) {
    ImageItem* button =
        actions->button({.name = std::string(name), .picture = buttonPicture(color), .at = {x, 0}},
                        [this, move] { makeOwnMove(move); });
    DesignCanvas& face = DesignCanvas::within(*button, button->middle(), 1);
    face.text(title, stakeTitle);
    return face.text("", stakeAmount);
}

ImageItem* CGBoard::loadRevealButton() {
    ImageItem* button = table->button(
        {.name = "reveal", .picture = buttonPicture("green"), .title = "PLAY", .at = {0, actionsY}},
        [this] { revealCallBack(); });
    button->setVisible(false);
    return button;
}

void CGBoard::setPlayerGift(int gift) {
    for (const auto& player : playerList)
        if (player) player->recieveGift(gift);
}

// --- a hand ---

void CGBoard::initialize() {
    std::array<int, CardHand::seatCount> cardValues{};
    for (int seat = 0; seat < CardHand::seatCount; ++seat)
        cardValues[seat] = playerList[seat]->initializeAgain();
    hand->seats[CardHand::ownSeat].coins = playerCoins();
    hand->deal(cardValues);
    playerList[CardHand::ownSeat]->updatedPlayerResource(hand->seats[CardHand::ownSeat]);
    actions->setVisible(false);
    shownPot = 0;
    updatedPotValue();
    startGameBYTakingAmount(0);
}

void CGBoard::initializeAgain(float) {
    PLOMFirebaseManager::sendAnalyticsEvent("CardGame_StartRound", "GamePlay");
    initialize();
}

// Each seat pays the boot, the stake before the cards are dealt.
void CGBoard::startGameBYTakingAmount(int seat) {
    if (seat < CardHand::seatCount) {
        return run(sequence(delay(bootSeconds), call([this, seat] {
                                const bool paid = hand->takeStake(seat);
                                showPayment(seat, paid);
                                if (!paid && seat == CardHand::ownSeat) loadComentry(localized(shortage));
                                startGameBYTakingAmount(seat + 1);
                            })));
    }
    for (int i = 0; i < CardHand::seatCount; ++i) {
        playerList[i]->removeBetResource();
        if (!hand->seats[i].isPacked) playerList[i]->showPlayerCardInBoard();
    }
    updatedPotValue();
    hand->beginTurns();
    if (hand->isOver) return showGameWinner();
    scheduleUpdate();
    beginTurn();
}

void CGBoard::beginTurn() {
    turnElapsedTime = 0;
    thinkTime = static_cast<float>(Random::between(1, longestThought));
    playSound("CardGame/cg-player-change");
    playerList[hand->currentSeat]->startProgressBar();
    if (isOwnTurn()) checkSelfPlayer();
}

void CGBoard::checkSelfPlayer() {
    const auto showAmount = [](Label& label, int amount) {
        label.setText(getStringCommaFormatedBD(amount));
        label.shrinkToFit(stakeAmount.room);
    };
    showAmount(*betAmountLabel, hand->currentBetAmount);
    showAmount(*raiseAmountLabel, 2 * hand->currentBetAmount);
    raiseButton->setVisible(hand->mayRaise());
    showButton->setVisible(hand->mayShow());
    actions->setVisible(true);
    vibrate(vibrationSeconds);
}

void CGBoard::update(float seconds) {
    turnElapsedTime += seconds;
    if (isOwnTurn()) {
        if (turnElapsedTime > CGPlayer::turnSeconds) packCallBack();
    } else if (turnElapsedTime > thinkTime) {
        makeMove(CardHand::decideNextMove(hand->activeSeats()));
    }
}

void CGBoard::packCallBack() {
    if (makeOwnMove(CardGameMove::pack) && interstitialsAt(InterstitialPlace::pack)) showInterstitial();
    PLOMFirebaseManager::sendAnalyticsEvent("CardGame_PackCallback", "GamePlay", "packCallBack", 0);
}

void CGBoard::plusButtonCallBack() {
    if (!isOwnTurn()) return;
    hand->seats[CardHand::ownSeat].betAmount = 2 * hand->currentBetAmount;
    minusButton->setVisible(false);
}

void CGBoard::minusButtonCallBack() {
    if (!isOwnTurn()) return;
    hand->seats[CardHand::ownSeat].betAmount /= 2;
    minusButton->setVisible(false);
    raiseButton->setVisible(true);
}

// Refuses a raise that the player can't afford, because he would drop out although he can still bet.
bool CGBoard::makeOwnMove(CardGameMove move) {
    if (!isOwnTurn()) return false;
    if (move == CardGameMove::raise && hand->mayOnlyBet()) {
        loadComentry(localized(shortage));
        return false;
    }
    makeMove(move);
    return true;
}

void CGBoard::makeMove(CardGameMove move) {
    actions->setVisible(false);
    const CardHand::Played played = hand->play(move);
    playerList[played.seat]->stopProgressBar();
    showPayment(played.seat, played.paid);
    if (hand->isOver) {
        unscheduleUpdate();
        return move == CardGameMove::show ? scheduleOnce(&CGBoard::showGameWinner, showdownSeconds)
                                          : showGameWinner();
    }
    const std::string& mover = playerList[played.seat]->playerName;
    loadComentry(!played.paid    ? localized("%@ packed", mover)
                 : played.raised ? localized("%@ raised to %@", mover, played.stake)
                                 : localized("%@ bet %@", mover, played.stake));
    if (played.beganRound) {
        for (const auto& player : playerList) player->removeBetResource();
        updatedPotValue();
    }
    beginTurn();
}

// A seat that can't pay drops out.
void CGBoard::showPayment(int seat, bool paid) {
    CGPlayer& player = *playerList[seat];
    if (!paid) return player.setPacked();
    CardSeat state = hand->seats[seat];
    if (seat == hand->winner) state.coins -= hand->wonAmount;  // already paid, but shown later
    player.showStake(state);
    shownPot += state.betAmount;
    addFlyingBadge(state.betAmount, player.stakePlace(), stakeBadgeScale)
        ->run(sequence(moveTo(stakeFlightSeconds, potPlace), call([this] {
                           updatedPotValue();
                           playSound("CardGame/cg-pot-value-add");
                       }),
                       removeSelf()));
}

CoinPlate* CGBoard::addFlyingBadge(int amount, Vec2 from, float badgeScale) {
    CoinPlate* badge = table->add(CoinPlate::create(amount), from, aboveSeatsZ);
    badge->setScale(badgeScale);
    return badge;
}

void CGBoard::updatedPotValue() {
    pot->setAmount(shownPot);
    boardAnimation->play(std::to_string(Random::between(1, gestureCount)), true);
}

void CGBoard::loadComentry(const std::string& text) {
    commentaryLabel->stopAllActions();
    commentaryLabel->setText(text);
    commentaryLabel->shrinkToFit(commentaryPlace.room);
    commentaryLabel->setOpacity(255);
    commentaryLabel->run(sequence(delay(commentarySeconds), fadeOut(commentaryFade)));
}

// --- the end of a hand ---

void CGBoard::revealCallBack() {
    if (!hand || hand->currentSeat == CardHand::nobody) return;
    playerList[hand->currentSeat]->stopProgressBar();
    actions->setVisible(false);
    unscheduleUpdate();
    hand->finish();
    showGameWinner();
}

void CGBoard::alertViewCallBack(int button) {
    if (button == 0) return close();
    if (hand && hand->isOver) scheduleOnce(&CGBoard::initializeAgain, 0);
}

void CGBoard::showGameWinner(float) {
    for (int seat = 0; seat < CardHand::seatCount; ++seat) {
        playerList[seat]->removeBetResource();
        if (hand->seats[seat].isPacked) continue;
        playerList[seat]->showPlayerCard();
        playerList[seat]->playerCardValueAnimation(seat == hand->winner);
    }
    updatedPotValue();
    const bool won = hand->winner == CardHand::ownSeat;
    if (hand->winner != CardHand::nobody) {
        giveWinnerBet();
        playSound("CardGame/cg-win");
        loadComentry(won ? localized("You Won") : localized("%@ Won", playerList[hand->winner]->playerName));
    }
    if (won) PLOMFirebaseManager::sendAnalyticsEvent("CardGame_Win", "GamePlay", "packCallBack", 0);
    if (interstitialsAt(InterstitialPlace::everyHand) ||
        (won && interstitialsAt(InterstitialPlace::closeAndWin)))
        scheduleOnce(&CGBoard::interstitialStep, halfPause);
    else
        scheduleOnce(&CGBoard::initializeAgain, 2 * halfPause);
}

void CGBoard::giveWinnerBet() {
    const int seat = hand->winner;
    playerList[seat]->winnerAnimation();
    addFlyingBadge(shownPot, potPlace, wonBadgeScale)
        ->run(sequence(moveTo(potFlightSeconds, playerList[seat]->position()), call([this, seat] {
                           playerList[seat]->updatedPlayerResource(hand->seats[seat]);
                           shownPot = 0;
                           updatedPotValue();
                       }),
                       removeSelf()));
}

void CGBoard::interstitialStep(float) {
    if (!showInterstitial(bound(this, &CGBoard::onInterstitial3AdClosed)))
        scheduleOnce(&CGBoard::initializeAgain, halfPause);
}

void CGBoard::onInterstitial3AdClosed(const std::string&) {
    if (!isClosed()) scheduleOnce(&CGBoard::initializeAgain, pauseAfterInterstitial);
}
