#include "game/campaign/StaminaBar.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/campaign/BattleStamina.h"
#include "game/campaign/NextPuzzlePanel.h"

namespace {

// Relative to the lower left corner of the bar.
constexpr float staminaSize = 36, countdownSize = 31;
constexpr Vec2 staminaPlace{45, 46}, countdownPlace{138, 43};
constexpr Size staminaRoom{60, 0}, countdownRoom{104, 0};
constexpr int barZ = 100;
constexpr float refreshSeconds = 0.25f;

}  // namespace

void addStaminaBar(Node& panel, Vec2 corner, float size) {
    ImageItem* bar = addButton(panel,
                               {.name = "stamina",
                                .picture = fightMapDesignPath + "puzzle-health-bar.png",
                                .scale = scaled(size),
                                .z = barZ},
                               NextPuzzlePanel::open);
    bar->setPosition(corner + Vec2{sizeInParent(*bar).width / 2, -sizeInParent(*bar).height / 2});
    Label* points = bar->add(PanelTexts::createLabel("", staminaSize), staminaPlace, 1);
    Label* countdown = bar->add(PanelTexts::createLabel("", countdownSize), countdownPlace, 1);
    PanelTexts::addLabelOutline(points);
    points->shrinkToFit(staminaRoom);
    countdown->shrinkToFit(countdownRoom);
    showStamina(*points, *countdown);
}

void showStamina(Label& points, Label& countdown) {
    const auto refresh = whileAlive(&points, [&points, &countdown](float) {
        const BattleStamina::Reading stamina = BattleStamina::read();
        points.setText(std::to_string(stamina.points));
        countdown.setText(stamina.secondsToNext > 0
                              ? NumberTexts::getProgressTimeString(stamina.secondsToNext)
                              : localized("Full"));
    });
    BattleStamina::healthBarTimeSet();
    refresh(0.f);
    countdown.schedule("stamina", refresh, refreshSeconds);
}
