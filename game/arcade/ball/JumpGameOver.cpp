#include "game/arcade/ball/JumpGameOver.h"

#include "engine/action/Action.h"
#include "game/activities/LuckyGiftsPanel.h"
#include "game/activities/PGBoard.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/arcade/ball/NativeInterface.h"
#include "game/arcade/ball/Universal.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/data/UnclaimedReward.h"
#include "game/ui/RewardBar.h"

struct JumpGameOver::Layout {
    float titleRise, boardRise, boardScale;
    TextPlace prompt;
};

namespace {

constexpr StoredNumber popUpTurn{"bjGameEndPanelNum"};
constexpr int scoreForReward = 20, runsWithoutReward = 2;
enum PopUp { chest = 1, keyChests = 2, luckyGifts = 3 };

constexpr float titleWidth = 465, slideSeconds = 0.15f, slideDistance = 900, scoreColumn = 135;
constexpr Vec2 boxesPlace{0, -85}, bestPrizePlace{0, 45};
constexpr TextPlace boxPrompt{{0, -270}, 40, {560, 0}}, eitherPrompt{{0, -310}, 34, {560, 150}};
constexpr float prizeRise = -235, prizeDistance = 175, readySeconds = 5, readyAfterBoxSeconds = 3;
constexpr float scoreSeconds = 0.8f;  // taps are ignored this long, because players may still tap to jump
constexpr float scoreAloneSeconds = 1.3f;  // time to see the score before a reward covers it

}  // namespace

bool JumpGameOver::init() {
    constexpr Layout plain{300, 100, 0.85f, {{0, -100}, 64, {560, 0}}};
    constexpr Layout withBoxes{335, 190, 0.58f, {{0, -300}, 44, {560, 0}}};
    if (!initBallScreen("JumpGameOver")) return false;
    loadCrossButton();
    gemBar = RewardBar::addTo(*this, ResourceId::bucks, 0);
    payRun();
    NativeInterface::showAllFullScreenAds();

    const bool hasReward = canShowBoxReward();
    const int popUp = hasReward ? nextPopUp() : 0;
    const bool hasBoxes = hasReward && TagManager::getBallJumpChestPopUpType() != 1;
    loadScores(hasBoxes ? withBoxes : plain);
    shopButton = addShopButton();
    if (hasBoxes) {
        loadBoxes();
    } else {
        // The player can't leave before getting the reward.
        if (popUp != 0) setButtonsEnabled(false);
        run(sequence(delay(popUp != 0 ? scoreAloneSeconds : scoreSeconds), call([this, popUp] {
                         setButtonsEnabled(true);
                         loadPopUp(popUp);
                     })));
    }
    return true;
}

void JumpGameOver::payRun() {
    const int coins = std::exchange(Universal::coinCount, 0);
    const bool isPaid = Trade::grant(ResourceId::bucks, coins, {"BallJump"}, [coins] {
        Universal::gamesPlayed.set(Universal::gamesPlayed.next());
        Universal::storedCoins.set(coins);
        if (coins > 0) UnclaimedReward::discard();
    });
    if (!isPaid || coins == 0) return;
    coinsToDouble = coins;
    gemBar->receive(panelSize.middle());
}

void JumpGameOver::menuDoubleCallback() {
    NativeInterface::playSound(BallSound::click);
    if (coinsToDouble == 0) return;
    const auto pay = [this] {
        if (Trade::grant(ResourceId::bucks, std::exchange(coinsToDouble, 0), {"BallJump"}))
            gemBar->receive(panelSize.middle());
    };
    RewardedVideo::show(this,
                        {.source = "JumpGameOver",
                         .event = "gaeJumpGameOver_Watch",
                         .otherwise = RewardedVideo::Otherwise::nothing},
                        pay);
}

bool JumpGameOver::canShowBoxReward() {
    const bool shows =
        Universal::score >= scoreForReward || Universal::boxRewardShowCounter == runsWithoutReward;
    Universal::boxRewardShowCounter = shows ? 0 : Universal::boxRewardShowCounter + 1;
    return shows;
}

// Returns the pop-up for this run, a value of PopUp; 0 for none. The remote value has one digit for each
// turn, starting with the hundreds.
int JumpGameOver::nextPopUp() {
    constexpr int places[] = {100, 10, 1};
    const int combination = std::max(TagManager::getBallJumpChestPopUpCombination(), 0),
              turn = popUpTurn.get();
    popUpTurn.set(popUpTurn.next() % static_cast<int>(std::to_string(combination).size()));
    return turn >= 0 && turn < std::ssize(places) ? combination / places[turn] % 10 : 0;
}

