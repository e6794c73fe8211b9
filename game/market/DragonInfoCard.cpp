#include "game/market/DragonInfoCard.h"

#include "game/app/BattleType.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/TagManager.h"
#include "game/data/ProductData.h"
#include "game/data/Resources.h"
#include "game/market/DragonCare.h"
#include "game/market/StatTiles.h"
#include "game/ui/DragonCards.h"
#include "game/ui/Pulse.h"
#include "game/ui/ResourceChip.h"

namespace {

constexpr TextPlace title{{0, 180}, 34, {340, 0}};

constexpr PicturePlace powerIcon{{-232, 112}};
constexpr TextPlace powerCaption{{-208, 112}, 26, {72, 0}, HAlign::left},
    powerValue{{-124, 113}, 32, {120, 0}, HAlign::left};
constexpr TextPlace tierCaption{{-248, 72}, 24, {68, 0}, HAlign::left};
constexpr Vec2 tierPlace{-174, 58};
constexpr float tierMarkWidth = 29;
constexpr TextPlace levelCaption{{6, 112}, 26, {90, 0}, HAlign::left},
    levelValue{{246, 113}, 32, {120, 0}, HAlign::right};
constexpr Vec2 barPlace{125, 74}, statsPlace{0, -10};
constexpr TextPlace nextEvolveText{barPlace, 18, {214, 0}};
constexpr float barSeconds = 0.3f;
constexpr Color4B valueColor{255, 224, 80}, unaffordableColor{255, 130, 115};

constexpr Vec2 buttonPlace{105, -116}, coinPlace{-150, -96}, foodPlace{-150, -138},
    foodPlaceWithoutCoins{-150, -116};
constexpr PicturePlace priceIcon{{-72, 0}, 42};
constexpr TextPlace priceValue{{14, 1}, 26, {124, 0}};
constexpr TextPlace evolveCaption{{-150, -114}, 28, {190, 76}}, maxLevelText{{0, -114}, 38, {480, 0}};
constexpr Color4B maxLevelColor{200, 40, 40};

// Speed has no effect in turn-based battles, so the elemental value is shown instead.
bool showsElementalValue() {
    return TagManager::getFightDragonType(static_cast<int>(BattleType::Campaign));
}

StatTiles::Values statsOf(const ProductData& dragon) {
    const DBMyFighter& fighter = dragon.myFighter;
    return {fighter.health, fighter.attack, fighter.defence,
            showsElementalValue() ? fighter.getElementalValue(dragon.fighterInfo) : fighter.speed};
}

// Progress towards the last level of the dragon's tier.
float progressOf(const ProductData& dragon) {
    return percentageOf(dragon.myProduct.my_level, dragon.fighterEvolve.level_cap);
}

}  // namespace

bool DragonInfoCard::init(std::shared_ptr<const ProductData> dragon, Buttons buttons) {
    if (!Node::init()) return false;
    product = std::move(dragon);
    picture(storeProductUpdatePath + "bg-product-update-info.png");
    text("Battle Info", title);
    loadLevelRows();
    stats =
        add(StatTiles::create(statsOf(*product), showsElementalValue() ? "Elemental" : "Speed"), statsPlace);
    loadNextStep(std::move(buttons));
    updateProductInfo();
    schedule("price", [this](float) { showPrice(); }, 1);
    return true;
}

void DragonInfoCard::loadLevelRows() {
    picture(storeProductUpdatePath + "power-icon.png", powerIcon);
    darkText("PWR:", powerCaption);
    powerLabel = text("", powerValue);
    powerLabel->setName("power");
    powerLabel->setTextColor(valueColor);
    power.emplace(*this, "power", [this](int value) { powerLabel->setText(std::to_string(value)); });
    power->set(product->myFighter.power);

    darkText("Tier:", tierCaption);
    tierMarkers =
        add(DragonCards::loadProductTier(product->productInfo, product->myProduct, scaled(tierMarkWidth)),
            tierPlace);
    tierMarkers->setScale(1 / deviceScale());

    darkText("Lvl:", levelCaption);
    levelLabel = text("", levelValue);
    levelLabel->setName("dragon-level");
    levelLabel->setTextColor(valueColor);
    levelBar = bar(storeProductUpdatePath + "level-bar-back.png", storeProductUpdatePath + "level-bar.png",
                   barPlace, progressOf(*product));
    nextEvolveLabel = text("", nextEvolveText);
}

