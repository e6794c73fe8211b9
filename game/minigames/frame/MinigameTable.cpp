#include "game/minigames/frame/MinigameTable.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/minigames/frame/MinigameTableAlertView.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "game/ui/CardStrip.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr Size cellSize{230, 290};
constexpr float cardShift = 5, unlockScale = 0.75f, unlockDrop = 41;
constexpr float roomPerCard = 270;  // with less space the row gets arrows
constexpr float arrowInset = 25, scrollStep = 450, scrollSeconds = 0.5f;

}  // namespace

bool MinigameTable::init(MinigameRow kind, PlayerSelection* host) {
    if (!Node::init()) return false;
    playerSelection = host;
    cards = MinigameCard::loadData(kind);
    setSize({Stage::safeArea().width, scaled(cellSize.height)});
    const int count = static_cast<int>(cards.size());
    tableView = add(CardStrip::create(size()), {});
    tableView->setSwallowsTouches(false);
    tableView->fill(count, scaled(cellSize.width),
                    [this](DesignCanvas& cell, int index) { fillCell(cell, cards[index]); });
    if (size().width < scaled(roomPerCard) * static_cast<float>(count)) loadScrollButtons();
    return true;
}

void MinigameTable::reload() {
    tableView->reload();
}

void MinigameTable::fillCell(DesignCanvas& cell, const MinigameCard& card) {
    const std::string name = "minigame-" + std::to_string(card.id);
    const Vec2 place = scaled(cardShift, 0);
    auto* button = cell.add(ScrollableButton::create(storePlayerSelectionPath + name + ".png"), place);
    button->setName(name);
    button->setScale(deviceScale());
    button->setCallback([this, card](Ref*) { buttonCallback(card); });
    if (card.isMinigameEnable()) return;

    Sprite* lock = cell.add(Sprite::create(storePlayerSelectionPath + "minigame-lock.png"), place);
    lock->setName("imgLocked");
    lock->setScale(deviceScale());
    Sprite* face = Sprite::create(storePlayerSelectionPath + "btnAd.png");
    MinigameTableAlertView::addUnlockTitle(*face);
    auto* unlock = cell.add(ScrollableButton::create(face), scaled(cardShift, -unlockDrop));
    unlock->setName("btnAd");
    unlock->setScale(scaled(unlockScale));
    unlock->setCallback([this, card](Ref*) { showConditionalAds(card); });
}

void MinigameTable::buttonCallback(MinigameCard card) {
    if (!card.isMinigameEnable()) {
        const auto unlock = whileAlive(this, [this, card] { showConditionalAds(card); });
        return showOnHud(MinigameTableAlertView::create(card.level, unlock), MinigameTableAlertView::hudZ);
    }
    playerSelection->close();
    PlayerSelection::loadMinigame(MinigameId{card.id});
}

void MinigameTable::showConditionalAds(MinigameCard card) {
    RewardedVideo::show(playerSelection.get(),
                        {.source = "minigame_unlock",
                         .event = "minigame_unlock",
                         .rewardTiming = RewardedVideo::RewardTiming::onEveryClose,
                         .otherwise = RewardedVideo::Otherwise::ownVideo},
                        [this, card] {
                            card.updateTotalNumberOfAdsSeen();
                            playerSelection->reloadMinigameTables();
                        });
}

void MinigameTable::loadScrollButtons() {
    const auto addArrow = [this](const std::string& name, float x, float direction) {
        // A list button, so that a swipe that begins on the arrow scrolls the row.
        return DesignCanvas::addTo(*this, {x, middle().y})
            .listButton({.name = name, .picture = storePlayerSelectionPath + name + ".png"},
                        [this, direction] { btnScrollCallBack(direction); });
    };
    leftArrow = addArrow("left-arrow", scaled(arrowInset), 1);
    rightArrow = addArrow("right-arrow", size().width - scaled(arrowInset), -1);
    updateScrollArrow(0);
    schedule(&MinigameTable::updateScrollArrow, scrollSeconds);
}

void MinigameTable::btnScrollCallBack(float direction) {
    const Vec2 offset = tableView->limited(tableView->offset() + scaled(direction * scrollStep, 0));
    tableView->moveOffset(offset, scrollSeconds);
    unschedule(&MinigameTable::updateScrollArrow);
    schedule(&MinigameTable::updateScrollArrow, scrollSeconds);
    checkScrollButtonVisible(offset.x);
}

void MinigameTable::updateScrollArrow(float) {
    checkScrollButtonVisible(tableView->offset().x);
}

void MinigameTable::checkScrollButtonVisible(float offset) {
    // A finished move may differ from its target by up to a point.
    leftArrow->setVisible(offset < tableView->maximumOffset().x - 1);
    rightArrow->setVisible(offset > tableView->minimumOffset().x + 1);
}
