#include "game/battle/PowerButton.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/data/ProductData.h"
#include "game/ui/Layout.h"

namespace {

constexpr float headWidth = 90, barSeconds = 0.2f;
// The bars, relative to the middle of their background's left edge.
constexpr float barX = 9, healthRise = 7, powerRise = -1;
constexpr float glowFade = 0.5f, glowPause = 0.25f;
constexpr Color3B fallenColor{90, 90, 90};

Sprite* picture(const char* name) {
    return Sprite::create(fightFightDragon3Path + name);
}

ProgressBar* addBar(Node& back, const char* name, float rise, float percentage) {
    ProgressBar* bar = back.add(ProgressBar::create(picture(name)), {barX, back.middle().y + rise});
    bar->setBar({0, 0.5f}, {1, 0});
    bar->setAnchor(0, 1);
    bar->setPercentage(percentage);
    return bar;
}

}  // namespace

bool PowerButton::init(FighterObjects::Pointer dragon, Callback pressed) {
    if (!ImageItem::init(picture("btn-power.png"), nullptr, nullptr, std::move(pressed))) return false;
    fighter = std::move(dragon);
    cooldown = getTotalPowerEnableTime();
    head = add(Sprite::create(fighter->icon()), middle(), 1);
    head->setFlippedX(true);
    fitWidth(*head, headWidth);
    glow = add(picture("btn-power-glow.png"), middle(), 1);
    glow->setName("imgGlow");
    glow->setVisible(false);
    deathMark = add(picture("btn-power-cross.png"), middle(), 1);
    deathMark->setName("imgDeathIcon");
    deathMark->setVisible(false);
    Sprite* back = add(picture("btn-power-progress-back.png"), {middle().x, 0}, 2);
    healthBar = addBar(*back, "healthBar.png", healthRise, 100);
    powerBar = addBar(*back, "powerBar.png", powerRise, 0);
    return true;
}

int PowerButton::getTotalPowerEnableTime() const {
    switch (fighter->productData->productInfo.star) {
        case 1:
            return 5;
        case 2:
        case 3:
            return 4;
        default:
            return 3;
    }
}

bool PowerButton::tick() {
    if (!fighter->isAlive()) return false;
    if (cooldown < 0) {
        showReady(true);
        return true;
    }
    --cooldown;
    updateSkillProgress();
    return false;
}

void PowerButton::restartCooldown() {
    cooldown = getTotalPowerEnableTime();
    updateSkillProgress();
    showReady(false);
}

void PowerButton::updateSkillProgress() {
    const auto total = static_cast<float>(getTotalPowerEnableTime());
    const float charged = std::min((total - static_cast<float>(cooldown)) / total * 100, 100.f);
    powerBar->stopAllActions();
    powerBar->run(progressTo(barSeconds, fighter->isAlive() ? charged : 0));
}

void PowerButton::showReady(bool ready) {
    if (ready == glow->visible()) return;
    setNormalPicture(picture(ready ? "btn-power-selected.png" : "btn-power.png"));
    glow->setVisible(ready);
    glow->stopAllActions();
    if (ready) glow->run(forever(sequence(fadeIn(glowFade), delay(glowPause), fadeOut(glowFade))));
}

void PowerButton::updateOwnedHealthProgress() {
    healthBar->stopAllActions();
    healthBar->run(progressTo(barSeconds, fighter->healthPercentage()));
    if (fighter->isAlive()) return;
    showReady(false);
    updateSkillProgress();
    head->setColor(fallenColor);
    deathMark->setVisible(true);
}
