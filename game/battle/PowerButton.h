// The button for one of the player's dragons in the wave fight: portrait, health, and the time until its
// power is ready.
#pragma once

#include <functional>

#include "engine/widget/ImageItem.h"
#include "game/battle/FighterObjects.h"

class PowerButton : public ImageItem {
public:
    static PowerButton* create(FighterObjects::Pointer dragon, Callback pressed) {
        return make<PowerButton>(std::move(dragon), std::move(pressed));
    }
    bool init(FighterObjects::Pointer dragon, Callback pressed);

    // Seconds between two powers; depends on the dragon's stars.
    int getTotalPowerEnableTime() const;
    // True from two seconds before tick() reports the power as ready.
    bool acceptsTap() const { return fighter->isAlive() && cooldown <= 0; }
    // Call it every second. Returns true once the power is ready.
    bool tick();
    void restartCooldown();
    // Updates the health bar, and shows the death mark at 0.
    void updateOwnedHealthProgress();

private:
    void updateSkillProgress();
    void showReady(bool ready);

    FighterObjects::Pointer fighter;
    int cooldown = 0;
    WeakPtr<Sprite> head, glow, deathMark;
    WeakPtr<ProgressBar> healthBar, powerBar;
};
