// The counter under the reels: the spins in a bar, the time to the next ones, and the button. It takes the payment for
// each spin and lets only one run at a time. A long press switches automatic spinning. Its place is the bar's middle.
#pragma once

#include <optional>

#include "engine/core/Delegate.h"
#include "game/arcade/slots/CMSpinButton.h"
#include "game/arcade/slots/SpinStock.h"
#include "game/ui/DesignCanvas.h"

class CMSpinControllerDelegate {
public:
    virtual ~CMSpinControllerDelegate() = default;
    // Among the writes that pay for a spin: draws and grants its prize. False undoes the payment.
    virtual bool grantPrize() = 0;
    // The spin is paid and may be shown. The owner answers with spinDidComplete.
    virtual void spinbuttonClicked() = 0;
    // 2 from a counter whose button knows the long press, 1 from a plain one.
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

    // They are saved at once, and shown with spinDidComplete; until then no spin starts.
    void addSpinWith(int spins);
    void addFreeSpinFromInvite(int spins);  // the number flies into the bar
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
    std::optional<SpinStock> stockBeforePrize;  // what the counter shows while won spins are still a secret
    bool isBusy = false, isButtonHeld = false, isAutoSpinning = false;
    WeakPtr<ProgressBar> progressTimer;
    WeakPtr<Label> progressLabel, timeLabel;
    WeakPtr<CMSpinButton> spinButton;
};
