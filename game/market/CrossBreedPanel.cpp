#include "game/market/CrossBreedPanel.h"

#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/NotificationTable.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/Breeding.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"
#include "game/market/ParentChoice.h"
#include "game/market/ProductUpdate.h"
#include "game/market/WaitingView.h"
#include "game/park/BreedLab.h"
#include "game/park/EggPurchase.h"
#include "game/park/Nursery.h"
#include "game/ui/AlertView.h"
#include "game/ui/CardList.h"
#include "game/ui/ProductBody.h"
#include "game/ui/RewardQueue.h"

namespace {

// The foot of the nest is `nestDrop` below the panel's middle. All positions are relative to this foot.
constexpr float nestDrop = 125, parentX = 190, parentScale = 0.9f, sparksScale = 1.3f;
constexpr PicturePlace nestPlace{{0, 22}, 190}, eggPlace{{0, 78}, 120};
constexpr int sparksFigure = 7625;

void removeVideoIcons() {
    for (const auto& lab : IslandRecords::breedLabs)
        if (lab->node) lab->node->removeBreedLabViewAdIcon();
}

bool halveBreeding() {
    auto breeding = Breeding::running();
    if (!breeding) return false;
    breeding->halve();
    breeding->save();
    Trade::afterCommit(removeVideoIcons);
    return true;
}

int secondsLeft() {
    const auto breeding = Breeding::running();
    return breeding ? breeding->secondsLeft() : 0;
}

int instantPrice() {
    const auto breeding = Breeding::running();
    return breeding ? breeding->getBucksForInstant() : 0;
}

}  // namespace

bool CrossBreedPanel::init() {
    if (!initWithTouch()) return false;
    loadTopBar();
    loadCrossButton();
    loadBarTitle("Breeding");
    startGuidance();

    const auto breeding = Breeding::running();
    const auto left = breeding ? ProductData::getProductData(breeding->leftParent) : nullptr;
    const auto right = breeding ? ProductData::getProductData(breeding->rightParent) : nullptr;
    loadBackground(imagesCrossBreedPath +
                   (left && right ? "bg-cross-breed-wait.png" : "bg-cross-breed-panel.png"));
    if (left && right) {
        playSound("breed-lab.mp3");
        loadInstantProduct(*breeding, *left, *right);
    } else {
        if (breeding) BreedLab::finishCrossBreed();
        add(ParentChoice::create(panelSize, std::bind_front(&CrossBreedPanel::breedBtnCallBack, this)), {},
            1);
    }
    PLOMFirebaseManager::sendAnalyticsEvent("CrossBreedPanel_Open");
    PLOMFirebaseManager::setCurrentScreen("Breed", "CrossBreedPanel");
    return true;
}

void CrossBreedPanel::startGuidance() {
    Goal* goals = Goal::sharedManager();
    if (!goals->guidedGoal) return;
    goals->showStep(goals->guides(GoalType::breed)       ? GuidanceStep::firstParent
                    : goals->guides(GoalType::breedPair) ? GuidanceStep::secondParent
                                                         : GuidanceStep::none);
}

void CrossBreedPanel::leaveForLevelUp(const ProductData::Pointer& dragon) {
    PlacedNode::resetHighLightSelf();
    close();
    ProductUpdate::open(dragon);
}

void CrossBreedPanel::breedBtnCallBack(const ProductData& left, const ProductData& right) {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeCrossBreed_Start");
    const bool isBegun = Trade::write([&] {
        Breeding::of(left, right).save();
        Goal::checkGoalCompletion(GoalType::breed, std::to_string(left.myProduct.productid) + "," +
                                                       std::to_string(right.myProduct.productid));
    });
    if (!isBegun) return;
    close();
    loadStorePanel(Panel::crossBreed);
    BreedLab::showBreeding();
}

void CrossBreedPanel::loadInstantProduct(Breeding breeding, const ProductData& left,
                                         const ProductData& right) {
    DesignCanvas& scene = DesignCanvas::addTo(*this, middle() - scaled(0, nestDrop));
    scene.setScale(scaled(CardList::growth()));
    scene.setName("breed-instantNode");
    addParent(scene, left, {-parentX, 0}, parentScale);
    addParent(scene, right, {parentX, 0}, parentScale);
    breeding.chooseMissingResult();
    scene.picture(eggsPath + "egg-back.png", nestPlace);
    scene.picture(DragonPictures::eggImageName(breeding.result), eggPlace);
    scene.picture(eggsPath + "egg-front.png", nestPlace);
    if (ProductBody* sparks = ProductBody::create(sparksFigure, 1, true, skeletalAnimationOtherPath)) {
        scene.add(sparks, {})->setScale(sparksScale);
        sparks->startNewAnimation(0);
    }
    scene.add(WaitingView::create({.running = "Breed Progressing",
                                   .over = "Breed Completed",
                                   .notification = NotificationId::breeding,
                                   .videoSource = "CrossBreed",
                                   .videoTimeKey = "lastTimeBreedLabAdShow",
                                   .tappedEvent = "gaeCrossBreed_AdWatchedClicked",
                                   .watchedEvent = "gaeCrossBreed_AdWatched",
                                   .secondsLeft = secondsLeft,
                                   .instantPrice = instantPrice,
                                   .halve = halveBreeding,
                                   .claim = [this](int gems) { instantBtnCallBack(gems); }}),
              {});
}

// The breeding stays in the save, marked as finished, until its egg is placed in a nursery.
void CrossBreedPanel::instantBtnCallBack(int gems) {
    auto breeding = Breeding::running();
    if (!breeding) return;
    breeding->finish();
    if (!Trade::pay(ResourceId::bucks, gems, {}, [&] { breeding->save(); })) return;
    ResourceEventsManager::getInstance()->addEvent("gaeBuckSpend", "BreedLab", "0", gems);  // even if free
    removeVideoIcons();
    if (!Nursery::setNurseryAddEgg(DBProductInfo::create(breeding->result))) {
        showAlert("Can't Place!!!", "Your nursery is full.");
        return;
    }
    PLOMFirebaseManager::sendAnalyticsEvent("gaeCrossBreed_Claim");
    EggPurchase::createProductFromBreedLab();
    playSound("instant-gems.mp3");
    playSound("button-tab-buy.mp3");
    close();
}

void CrossBreedPanel::giveRewardProduct(int productId) {
    close();
    RewardQueue::give({.dragons = {productId}});
}
