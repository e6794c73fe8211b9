#include "game/activities/GachaBoxPanel.h"

#include "engine/input/TouchDispatcher.h"
#include "game/activities/RefreshBar.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/PaymentGuard.h"

namespace {

constexpr int columns = 5, middleBox = 7, coverZ = 10;
constexpr Vec2 firstCell{-236, 246}, cellDistance{118, -134}, infoPlace{0, -226}, refreshPlace{0, -404};
constexpr Size shelf{612, 20};
constexpr float shelfDrop = 65;
// Relative to the centre of a box (the video icon, its text and `freeText`) or to `infoPlace` (the others).
constexpr Vec2 videoIconPlace{0, -36}, startPlace{0, -52};
constexpr TextPlace videoText{{10, -35}, 19, {58, 0}}, freeText{{0, -34}, 24, {90, 0}};
constexpr TextPlace startCaption{{0, 68}, 26, {480, 0}}, excludedCount{{0, 22}, 30, {480, 0}};
constexpr TextPlace remainingCaption{{0, 72}, 24, {480, 0}}, remainingCount{{0, 34}, 36};
constexpr TextPlace freeCaption{{0, -22}, 24, {480, 0}}, freeCountdown{{0, -60}, 34};
constexpr float aloneDrop = 48;  // moves the number of remaining rewards down when no countdown is below it
constexpr Color4B countColor{255, 236, 80}, videoTextColor{252, 232, 177};

constexpr float halfFlipSeconds = 0.25f, gatherStagger = 0.1f, moveSeconds = 0.1f, gatheredSeconds = 1.7f;

std::string picture(std::string_view name) {
    return imagesMinigameGachaBoxPath + std::string(name);
}

Vec2 getGachaBoxCellPosition(int position) {
    return firstCell + Vec2{cellDistance.x * (position % columns), cellDistance.y * (position / columns)};
}

}  // namespace

bool GachaBoxPanel::init() {
    if (!initTitledBoard(picture("gacha-box-bg.png"), "Gift Card!")) return false;
    loadGachaBoxData();
    for (int first = 0; first < boxCount; first += columns)
        canvas->add(createPlate(picture("refresh-layer-bg.png"), shelf),
                    {0, getGachaBoxCellPosition(first).y - shelfDrop});
    grid = &DesignCanvas::within(*canvas, {});
    loadGachaBoxBoard();
    loadInfo();
    updatedInfo();
    loadRefreshLayer();
    sendEvent("gaeGachaBox_PanelOpen");
    return true;
}

void GachaBoxPanel::loadGachaBoxBoard() {
    grid->removeAllChildren();
    for (int position = 0; position < boxCount; ++position) loadCell(position);
}

void GachaBoxPanel::loadCell(int position) {
    Cell& cell = cells[position] = {};
    cell.button = grid->button({.name = "box-" + std::to_string(position),
                                .picture = picture("box-cell-bg.png"),
                                .at = getGachaBoxCellPosition(position)},
                               [this, position] { tapped(position); });
    Sprite* face = cell.button->add(Sprite::create(picture("box-cell-bg.png")), cell.button->middle(), 1);
    face->setName("face");
    showPrize(*face, prizeOf(position));

    cell.cover =
        cell.button->add(Sprite::create(picture("box-cell-back-bg.png")), cell.button->middle(), coverZ);
    DesignCanvas& lid = DesignCanvas::within(*cell.cover, cell.cover->middle());
    cell.videoIcon = lid.picture(picture("ads-watch-icon.png"), {videoIconPlace});
    DesignCanvas::within(*cell.videoIcon, cell.videoIcon->middle() - videoIconPlace)
        .text("OPEN", videoText)
        ->setTextColor(videoTextColor);
    cell.freeLabel = lid.text("FREE", freeText);
    cell.videoIcon->setVisible(false);
    cell.freeLabel->setVisible(false);

    const bool isCovered = getBoxCellStatus(position) == BOX_HIDDEN;
    cell.cover->setVisible(isCovered);
    face->setVisible(!isCovered);
    setBoxCellStatusView(position);
}

