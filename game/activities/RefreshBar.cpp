#include "game/activities/RefreshBar.h"

#include "game/ads/VideoAdsManager.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/ResourceChip.h"

namespace {

constexpr float plateScale = 0.96f;
constexpr TextPlace caption{{-140, 17}, 22, {270, 0}}, countdown{{-140, -13}, 28};
constexpr Vec2 buttonPlace{165, 0};
constexpr TextPlace buttonTitle{{-50, 3}, 19, {96, 42}}, priceText{{36, 3}, 28};
constexpr PicturePlace gem{{82, 3}, 38};

bool canPay() {
    return Resources::sharedManager()->checkResourceAvailable(ResourceId::bucks, RefreshBar::price, false);
}

}  // namespace

bool RefreshBar::init(Board newBoard) {
    board = std::move(newBoard);
    setScale(plateScale);
    picture(board.plate);
    text("Auto refresh in:", caption);
    clock = text(CountdownLabel::create(countdown.size, NumberTexts::getClockTimeString), countdown);
    ImageItem* refresh =
        button({.name = "refresh", .picture = board.button, .at = buttonPlace}, [this] { offer(); });
    DesignCanvas& face = within(*refresh, refresh->middle(), 1);
    face.text("Refresh\nNow", buttonTitle);
    face.text(std::to_string(price), priceText);
    face.picture(ResourceChip::pictureOf(ResourceId::bucks), gem);
    updateCountdown();
    return true;
}

void RefreshBar::updateCountdown() {
    setVisible(!board.event.isOver());
    if (!visible()) return clock->stop();
    clock->runUntil(board.event.endTime(), [this] { endEvent(); });
}

void RefreshBar::endEvent(float) {
    // Waits for a running video, because its prize belongs to this board.
    if (board.isBusy() || VideoAdsManager::sharedManager()->isShowing())
        return scheduleOnce(&RefreshBar::endEvent, 0);
    if (!board.event.isOver()) return updateCountdown();  // the player has already started the next event
    if (Trade::write(board.reset)) showNewBoard();
}

void RefreshBar::offer() {
    if (board.isBusy()) return;
    if (!canPay()) return void(showAlert(board.alertTitle, board.shortage));
    showAlert(board.alertTitle, localized("Do you want to refresh for %@ Gems?", price),
              {{"NO"}, {"Refresh", [this] { buy(); }}}, this);
}

void RefreshBar::buy() {
    // The event may have ended while the alert was open.
    if (!canPay() || board.event.isOver()) return;
    if (!Trade::pay(ResourceId::bucks, price, {board.logName, "0", "gaeBucksSpend"}, board.reset)) return;
    showNewBoard();
    PLOMFirebaseManager::sendAnalyticsEvent(board.refreshEvent);
}

void RefreshBar::showNewBoard() {
    updateCountdown();
    board.showNewBoard();
}
