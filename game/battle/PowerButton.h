// The button of one of the player's dragons in the wave fight: its portrait, its health, and the wait for its power.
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

    // Seconds between two powers, by the dragon's stars.
    int getTotalPowerEnableTime() const;
    bool acceptsTap() const { return fighter->isAlive() && cooldown <= 0; }
    // A second has passed. True once the button shows that the power is ready.
    bool tick();
    void restartCooldown();
    // With the death mark once there is none.
    void updateOwnedHealthProgress();

private:
    void updateSkillProgress();
    void showReady(bool ready);

    FighterObjects::Pointer fighter;
    int cooldown = 0;
    WeakPtr<Sprite> head, glow, deathMark;
    WeakPtr<ProgressBar> healthBar, powerBar;
};
