#include "game/activities/DiceBoardPanel.h"

#include "engine/action/Action.h"
#include "engine/core/Random.h"
#include "engine/sound/Sound.h"
#include "game/activities/RefreshBar.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/PaymentGuard.h"

namespace {

// The ring of cells and everything inside it, relative to the ring's centre, which is at `ringPlace`.
constexpr int columns = 7, rows = 4;
constexpr Vec2 ringPlace{0, -85}, firstCell{-282, 144}, cellDistance{94, -96}, tokenRise{0, 34};
constexpr float ringScale = 0.92f, tokenWidth = 92;
constexpr Vec2 diePlace{-145, 0}, rollPlace{80, 14};
constexpr TextPlace freeWait{{80, -54}, 28}, videoTitle{{26, 3}, 36, {150, 0}};  // videoTitle: on its button
// Relative to the centre of the start cell.
constexpr TextPlace startText{{0, -20}, 22, {68, 0}}, lapText{{0, 14}, 44, {70, 0}};

// The row of lap rewards above the ring, and the refresh bar below it. `lapBarX` and `lapCellRise` are
// relative to `lapRowPlace`.
constexpr Vec2 lapRowPlace{0, 160}, refreshPlace{0, -385};
constexpr float lapBarWidth = 432, lapBarX = -24, lapCellRise = 72;

constexpr float flickerSeconds = 0.2f, rollSeconds = 3, faceSeconds = 1, stepSeconds = 0.35f;
constexpr float appearSeconds = 0.05f, blinkSeconds = 0.15f, pauseSeconds = 2, newLapSeconds = 1.5f;
constexpr uint8_t passingOpacity = 191, blinkOpacity = 25, tokenOverPrizeOpacity = 64;
constexpr float prizeSeconds = 1.1f;

std::string picture(std::string_view name) {
    return imagesMinigameDiceBoardPath + std::string(name);
}

void playDiceSound(const std::string& name) {
    Sound::playEffect(picture("Sound/dice-" + name + ".mp3"));
}

// Cells are numbered clockwise from the top left.
Vec2 getDiceBoardCellPosition(int cell) {
    constexpr int half = DiceBoard::cellCount / 2;
    const int along = cell % half;
    int column = std::min(along, columns - 1), row = along - column;
    if (cell >= half) {
        column = columns - 1 - column;
        row = rows - 1 - row;
    }
    return firstCell + Vec2{cellDistance.x * column, cellDistance.y * row};
}

Vec2 getDiceBoardProgressStatusPosition(int lap) {
    return {lapBarX - lapBarWidth / 2 + lapBarWidth * (lap + 1) / DiceBoard::rewardedLaps, lapCellRise};
}

}  // namespace

bool DiceBoardPanel::init() {
    if (!initTitledBoard(picture("dice-board-bg.jpg"), "Dice Board!")) return false;
    loadBoardData();
    ring = &DesignCanvas::within(*canvas, ringPlace);
    ring->setScale(ringScale);
    cellLayer = &DesignCanvas::within(*ring, {});
    highlight = ring->picture(picture("dice-board-cell-selected.png"));
    highlight->setVisible(false);
    token = ring->picture(picture("icon-position-in-board.png"), {{}, tokenWidth});
    die = ring->picture(picture("dice-1.png"), {diePlace});
    lapRow = &DesignCanvas::within(*canvas, lapRowPlace);

    loadDiceRollBoard(event.isOver() ? Board::fresh : Board::stored);
    loadDiceBoardProgressStatus();
    loadRollButton();
    loadRefreshBar();
    updatedRollDiceButton();
    sendEvent("gaeDiceBoard_PanelOpen");
    return true;
}

void DiceBoardPanel::loadDiceRollBoard(Board board) {
    const int tokenCell = board == Board::fresh ? startCell : getDiceBoardSelectedCellIndex();
    cellLayer->removeAllChildren();
    for (int i = 0; i < cellCount; ++i) {
        Sprite* cell = cellLayer->picture(picture("dice-board-cell.png"), {getDiceBoardCellPosition(i)});
        cells[i] = cell;
        if (i != startCell) showPrize(*cell, prizeOf(i));
        if (board == Board::fresh) {
            cell->setVisible(false);
            cell->run(sequence(delay(appearSeconds * i), show()));
        } else if (i != tokenCell && isBoardCellRewardClaimed(i)) {
            setClaimedRewardBoardCell(i);
        }
    }
    DesignCanvas& start = DesignCanvas::within(*cells[startCell], cells[startCell]->middle());
    startLabel = start.darkText("", startText);
    lapLabel = start.darkText("", lapText);
    showStartCell(tokenCell != startCell);
    token->setPosition(getDiceBoardCellPosition(tokenCell) + tokenRise);
}