void DragonInfoCard::loadNextStep(Buttons buttons) {
    DesignCanvas& feeding = within(*this, {});
    levelUpGroup = &feeding;
    coinRow = feeding.add(Node::create(), coinPlace);
    foodRow = feeding.add(Node::create(), foodPlace);
    coinPriceLabel = loadUpdateValue(*coinRow, ResourceId::coins);
    foodPriceLabel = loadUpdateValue(*foodRow, ResourceId::foods);
    levelUpButton = feeding.button({.name = "level-up",
                                    .picture = storeProductUpdatePath + "btn-level-up.png",
                                    .title = "Level Up",
                                    .titleSize = 38,
                                    .at = buttonPlace},
                                   std::move(buttons.levelUp));

    DesignCanvas& evolving = within(*this, {});
    evolveGroup = &evolving;
    evolving.darkText("Increase Tier", evolveCaption);
    evolveButton = evolving.button({.name = "evolve",
                                    .picture = storeProductUpdatePath + "btn-evolve.png",
                                    .title = "Evolve",
                                    .titleSize = 38,
                                    .at = buttonPlace},
                                   std::move(buttons.evolve));
    pulse(*evolveButton);

    maxLevelLabel = darkText("Max Level Reached", maxLevelText);
    maxLevelLabel->setTextColor(maxLevelColor);
}

Label* DragonInfoCard::loadUpdateValue(Node& row, int resource) {
    DesignCanvas& chip = within(row, {});
    chip.picture(storeProductUpdatePath + "price-back.png");
    chip.picture(ResourceChip::pictureOf(resource), priceIcon);
    Label* value = chip.text("", priceValue);
    value->setName("lblUpdateValue");
    return value;
}

void DragonInfoCard::updateProductInfo() {
    using DragonCare::Step;
    const int highest = DragonCare::maxLevel(*product), tierEnd = product->fighterEvolve.level_cap;
    levelLabel->setText(std::to_string(product->myProduct.my_level) + "/" + std::to_string(highest));
    nextEvolveLabel->setText(tierEnd == highest ? "" : localized("Next Evolve %@", tierEnd));
    for (int tier = 0; tier < product->myProduct.my_tier; ++tier)
        if (Node* mark = tierMarkers->childByName("imgTierCompleted" + std::to_string(tier)))
            mark->setVisible(true);
    showPrice();
    const Step step = DragonCare::nextStep(*product);
    levelUpGroup->setVisible(step == Step::levelUp);
    evolveGroup->setVisible(step == Step::evolution);
    maxLevelLabel->setVisible(step == Step::maxLevel);
}

// Amounts that the player can't afford are red.
void DragonInfoCard::showPrice() {
    const auto write = [](Label& label, int resource, int amount) {
        label.setText(std::to_string(amount));
        label.setTextColor(Resources::sharedManager()->amountOfResource(resource) < amount ? unaffordableColor
                                                                                           : Color4B(white));
    };
    price = DragonCare::levelUpPrice(*product);
    write(*coinPriceLabel, ResourceId::coins, price.coins);
    write(*foodPriceLabel, ResourceId::foods, price.food);
    coinRow->setVisible(price.coins > 0);
    foodRow->setPosition(price.coins > 0 ? foodPlace : foodPlaceWithoutCoins);
}

void DragonInfoCard::showUpdateCountAnim(float wait) {
    updateProductInfo();
    run(sequence(delay(wait), call([this] { countValues(); })));
}

void DragonInfoCard::countValues() {
    power->runTo(product->myFighter.power);
    stats->countTo(statsOf(*product));
    swell(*powerLabel);
    swell(*levelLabel);
    levelBar->stopAllActions();
    levelBar->run(progressFromTo(barSeconds, levelBar->percentage(), progressOf(*product)));
}

ImageItem* DragonInfoCard::nextButton() const {
    return levelUpGroup->visible()  ? levelUpButton.get()
           : evolveGroup->visible() ? evolveButton.get()
                                    : nullptr;
}
