#include "game/market/MyCollection.h"

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/goals/ShowGoal.h"
#include "game/market/ProductUpdate.h"
#include "game/ui/CardList.h"
#include "game/ui/NamePlate.h"
#include "game/ui/PointingHand.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr ConstantText tutorialStepKey = "goalNo", collectionStepKey = "myCollectionGoalKey";
constexpr int tutorialStep = 4, cardToBeOpened = 1, cardOpened = 2;
constexpr int byLevel = 1;

constexpr Size listSize{530, 596};
constexpr float holderRise = 22, listRise = 4, cardWidth = 106, fusionDrop = 392;
constexpr CardList::Grid grid{.rowHeight = 114, .columnDistance = 110, .columns = 5};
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
    updateFighterInfo();
    loadFusionButton();
    PLOMFirebaseManager::setCurrentScreen("MyCollection", "MyCollection");
    return true;
}

void MyCollection::loadTableView() {
    const Vec2 place = middle() + scaled(0, holderRise);
    add(Sprite::create(storeProductInfoPath + "my-collection-holder.png"), place)->setScale(deviceScale());
    const Size view = listSize * deviceScale();
    tableView = add(CardList::create(view, grid, [this](int position) { return makeCard(position); }),
                    place - view.middle() + scaled(0, listRise), 1);
}

void MyCollection::loadFusionButton() {
    ImageItem* button = addButton(*this,
                                  {.name = "fusion",
                                   .picture = storeProductInfoPath + "fusion-button.png",
                                   .at = middle() - scaled(0, fusionDrop)},
                                  [] {
                                      playSound("click");
                                      loadStorePanel(Panel::fusion);
                                  });
    addNamePlate(*button, "FUSION");
}

void MyCollection::loadFighterInfo(int element) {
    shown = ProductData::sortAllProductData(byLevel);
    if (element != 0)
        std::erase_if(shown,
                      [element](const auto& dragon) { return dragon->productInfo.element != element; });
    tableView->showCards(static_cast<int>(shown.size()));
}

Node* MyCollection::makeCard(int position) {
    Node* card = loadProductInfo(*shown[position], false);
    card->setAnchor(0.5f, 0.5f);
    fitWidth(*card, scaled(cardWidth));
    card->child<ScrollableButton>("btnProductInfo")->setCallback([this, position](Ref*) {
        buttonCallBack(position);
    });
    if (position == 0 && leadsToFirstCard()) {
        card->setZ(1);
        addPointingHand(*card, {card->size().width, card->middle().y}, deviceScale());
    }
    return card;
}

void MyCollection::buttonCallBack(int position) {
    playSound("click");
    const bool isLed = leadsToFirstCard();
    if (isLed && position != 0) return;
    ProductUpdate::open(*shown[position]);
    if (!isLed) return;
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