void DiceBoardPanel::showStartCell(bool hasLapBegun) {
    startLabel->setText(hasLapBegun ? localized("Circle") : localizedAs("Start (place)", "Start"));
    lapLabel->setText(hasLapBegun ? std::to_string(lapNumber()) : "");
}

void DiceBoardPanel::setClaimedRewardBoardCell(int cell) {
    Sprite* mark =
        cells[cell]->add(Sprite::create(picture("claimed-reward-cell.png")), cells[cell]->middle(), 1);
    mark->setScale(0.75f);
    mark->run(scaleTo(0.5f, 1));
}

void DiceBoardPanel::loadDiceBoardProgressStatus() {
    lapRow->removeAllChildren();
    lapRow->bar(picture("dice-board-progress-bar-back.png"), picture("dice-board-progress-bar.png"),
                {lapBarX, 0}, percentageOf(getDiceBoardProgressStatus(), rewardedLaps * cellCount));
    for (int lap = 0; lap < rewardedLaps; ++lap) {
        Sprite* cell = lapRow->picture(picture("dice-board-progress-reward-cell.png"),
                                       {getDiceBoardProgressStatusPosition(lap)});
        showPrize(*cell, lapReward(lap));
        if (lap + 1 < lapNumber())
            cell->add(Sprite::create(picture("claimed-reward-cell.png")), cell->middle(), 1);
    }
}

void DiceBoardPanel::loadRollButton() {
    freeButton = ring->button({.name = "free-roll",
                               .picture = picture("btn-free-roll.png"),
                               .title = "Free Roll",
                               .titleSize = 40,
                               .at = {rollPlace.x, 0}},
                              [this] {
                                  if (shownRoll) return;
                                  if (!refusesRoll()) startDiceRolling(true);
                                  sendEvent("gaeDiceBoard_Roll_Free");
                              });
    waitControls = &DesignCanvas::within(*ring, {});
    videoButton = waitControls->button(
        {.name = "video-roll", .picture = picture("btn-watch-ads-roll-dice.png"), .at = rollPlace}, [this] {
            if (refusesRoll() || !PaymentGuard::allows(*videoButton)) return;
            watchVideo("gaeDiceBoard_AdWatchClicked",
                       {.source = "DiceBoard",
                        .event = "gaeDiceBoard_AdWatched",
                        .completedEvent = "gaeDiceBoard_Roll_Video"},
                       [this] { startDiceRolling(false); });
        });
    DesignCanvas::within(*videoButton, videoButton->middle(), 1).text("Roll Now", videoTitle);
    freeClock = addClock(*waitControls, freeWait);
}

void DiceBoardPanel::loadRefreshBar() {
    const auto showNewBoard = [this] {
        loadDiceRollBoard(Board::fresh);
        loadDiceBoardProgressStatus();
        updatedRollDiceButton();
        showHeldAmounts();
    };
    refreshBar =
        canvas->add(RefreshBar::create({.event = event,
                                        .plate = picture("refresh-layer-bg.png"),
                                        .button = picture("btn-refresh-dice-board.png"),
                                        .alertTitle = "Refresh!",
                                        .shortage = "You do not have enough resources to buy this item.",
                                        .logName = "DiceBoardMG",
                                        .refreshEvent = "gaeDiceBoard_Refresh",
                                        .isBusy = [this] { return shownRoll.has_value(); },
                                        .reset = resetDiceRollBoard,
                                        .showNewBoard = showNewBoard}),
                    refreshPlace);
}

void DiceBoardPanel::updatedRollDiceButton() {
    const bool isFree = freeRoll.isOver();
    freeButton->setVisible(isFree);
    waitControls->setVisible(!isFree);
    if (!isFree) freeClock->runUntil(freeRoll.endTime(), [this] { updatedRollDiceButton(); });
}