void GachaBoxPanel::setBoxCellStatusView(int position) {
    Cell& cell = cells[position];
    if (cell.mark) cell.mark->removeFromParent();
    const BOX_STATUS status = getBoxCellStatus(position);
    if (status != BOX_EXCLUDED && status != BOX_RECEIVED) return;
    const char* mark = status == BOX_EXCLUDED ? "excluded-reward-cell.png" : "received-reward-cell.png";
    cell.mark = cell.button->add(Sprite::create(picture(mark)), cell.button->middle(), 2);
    cell.mark->setScale(0.75f);
    cell.mark->run(scaleTo(0.15f, 1));
}

void GachaBoxPanel::loadInfo() {
    canvas->picture(picture("receive-prizes-info-layer.png"), {infoPlace});

    excludingInfo = &DesignCanvas::within(*canvas, infoPlace);
    excludingInfo->text("Exclude any 3 prizes to start", startCaption);
    excludedLabel = excludingInfo->text("", excludedCount);
    startButton = excludingInfo->button({.name = "start",
                                         .picture = picture("btn-game-start.png"),
                                         .title = "Receive prizes",
                                         .at = startPlace},
                                        [this] { btnGameStartCallBack(); });

    openingInfo = &DesignCanvas::within(*canvas, infoPlace);
    openingInfo->text("Remaining Rewards:", remainingCaption);
    remainingLabel = openingInfo->text("", remainingCount);
    freeWait = &DesignCanvas::within(*openingInfo, {});
    freeWait->text("Free Claim In:", freeCaption);
    freeClock = addClock(*freeWait, freeCountdown);
    for (Label* count :
         std::initializer_list<Label*>{excludedLabel.get(), remainingLabel.get(), freeClock.get()})
        count->setTextColor(countColor);
}

void GachaBoxPanel::loadRefreshLayer() {
    const auto showNewBoard = [this] {
        loadGachaBoxBoard();
        updatedInfo();
        showHeldAmounts();
    };
    refreshBar = canvas->add(RefreshBar::create({.event = event,
                                                 .plate = picture("refresh-layer-bg.png"),
                                                 .button = picture("btn-refresh.png"),
                                                 .alertTitle = "Refresh Now!",
                                                 .shortage = "You do not have enough resources.",
                                                 .logName = "GachaBoxMG",
                                                 .refreshEvent = "gaeGachaBox_Refresh",
                                                 .isBusy = [this] { return isShuffling || turningBoxes > 0; },
                                                 .reset = resetGachaBoxData,
                                                 .showNewBoard = showNewBoard}),
                             refreshPlace);
}

void GachaBoxPanel::updatedInfo() {
    const bool hasStarted = getGachaBoxRewardClaimStart();
    excludingInfo->setVisible(!hasStarted);
    openingInfo->setVisible(hasStarted);

    const int excluded = getBoxCellTotalStatus(BOX_EXCLUDED);
    excludedLabel->setText(localized("Excluded %@/%@", excluded, exclusions));
    auto* buttonPicture = static_cast<Sprite*>(startButton->normalPicture());
    excluded < exclusions ? addShader(buttonPicture) : resetShader(buttonPicture);
    remainingLabel->setText(std::to_string(getBoxCellTotalStatus(BOX_HIDDEN)) + "/" +
                            std::to_string(boxCount));

    freeWait->setVisible(!freeBox.isOver() && getBoxCellTotalStatus(BOX_HIDDEN) > 0);
    openingInfo->setY(infoPlace.y - (freeWait->visible() ? 0 : aloneDrop));
    freeClock->stop();
    if (freeWait->visible()) {
        freeClock->runUntil(freeBox.endTime(), [this] {
            freeBox.clear();
            updatedInfo();
        });
    }
    if (hasStarted && !isShuffling) updatedBoxOpenInfo();
}

void GachaBoxPanel::updatedBoxOpenInfo() {
    const bool isFree = canBoxOpenFree();
    for (const Cell& cell : cells) {
        cell.cover->setPicture(picture(isFree ? "box-cell-back-bg.png" : "box-cell-back-bg-ads-open.png"));
        cell.freeLabel->setVisible(isFree);
        cell.videoIcon->setVisible(!isFree);
    }
}

