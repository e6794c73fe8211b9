#include "game/market/FoodPanel.h"

#include "engine/core/Numbers.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/FarmData.h"
#include "game/data/Resources.h"
#include "game/goals/Goal.h"
#include "game/park/Farm.h"
#include "game/store/PackOffer.h"
#include "game/ui/AlertView.h"
#include "game/ui/Layout.h"
#include "game/ui/Sounds.h"

namespace {

constexpr float listTop = 78;  // distance below the panel's upper edge
constexpr CardList::Grid cards{.rowHeight = 460, .columnDistance = 290, .enlargesCards = true};
// Layout of a card; y from its lower edge, x from its centre.
constexpr float cropY = 345, nameY = 280, nameSize = 24;
constexpr float timeY = 195, foodY = 143, experienceY = 91;
constexpr float iconSize = 40, textSize = 26, iconX = -55, textX = -20;
constexpr Vec2 lockPlace{82, 322};
constexpr float lockWidth = 72;

std::string timeText(int seconds) {
    return seconds >= 60 ? localized("%@ min", seconds / 60) : localized("%@ sec", seconds);
}

}  // namespace

bool FoodPanel::init() {
    if (!initWithTouch() || IslandRecords::farms.empty()) return false;
    const auto selected = application->selectedObject;
    const bool isFarm = selected && selected->type == PlacedNode::farm;
    farm = IslandRecords::farms[isFarm ? selected->index : 0];

    loadBackgroundColor();
    loadBackground(storeFoodPanelPath + "bg-food-store-panel.jpg");
    loadTopBar();
    loadBarTitle("GROW FOOD");
    loadCrossButton();
    loadWallet(ResourceId::coins);

    for (const DBFarmInfo& crop : DBFarmInfo::getAllFarmInfo(DBFarmInfo::crop))
        items.push_back({crop.farm_id, crop.level, {ResourceId::coins, farm->buyPriceForFoodInfo(crop)}});
    putNewestFirst();
    guide();
    loadTableView(0, panelSize.height - scaled(listTop), cards);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeFoodPanel");
    return true;
}

void FoodPanel::guide() {
    Goal* goals = Goal::sharedManager();
    const bool asksForFood = goals->guides(GoalType::harvestFood),
               asksForCrop = goals->guides(GoalType::harvestCrop);
    if (asksForFood && !items.empty()) guidedId = items.front().id;
    if (asksForCrop) guidedId = goals->guidedGoal->keyNumber(1);
    goals->showStep(asksForFood || asksForCrop ? GuidanceStep::cropCard : GuidanceStep::none);
}

ShopCard* FoodPanel::loadCellContent(const ShopItem& item) {
    const DBFarmInfo crop = DBFarmInfo::create(item.id);
    ShopCard* card = ShopCard::create(storeFoodPanelPath + "background-cell-food-panel.png");
    card->textWhenFree = "GROW";
    card->lockPlace = lockPlace;
    card->lockWidth = lockWidth;
    card->addPicture(storeFoodPanelPath + "btn-bg-resources-" + std::to_string(item.id) + ".png", cropY);
    card->addPicture(storeFoodPanelPath + "name-color.png", nameY);
    card->addText(crop.name, nameY, nameSize);

    const auto addLine = [card](const std::string& icon, const std::string& text, float y) {
        card->addPicture(icon, y, {iconSize, iconSize})->setX(iconX);
        Label* label = card->addDarkText(text, y, textSize);
        label->setX(textX + label->size().width / 2);
    };
    addLine(imagesResourceBarPath + "clock.png", timeText(farm->buyTimeForFoodInfo(crop)), timeY);
    addLine(pictureOf(ResourceId::foods), getStringFromValue(farm->foodValueForFoodInfo(crop)), foodY);
    if (const int experience = farm->experienceForFoodInfo(crop))
        addLine(pictureOf(ResourceId::experience), getStringFromValue(experience), experienceY);
    return card;
}

void FoodPanel::buy(const ShopItem& item) {
    playSound("button-tab-buy.mp3");
    const auto chosen = farm;
    removeFromParentAndCleanup(true);
    if (chosen->node) chosen->node->startFarming(item.id);
}

void FoodPanel::showLevelAlert(const ShopItem& item) {
    const std::string reason = localized("Level %@ required", item.level);
    showAlert(reason, reason);
}

void FoodPanel::offerResources(const ShopItem&) {
    if (!TagManager::isStoreOpen()) return Resources::showShortage(ResourceId::coins);
    const auto offer = [] { openPackOffer("FoodPanel", PackSection::packs); };
    showAlert("Can't Purchase!", "You do not have enough resources to buy this item.",
              {{"LATER"}, {"BUY", offer}}, this);
}