void DiceBoardPanel::showDiceNumber(int face) {
    die->setPicture(picture("dice-" + std::to_string(face) + ".png"));
}

// --- a roll ---

void DiceBoardPanel::after(float seconds, std::function<void()> next) {
    run(sequence(delay(seconds), call(std::move(next))));
}

bool DiceBoardPanel::refusesRoll() {
    if (shownRoll) return true;
    if (!isAllBoardCellRewardClaimedCompleted()) return false;
    showAlert("Reward!", "You have collected all rewards.",
              {{"OK"}, {"RESET", [this] { refreshBar->offer(); }}}, this);
    return true;
}

void DiceBoardPanel::startDiceRolling(bool isFree) {
    if (shownRoll) return;
    const int from = getDiceBoardSelectedCellIndex();
    shownRoll = roll(isFree);
    if (!shownRoll) return updatedRollDiceButton();
    if (shownRoll->lap) sendEvent("gaeDiceBoard_Circle_" + std::to_string(*shownRoll->lap));
    playDiceSound("roll-tap");
    for (const auto& button : {freeButton, videoButton})
        addShader(static_cast<Sprite*>(button->normalPicture()));
    schedule("flicker", [this](float) { showDiceNumber(Random::between(1, faces)); }, flickerSeconds);
    after(rollSeconds, [this] { stopDiceRolling(); });
    after(rollSeconds + faceSeconds, [this, from] {
        from == startCell ? showStartCell(true) : setClaimedRewardBoardCell(from);
        startBoardCellRound(0);
    });
}

void DiceBoardPanel::stopDiceRolling() {
    unschedule("flicker");
    showDiceNumber(static_cast<int>(shownRoll->path.size()));
}

void DiceBoardPanel::startBoardCellRound(size_t step) {
    const int cell = shownRoll->path[step];
    const size_t next = step + 1;
    token->setPosition(getDiceBoardCellPosition(cell) + tokenRise);
    playDiceSound("roll-" + std::to_string(next));
    highlight->setVisible(cell != startCell);
    highlight->setPosition(getDiceBoardCellPosition(cell));
    highlight->setOpacity(passingOpacity);
    if (cell == startCell) return completedDiceBoardRound(next);
    if (next < shownRoll->path.size()) return after(stepSeconds, [this, next] { startBoardCellRound(next); });
    // The token fades so that the prize is visible before it flies away.
    token->run(
        sequence(fadeTo(blinkSeconds, tokenOverPrizeOpacity), delay(prizeSeconds), fadeIn(blinkSeconds)));
    highlight->run(sequence(repeat(sequence(fadeTo(blinkSeconds, blinkOpacity), fadeIn(blinkSeconds)), 3),
                            delay(0.5f), hide(), call([this] { showWonPrize(); })));
}

void DiceBoardPanel::completedDiceBoardRound(size_t nextStep) {
    loadDiceRollBoard(Board::fresh);
    if (shownRoll->lap) {
        after(1, [this, lap = *shownRoll->lap] {
            flyWithSound(lapReward(lap).resource, lapRowPlace + getDiceBoardProgressStatusPosition(lap));
        });
    }
    if (nextStep == shownRoll->path.size()) return after(pauseSeconds, [this] { showAfterDiceRollStop(); });
    after(newLapSeconds, [this, nextStep] {
        showStartCell(true);
        startBoardCellRound(nextStep);
    });
}

void DiceBoardPanel::showWonPrize() {
    flyWithSound(shownRoll->prize->resource,
                 ring->toParent().apply(getDiceBoardCellPosition(shownRoll->path.back())));
    after(pauseSeconds, [this] { showAfterDiceRollStop(); });
}

void DiceBoardPanel::flyWithSound(int resource, Vec2 from) {
    playDiceSound("reward-collect");
    flyPrize(resource, from);
}

void DiceBoardPanel::showAfterDiceRollStop() {
    shownRoll.reset();
    for (const auto& button : {freeButton, videoButton})
        resetShader(static_cast<Sprite*>(button->normalPicture()));
    if (freeButton->visible()) PaymentGuard::protect(*videoButton);  // the video replaces the free roll
    updatedRollDiceButton();
    loadDiceBoardProgressStatus();
    if (!event.isOver()) refreshBar->updateCountdown();
}