void JumpGameOver::setButtonsEnabled(bool enabled) {
    playTapEnabled = enabled;
    for (Node* control : {static_cast<Node*>(crossMenu.get()), shopButton.get(), tapToPlayLabel.get()})
        control->setVisible(enabled);
}

void JumpGameOver::loadPopUp(int kind) {
    if (kind == 0) return;
    // Gems are won and spent in the pop-ups.
    schedule("gems", [this](float) {
        gemBar->show(Resources::sharedManager()->amountOfResource(ResourceId::bucks));
    });
    if (kind == chest) {
        JumpChestPopUp::loadJumpChestPopUp(this, JumpChestPopUp::CallFrom::ballJump, Universal::score);
        PLOMFirebaseManager::sendAnalyticsEvent("BjgameendFreegiftshow");
    } else if (kind == keyChests) {
        if (PGBoard::getUnlockedKeysAmount() < PGBoard::maxKeys)
            PGBoard::setUnlockedKeysAmount(PGBoard::maxKeys);
        PGBoard::loadPGBoardPanel(PGBoard::CallFrom::ballJumpEnd);
    } else if (kind == luckyGifts) {
        LuckyGiftsPanel::loadLuckyGiftsPanel(LuckyGiftsPanel::CallFrom::ballJumpEnd);
    }
}

void JumpGameOver::loadScores(const Layout& layout) {
    canvas->picture(Universal::picture("gameover"), {{0, layout.titleRise + slideDistance}, titleWidth})
        ->run(moveBy(slideSeconds, {0, -slideDistance}));
    Sprite* board =
        canvas->picture(Universal::picture("scorepanel-new"), {{slideDistance, layout.boardRise}});
    board->setScale(layout.boardScale);
    board->run(sequence(delay(slideSeconds), moveBy(slideSeconds, {-slideDistance, 0})));
    DesignCanvas& face = DesignCanvas::within(*board, board->middle());
    const auto column = [&face](float x, std::string_view heading, std::string_view named, int points) {
        face.text(heading, {{x, 68}, 48, {240, 0}})->setTextColor(Color3B{255, 214, 90});
        face.text(std::to_string(points), {{x, -30}, 110, {240, 0}})->setName(named);
    };
    column(-scoreColumn, "SCORE", "run-score", Universal::score);
    column(scoreColumn, "BEST", "best-score", Universal::highScore.get());
    tapToPlayLabel = addPrompt("Tap to Play", layout.prompt);
}

void JumpGameOver::loadBoxes() {
    ChestBoxRow::addBestPrizeBar(*canvas, bestPrizePlace);
    boxes = canvas->add(
        ChestBoxRow::create(ChestBoxRow::CallFrom::ballJump, Universal::score,
                            {.slot = Universal::picture("jump-box-slot-collected"),
                             .shutBox = Universal::picture("jump-box-locked-icon"),
                             .openBox = Universal::picture("jump-box-open-box-icon")},
                            [this](const ChestPrize& prize, Vec2 world) { boxOpened(prize, world); }),
        boxesPlace);
    tapToOpenLabel = addPrompt("Tap to open a Box", boxPrompt);
    tapToPlayLabel->setVisible(false);
    shopButton->setVisible(false);
    run(sequence(delay(readySeconds), call([this] { updatedPlayTouchActived(); })));
}

void JumpGameOver::boxOpened(const ChestPrize& prize, Vec2 world) {
    if (prize.resourceId == ResourceId::bucks) {
        playSound("boxOpen.mp3");
        gemBar->receive(toNode(world));
    }
    if (!std::exchange(boxOpenedOnce, true))
        run(sequence(delay(readyAfterBoxSeconds), call([this] { updatedPlayTouchActived(); })));
}

void JumpGameOver::updatedPlayTouchActived() {
    playTapEnabled = true;
    if (tapToOpenLabel) tapToOpenLabel->removeFromParent();
    if (!boxOpenedOnce) tapToOpenLabel = addPrompt("Tap to open a Box\n or \nTap to Play", eitherPrompt);
    tapToPlayLabel->setVisible(boxOpenedOnce);
    shopButton->setVisible(boxOpenedOnce);
}

void JumpGameOver::JumpChestPopUpDelegateCallBack(const std::vector<ChestPrize>& paid) {
    if (isClosed()) return;
    float x = -prizeDistance * (static_cast<float>(paid.size()) - 1) / 2;
    for (const ChestPrize& prize : paid) {
        ChestBoxRow::showPrize(*canvas->picture(Universal::picture("jump-box-slot"), {{x, prizeRise}}), prize,
                               "+");
        x += prizeDistance;
    }
}

void JumpGameOver::onTouchEnded(Touch*, Event*) {
    if (!playTapEnabled || (boxes && boxes->isOpening())) return;
    NativeInterface::playSound(BallSound::click);
    Universal::chooseBackground();
    startRun();
}
