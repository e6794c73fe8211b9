#include "game/arcade/slots/CMSpinController.h"

#include "engine/action/Action.h"
#include "game/data/Trade.h"

namespace {

constexpr TextPlace countPlace{{0, 2}, 28}, timePlace{{0, 2}, 22, {216, 0}}, invitePlace{{150, -60}, 100};
constexpr int plainShortage = 1, longPressShortage = 2;
constexpr float autoSpinPause = 1, inviteSeconds = 0.5f;

}  // namespace

bool CMSpinController::init(Owner owner, const Setup& setup) {
    if (!Node::init()) return false;
    delegate = std::move(owner);
    buttonMode = setup.buttonMode;
    mayAutoSpin = setup.mayAutoSpin;
    stock = SpinStock(setup.rules);
    stock.load();
    progressTimer = bar(setup.progressBackgroundImage, setup.progressFillImage, {}, 0);
    progressLabel = text("", countPlace);
    progressLabel->setTextColor(setup.progressLabelColor);
    DesignCanvas& timeBar = within(*this, setup.timeBarPosition);
    timeBar.picture(setup.timeBarImage);
    timeLabel = timeBar.text("", timePlace);
    timeLabel->setTextColor(setup.timeLabelColor);
    const auto mode = buttonMode == ButtonMode::withLongPress ? CMSpinButton::Mode::withLongPress
                                                              : CMSpinButton::Mode::plain;
    spinButton = add(CMSpinButton::create(mode, [this](CMSpinButton::Press press) { buttonPressed(press); }),
                     setup.spinButtonPosition);
    updateTime();
    schedule(&CMSpinController::updateTime, 1);
    return true;
}

void CMSpinController::updateTime(float) {
    stock.refillIfDue();
    const SpinStock& shown = shownStock();
    progressTimer->setPercentage(percentageOf(shown.count(), shown.maximum()));
    progressLabel->setText(std::to_string(shown.count()) + " / " + std::to_string(shown.maximum()));
    timeLabel->setText(shown.getRemainingTimeLabel());
    timeLabel->shrinkToFit(timePlace.room);
}

void CMSpinController::buttonPressed(CMSpinButton::Press press) {
    using enum CMSpinButton::Press;
    if (buttonMode == ButtonMode::inert) return;
    isButtonHeld = press == heldLongEnough;
    if (isButtonHeld) return;
    if (press == cancelled) {
        // An automatic spin may have been postponed while the button was pressed.
        if (isAutoSpinning && !isBusy) scheduleOnce(&CMSpinController::spinClickCallBack, autoSpinPause);
        return;
    }
    setAutoSpinEnabled(mayAutoSpin && press == releasedAfterHold && !isAutoSpinning);
    stock.refillIfDue();
    if (shownStock().count() > 0) return spinClickCallBack();
    // Reports the shortage immediately, even during the last spin. Doesn't switch off automatic spinning, so
    // that it starts when the player gets new spins.
    reportShortage();
}

void CMSpinController::reportShortage() {
    unschedule(&CMSpinController::spinClickCallBack);
    spinButton->setOffersStop(false);
    if (const auto owner = delegate.lock())
        owner->notEnoughResourceWithType(buttonMode == ButtonMode::plain ? plainShortage : longPressShortage);
}

void CMSpinController::spinClickCallBack(float) {
    const auto owner = delegate.lock();
    if (!owner || isBusy || isButtonHeld) return;
    unschedule(&CMSpinController::spinClickCallBack);
    stock.refillIfDue();
    if (stock.count() == 0) return reportShortage();
    spinButton->setOffersStop(isAutoSpinning);
    const bool paid = Trade::write([&] {
        Trade::change(isBusy) = true;
        stock.spend();
        return owner->grantPrize();
    });
    updateTime();
    if (paid) owner->spinbuttonClicked();
}

void CMSpinController::addSpinWith(int spins) {
    Trade::change(isBusy) = true;
    if (!stockBeforePrize) Trade::change(stockBeforePrize) = stock;
    stock.add(spins);
}

void CMSpinController::addFreeSpinFromInvite(int spins) {
    stock.add(spins);
    text("+" + std::to_string(spins), invitePlace)
        ->run(sequence(moveTo(inviteSeconds, {}), call([this] { updateTime(); }), removeSelf()));
}

void CMSpinController::spinDidComplete() {
    isBusy = false;
    stockBeforePrize.reset();
    updateTime();
    if (!isAutoSpinning) return;
    if (stock.count() == 0) setAutoSpinEnabled(false);
    scheduleOnce(&CMSpinController::spinClickCallBack, autoSpinPause);  // without spins, reports the shortage
}

void CMSpinController::setAutoSpinEnabled(bool on) {
    isAutoSpinning = on;
    spinButton->setOffersStop(on);
}
