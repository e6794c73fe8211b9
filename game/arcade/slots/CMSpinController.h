// The panel below the reels: the number of spins in a bar, the time until the next ones, and the button.
// Takes the payment for each spin, one at a time. A long press toggles automatic spinning. Anchored at the
// bar's centre.
#pragma once

#include <optional>

#include "engine/core/Delegate.h"
#include "game/arcade/slots/CMSpinButton.h"
#include "game/arcade/slots/SpinStock.h"
#include "game/ui/DesignCanvas.h"

class CMSpinControllerDelegate {
public:
    virtual ~CMSpinControllerDelegate() = default;
    // Determines and grants a spin's prize, in the transaction that pays for it. Return false to roll it
    // back.
    virtual bool grantPrize() = 0;
    // The spin is paid and can be animated. Call spinDidComplete afterwards.
    virtual void spinbuttonClicked() = 0;
    // Called when there are no spins left. `type` is 2 if the button supports long presses, 1 otherwise.
    virtual void notEnoughResourceWithType(int type) = 0;
};

class CMSpinController : public DesignCanvas {
public:
    using Owner = Delegate<CMSpinControllerDelegate>;
    enum class ButtonMode { inert, withLongPress, plain };
    struct Setup {
        SpinStock::Rules rules;
        ButtonMode buttonMode = ButtonMode::inert;
        bool mayAutoSpin = false;
        std::string progressBackgroundImage, progressFillImage, timeBarImage;
        Vec2 timeBarPosition, spinButtonPosition;
        Color3B progressLabelColor = white, timeLabelColor = white;
    };

    static CMSpinController* create(Owner owner, const Setup& setup) {
        return make<CMSpinController>(std::move(owner), setup);
    }
    bool init(Owner owner, const Setup& setup);

    // Adds won spins. Saved at once, but shown only by spinDidComplete; until then no spin can start.
    void addSpinWith(int spins);
    void addFreeSpinFromInvite(int spins);  // animates the number flying into the bar
    void spinDidComplete();
    void setAutoSpinEnabled(bool on);
    std::string getRemainingTimeLabel() const { return stock.getRemainingTimeLabel(); }

private:
    void buttonPressed(CMSpinButton::Press press);
    void spinClickCallBack(float = 0);
    void reportShortage();
    void updateTime(float = 0);
    const SpinStock& shownStock() const { return stockBeforePrize ? *stockBeforePrize : stock; }

    Owner delegate;
    ButtonMode buttonMode = ButtonMode::inert;
    bool mayAutoSpin = false;
    SpinStock stock;
    std::optional<SpinStock> stockBeforePrize;  // shown until the reels have revealed the won spins
    // `isBusy`: from the payment until spinDidComplete. `isButtonHeld`: once a press has become a long one.
    bool isBusy = false, isButtonHeld = false, isAutoSpinning = false;
    WeakPtr<ProgressBar> progressTimer;
    WeakPtr<Label> progressLabel, timeLabel;
    WeakPtr<CMSpinButton> spinButton;
};
