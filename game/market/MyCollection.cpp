#include "game/market/MyCollection.h"

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/goals/ShowGoal.h"
#include "game/market/FreeCardPlaces.h"
#include "game/market/ProductUpdate.h"
#include "game/ui/CardList.h"
#include "game/ui/DragonWatch.h"
#include "game/ui/NamePlate.h"
#include "game/ui/PointingHand.h"
#include "game/ui/ScrollableButton.h"

namespace {

// `cardToBeOpened` and `cardOpened` are values of collectionStepKey.
constexpr int tutorialStep = 4, cardToBeOpened = 1, cardOpened = 2;
constexpr int byLevel = 1;

constexpr float listTop = 96, listBottom = 96, cardWidth = 116, fusionButtonY = 72;
constexpr CardList::Grid grid{.rowHeight = 124, .columnDistance = 122, .columns = 5, .enlargesCards = true};
constexpr float handGap = 35;

bool isTutorialStep() {
    return Settings::getInt(tutorialStepKey) == tutorialStep;
}

bool leadsToFirstCard() {
    return isTutorialStep() && Settings::getInt(collectionStepKey) == cardToBeOpened;
}

}  // namespace

bool MyCollection::init() {
    if (!initWithTouch()) return false;
    loadBackground(storeProductInfoPath + "bg-my-collection.png");
    loadTopBar();
    if (!leadsToFirstCard()) loadCrossButton();
    loadBarTitle("My Collection");
    loadTableView();
    loadBottomBar();
    updateFighterInfo();
    DragonWatch::addTo(*this, [this] { updateFighterInfo(); });
    loadFusionButton();
    PLOMFirebaseManager::setCurrentScreen("MyCollection", "MyCollection");
    return true;
}

void MyCollection::loadTableView() {
    const Size view{panelSize.width, panelSize.height - scaled(listTop + listBottom)};
    tableView = add(CardList::create(view, grid, [this](int position) { return makeCard(position); }),
                    scaled(0, listBottom));
}

void MyCollection::loadFusionButton() {
    ImageItem* button = addButton(*this,
                                  {.name = "fusion",
                                   .picture = storeProductInfoPath + "fusion-button.png",
                                   .at = {middle().x, scaled(fusionButtonY)}},
                                  [] {
                                      playSound("click");
                                      loadStorePanel(Panel::fusion);
                                  });
    addNamePlate(*button, "FUSION", panelPlate);
}

void MyCollection::loadFighterInfo(int element) {
    shown = ProductData::sortAllProductData(byLevel);
    if (element != 0)
        std::erase_if(shown,
                      [element](const auto& dragon) { return dragon->productInfo.element != element; });
    tableView->showCards(placesInList(*tableView, grid, shown.size()));
}

Node* MyCollection::makeCard(int position) {
    if (position >= std::ssize(shown)) return makeFreeCardPlace();
    Node* card = loadProductInfo(*shown[position], false);
    card->setAnchor(0.5f, 0.5f);
    fitWidth(*card, scaled(cardWidth));
    auto* button = card->child<ScrollableButton>("btnProductInfo");
    button->setCallback([this, position](Ref*) { buttonCallBack(position); });
    if (position == 0 && leadsToFirstCard()) {
        card->setZ(1);
        letPress(*addPointingHand(*card, {card->size().width, card->middle().y}, deviceScale()), button);
    }
    return card;
}

void MyCollection::buttonCallBack(int position) {
    playSound("click");
    const bool isGuided = leadsToFirstCard();
    if (isGuided && position != 0) return;
    ProductUpdate::open(shown[position]);
    if (!isGuided) return;
    Settings::setInt(collectionStepKey, cardOpened);
    loadCrossButton();
    crossButton->setCallback([this](MenuItem* sender) { StorePanel::crossCallBack(sender); });
    addPointingHand(*crossButton, {crossButton->size().width + handGap, crossButton->middle().y});
}

void MyCollection::crossCallBack(MenuItem* sender) {
    if (application->returnToBattleHub) loadStorePanel(Panel::battleHub);
    StorePanel::crossCallBack(sender);
}

void MyCollection::onClose() {
    application->returnToBattleHub = false;
    if (isTutorialStep()) showOnHud(ShowGoal::create(tutorialStep), PanelZ::overHub);
}