// Returns an action that turns the box over; run it on the box's button.
ActionPtr GachaBoxPanel::flip(int position, bool covered) {
    return sequence(turnTo(halfFlipSeconds, 90), call([this, position, covered] {
                        cells[position].cover->setVisible(covered);
                        cells[position].button->childByName("face")->setVisible(!covered);
                        if (cells[position].mark) cells[position].mark->setVisible(!covered);
                    }),
                    turnTo(halfFlipSeconds, 0));
}

void GachaBoxPanel::tapped(int position) {
    if (isShuffling) return;
    return getGachaBoxRewardClaimStart() ? btnOpenBoxCallBack(position) : btnExcludedCallBack(position);
}

// --- excluding boxes ---

void GachaBoxPanel::btnExcludedCallBack(int position) {
    if (TouchDispatcher::isRepeatedTap()) return;
    const BOX_STATUS status = getBoxCellStatus(position);
    if (status != BOX_AVAILABLE && status != BOX_EXCLUDED) return;
    if (status == BOX_AVAILABLE && getBoxCellTotalStatus(BOX_EXCLUDED) >= exclusions)
        return void(showAlert("Excluded!", localized("You have already excluded %@ boxes.", exclusions)));
    setBoxCellStatus(position, status == BOX_AVAILABLE ? BOX_EXCLUDED : BOX_AVAILABLE);
    setBoxCellStatusView(position);
    updatedInfo();
}

void GachaBoxPanel::btnGameStartCallBack() {
    if (getBoxCellTotalStatus(BOX_EXCLUDED) < exclusions)
        return void(showAlert("Exclude!", localized("Exclude %@ boxes to receive prizes.", exclusions)));
    if (!startOpening()) return;
    isShuffling = true;
    updatedInfo();
    for (int position = 0; position < boxCount; ++position) {
        cells[position].button->run(
            sequence(flip(position, true), delay(gatherStagger * (position + 1)),
                     moveTo(moveSeconds, getGachaBoxCellPosition(middleBox)), delay(gatheredSeconds),
                     moveTo(moveSeconds, getGachaBoxCellPosition(position)), call([this, position] {
                         if (position == boxCount - 1) updatedGachaBoxBoard();
                     })));
    }
    sendEvent("gaeGachaBox_PlayStart");
}

// Shows the excluded prizes at their new positions.
void GachaBoxPanel::updatedGachaBoxBoard() {
    isShuffling = false;
    loadGachaBoxBoard();
    for (int position = 0; position < boxCount; ++position) {
        if (getBoxCellStatus(position) != BOX_EXCLUDED) continue;
        cells[position].cover->setVisible(true);
        cells[position].mark->setVisible(false);
        cells[position].button->childByName("face")->setVisible(false);
        cells[position].button->run(sequence(delay(0.5f), flip(position, false)));
    }
    run(sequence(delay(1.25f), call([this] { updatedInfo(); })));
    refreshBar->updateCountdown();
}

// --- opening boxes ---

void GachaBoxPanel::btnOpenBoxCallBack(int position) {
    if (getBoxCellStatus(position) != BOX_HIDDEN || !PaymentGuard::allows(*cells[position].button)) return;
    if (canBoxOpenFree()) {
        if (!boxOpenAndClaimReward(position, true)) return;
        for (int box = 0; box < boxCount; ++box)  // the others were free until now
            if (getBoxCellStatus(box) == BOX_HIDDEN) PaymentGuard::protect(*cells[box].button);
        return sendEvent("gaeGachaBox_BoxOpen_Free");
    }
    watchVideo("gaeGachaBox_AdWatchClicked", {.source = "GachaBox", .event = "gaeGachaBox_AdWatched"},
               [this, position] {
                   if (boxOpenAndClaimReward(position, false)) sendEvent("gaeGachaBox_BoxOpen_Video");
               });
}

bool GachaBoxPanel::boxOpenAndClaimReward(int position, bool isFree) {
    const std::optional<Prize> prize = openBox(position, isFree);
    if (!prize) return false;
    ++turningBoxes;
    updatedInfo();
    cells[position].button->run(sequence(flip(position, false), delay(1), call([this, position, prize] {
                                             --turningBoxes;
                                             flyPrize(prize->resource, getGachaBoxCellPosition(position));
                                             setBoxCellStatusView(position);
                                         })));
    return true;
}
