#include "game/store/SpecialInAppOfferManager.h"

#include "engine/core/Clock.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/SessionTime.h"
#include "game/app/Singleton.h"
#include "game/app/Times.h"
#include "game/data/DBProductJoint.h"
#include "game/data/PlayerState.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferButton.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Sounds.h"

namespace {

constexpr int daysOfCycle = 7, daysOfOffer = 2, secondsOfOtherOffer = 180;
constexpr const char* firstOffer = "pack2";
constexpr int standInDragon = 2889, peepingFigure = 6518;
constexpr float buttonWidth = 100, figureRise = 92, figureScaleDivisor = 150;

int secondsSinceFirstStart() {
    return secondsSince(firstPlayStamp());
}

}  // namespace

SpecialInAppOfferManager* SpecialInAppOfferManager::sharedManager() {
    return singleton<SpecialInAppOfferManager>();
}

bool SpecialInAppOfferManager::isFirstDay() {
    return secondsSinceFirstStart() / daySeconds % daysOfCycle < daysOfOffer && !PlayerState::hasPurchased();
}

void SpecialInAppOfferManager::loadInitialOffer() {
    if (isFirstDay()) setOfferString();
}

void SpecialInAppOfferManager::setOfferString() {
    const bool isOpen = isFirstDay();
    if (!isOpen) {
        currentOffer = InAppUnit::randomOf(InAppUnit::loadInAppOfKinds({"pack", "chest"}));
    } else if (!currentOffer) {
        currentOffer = InAppUnit::createInAppUnitNormal(firstOffer);
        if (currentOffer && currentOffer->productId == -1) currentOffer->productId = standInDragon;
    }
    end = WallClock::now() +
          (isOpen ? daysOfOffer * daySeconds - secondsSinceFirstStart() % daySeconds : secondsOfOtherOffer);
    loadButton();
}

void SpecialInAppOfferManager::loadButton() {
    if (hudMenu) hudMenu->removeFromParent();
    if (!currentOffer) return;
    ImageItem* button = addOfferButton(
        {"special-offer", imagesInAppPath + "inapp-offer.png", buttonWidth, end},
        [] {
            playSound("click");
            loadStorePanel(Panel::specialOffer);
        },
        [] { sharedManager()->endOffer(); });
    hudMenu = button->parent();
    if (ProductBody* figure = ProductBody::create(peepingFigure, 1, false, skeletalAnimationOtherPath)) {
        const float scale = static_cast<float>(DBProductJoint::create(peepingFigure, "a").scaleInFights()) /
                            figureScaleDivisor;
        figure->setScale(-scale, scale);
        figure->startNewAnimation(0);
        button->add(figure, {button->middle().x, figureRise}, -1);
    }
}

void SpecialInAppOfferManager::endOffer() {
    currentOffer = nullptr;
    if (hudMenu) hudMenu->removeFromParent();
}
