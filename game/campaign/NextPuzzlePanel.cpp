#include "game/campaign/NextPuzzlePanel.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/campaign/BattleStamina.h"
#include "game/campaign/StaminaBar.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/AlertView.h"
#include "game/ui/Pulse.h"

namespace {

constexpr int refillGems = 100;
constexpr uint8_t dimOpacity = 204;

// Relative to the lower left corner of the window.
constexpr Vec2 staminaPlace{165, 222}, captionPlace{425, 275}, countdownPlace{425, 215}, buttonPlace{330, 90};
constexpr float staminaSize = 60, captionSize = 32, captionWidth = 350, countdownSize = 48;
constexpr Color3B countdownColor{196, 52, 40};
// Relative to the lower left corner of the button.
constexpr Vec2 offerPlace{95, 44}, gemPlace{195, 44}, pricePlace{248, 44};
constexpr float offerSize = 32, offerWidth = 145, gemWidth = 44;

Label* addText(Node& parent, std::string_view text, float size, Vec2 place) {
    Label* label = PanelTexts::createLabel(text, size);
    PanelTexts::addLabelOutline(label);
    return parent.add(label, place, 1);
}

}  // namespace

void NextPuzzlePanel::open() {
    showOnHud(create(), PanelZ::reveal);
}

bool NextPuzzlePanel::checkStamina() {
    if (BattleStamina::isPuzzlePlayHealthAvailable()) return true;
    open();
    return false;
}

bool NextPuzzlePanel::init() {
    if (!initWithSmallWindow()) return false;
    setName("NextPuzzlePanel");
    const bool isOut = !BattleStamina::isPuzzlePlayHealthAvailable();
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    windowScale = popUpScale();
    loadSmallBackground(fightMapDesignPath + "puzzle-out-of-lives.png");
    fitWidth(*background, std::min(panelSize.width, sizeInParent(*background).width));
    loadCrossButton();
    loadBarTitle(isOut ? "Out of Stamina?" : "More Stamina?");
    loadAll();
    if (isOut) loadRefillButton();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeNextPuzzlePanel");
    return true;
}

void NextPuzzlePanel::loadAll() {
    Label* caption = createLabel("Time to next Stamina:", captionSize);
    caption->setTextColor(parchmentInk);
    background->add(caption, captionPlace, 1)->shrinkToFit({captionWidth, 0});
    Label* countdown = background->add(createLabel("", countdownSize), countdownPlace, 1);
    countdown->setTextColor(countdownColor);
    showStamina(*addText(*background, "", staminaSize, staminaPlace), *countdown);
}

void NextPuzzlePanel::loadRefillButton() {
    ImageItem* button = addButton(*background,
                                  {.name = "refill",
                                   .picture = storeProductUpdatePath + "btn-update3.png",
                                   .at = buttonPlace,
                                   .scale = 1},
                                  [this] { refillPuzzleHealth(); });
    pulse(*button);
    addText(*button, "Buy Full", offerSize, offerPlace)->shrinkToFit({offerWidth, 0});
    fitWidth(*button->add(Sprite::create(pictureOf(ResourceId::bucks)), gemPlace, 1), gemWidth);
    addText(*button, std::to_string(refillGems), offerSize, pricePlace);
}

void NextPuzzlePanel::refillPuzzleHealth() {
    if (BattleStamina::read().secondsToNext == 0) return close();  // became full while the panel was open
    if (!Resources::sharedManager()->checkResourceAvailable(ResourceId::bucks, refillGems, false)) {
        close();
        showAlert("Oops", "Resource Shortage",
                  {{"Buy", [] { loadStorePanel(Panel::gemStore); }}, {"Later", {}}});
        return;
    }
    if (!Trade::pay(ResourceId::bucks, refillGems, {"RefillEnergy", "0", "gaeBucksSpend"},
                    BattleStamina::refill))
        return;
    close();
    PLOMFirebaseManager::sendAnalyticsEvent("RefillEnergy", "RefillEnergy",
                                            ResourceList(ResourceId::bucks, refillGems).text());
}
