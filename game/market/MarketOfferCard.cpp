#include "game/market/MarketOfferCard.h"

#include "engine/core/Random.h"
#include "engine/scene/ClipNode.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/data/DBProductInfo.h"
#include "game/store/InAppEvent.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/store/PackChestSinglePanel.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr int randomOffers = 6;
const OfferParts::Stage stage{
    .area = {-132, -130, 264, 312}, .foot = {0, -42}, .dragonScale = 1, .sequence = 3};
constexpr PicturePlace chestPicture{{0, 97}, 325};  // so large that the picture's painted frame is cut off
constexpr TextPlace vipWord{{-96, 158}, 32};
constexpr Color4B gold{255, 226, 100};
constexpr Vec2 nameAt{0, -62}, starsAt{0, 158}, rewardsAt{0, -102}, priceAt{0, -150}, badgeAt{108, 160},
    bannerAt{84, 80};
constexpr float rewardsWidth = 244, starsScale = 0.75f, badgeScale = 0.85f;

InAppUnit* firstOffer() {
    const auto& events = GameApplication::sharedApplication()->inappEvents;
    const InAppEvent* event = events.empty() ? nullptr : events[Random::system() % events.size()].get();
    return event ? event->getInAppOffer() : PackChestSinglePanelManager::sharedManager()->getInAppOffer();
}

DesignCanvas& scaledPart(DesignCanvas& face, Vec2 at, float scale) {
    DesignCanvas& part = DesignCanvas::within(face, at);
    part.setScale(scale);
    return part;
}

}  // namespace

std::vector<InAppUnit*> MarketOfferCard::loadSelectedInApp() {
    InAppUnit::List remaining = InAppUnit::loadInAppOfKinds({"pack", "chest"});
    InAppUnit::List units{firstOffer()};
    for (int i = 0; i < randomOffers; ++i) {
        std::erase(remaining, units.back());  // each offer appears only once
        units.push_back(InAppUnit::randomOf(remaining));
    }
    std::erase(units, nullptr);
    return units;
}

Node* MarketOfferCard::create(InAppUnit& unit, const std::string& source) {
    ScrollableButton* card = ScrollableButton::create(storePath + "background-store-cell.png");
    card->setName("offer");
    card->setScale(deviceScale());
    card->setCallback([&unit, source](Ref*) {
        GameApplication::sharedApplication()->offerSourceTag = source;
        InAppUSDInfo::open(unit, InAppUSDInfo::Opener::market);
    });
    DesignCanvas& face = DesignCanvas::within(*card, {}, 1);
    if (unit.productId == -1)
        DesignCanvas::within(*face.add(ClipNode::create(stage.area), {}), {})
            .picture(unit.picturePath, chestPicture);
    else
        OfferParts::addStage(face, unit, stage);
    face.picture(storePath + "store-panel-in-app-frame.png");
    face.text("VIP", vipWord)->setTextColor(gold);
    OfferParts::addName(face, unit, nameAt);
    OfferParts::addEvolutionBanner(face, unit, bannerAt);
    OfferParts::addDragonStars(scaledPart(face, starsAt, starsScale), unit.productId, {});
    OfferParts::addRewardRow(face, unit, rewardsAt, rewardsWidth);
    OfferParts::addPricePlate(face, unit, priceAt);
    OfferParts::addOfferBadge(scaledPart(face, badgeAt, badgeScale), unit, {});
    return card;
}
