#include "game/store/StoreCards.h"

#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/Resources.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/store/PurchaseUnitByAds.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/ResourceChip.h"

namespace StoreCards {
namespace {

constexpr Vec2 nameAt{0, -78}, pictureAt{0, 46}, priceAt{0, -162}, rewardsAt{0, -117}, bestBadgeAt{0, 194};
constexpr Vec2 starsAt{-26, 168};  // leaves room for the offer's badge beside five stars
// Lower, because the badge for the first purchase covers the upper edge.
constexpr Vec2 bestBadgeOfGemsAt{0, -16};
constexpr Vec2 offerBadgeAt{96, 166}, offerBadgeBelowRibbon{100, 94}, bannerAt{76, 90}, videosAt{-98, 162};
constexpr Size ribbonSize{244, 36};
constexpr TextPlace ribbonWords{{0, 158}, 20, {208, 0}};
constexpr float pictureWidth = 258, rewardsWidth = 236, badgeScale = 0.95f;
constexpr TextPlace videoName{{0, -62}, 32, {210, 0}}, footLine{{0, -117}, 24, {224, 0}},
    plateWord{{0, -160}, 30, {190, 0}};
constexpr PicturePlace gemIcon{{-52, -62}, 54};
constexpr TextPlace gemAmount{{-22, -62}, 46, {130, 0}, HAlign::left};

constexpr TextPlace passTitle{{0, 158}, 30, {220, 0}}, passLine{{0, -48}, 22, {216, 70}};
constexpr TextPlace passTime{{12, -116}, 17, {166, 0}};
constexpr PicturePlace passIcon{{0, 54}, 236}, passTimePlate{{4, -116}}, passClock{{-94, -116}};
constexpr Color4B gold{255, 226, 100};

constexpr RisingNotice::Look noVideoLook{{255, 255, 255}, 30, 30, 150};

struct Card {
    ScrollableButton* button;
    Sprite* picture;
    DesignCanvas& face;
};

Card makeCard(const std::string& nodeName, const std::string& frame, const std::string& file,
              std::function<void()> tapped) {
    ScrollableButton* button = ScrollableButton::create(frame);
    button->setName(nodeName);
    button->setScale(deviceScale());
    button->setCallback([tapped = std::move(tapped)](Ref*) { tapped(); });
    Sprite* picture = DesignCanvas::within(*button, {}, -1).picture(file, {pictureAt, pictureWidth});
    return {button, picture, DesignCanvas::within(*button, {}, 1)};
}

void addVideoProgress(DesignCanvas& face, const InAppUnit& unit) {
    const PurchaseUnitByAds record = PurchaseUnitByAds::create(unit.unitId);
    face.picture(inAppPurchasePath + "free-offer-icon.png", {videosAt});
    ProgressBar* ring = face.bar(inAppPurchasePath + "free-offer-progress-bar-back.png",
                                 inAppPurchasePath + "free-offer-progress-bar.png", videosAt,
                                 percentageOf(record.watchedCount, record.neededCount));
    ring->setRadial(false);
}

DesignCanvas& badgeHolder(DesignCanvas& face, Vec2 at) {
    DesignCanvas& holder = DesignCanvas::within(face, at);
    holder.setScale(badgeScale);
    return holder;
}

Card makeUnitCard(InAppUnit& unit, std::function<void()> tapped) {
    const Card card = makeCard(unit.unitId, unit.boxPicturePath, unit.picturePath, std::move(tapped));
    DesignCanvas& face = card.face;
    OfferParts::addSparks(*card.picture, unit);
    if (unit.isKind("bucks")) {
        face.picture(ResourceChip::pictureOf(ResourceId::bucks), gemIcon);
        face.text(std::to_string(unit.gems()), gemAmount);
        face.text(unit.displayName, footLine);
    } else {
        OfferParts::addName(face, unit, nameAt);
        OfferParts::addRewardRow(face, unit, rewardsAt, rewardsWidth);
    }
    OfferParts::addEvolutionBanner(face, unit, bannerAt);
    OfferParts::addDragonStars(badgeHolder(face, starsAt), unit.productId, {});
    return card;
}

void addFirstPurchaseRibbon(DesignCanvas& face, const InAppUnit& unit) {
    // Small, because the panel's own ribbon already announces the first purchase's bonus.
    face.add(PanelWidgets::createPlate(imagesInAppPath + "inapp-reward-info-bar.png", ribbonSize),
             ribbonWords.at);
    face.text(localized("First Purchase!") + " +" + std::to_string(unit.gems()), ribbonWords)
        ->setTextColor(gold);
}

}  // namespace

ScrollableButton* forUnit(InAppUnit& unit, std::function<void()> tapped) {
    const Card card = makeUnitCard(unit, std::move(tapped));
    DesignCanvas& face = card.face;
    OfferParts::addBestBadge(face, unit, unit.isKind("bucks") ? bestBadgeOfGemsAt : bestBadgeAt);
    OfferParts::addPricePlate(face, unit, priceAt);
    const bool isDoubled = unit.isDoubled();
    if (isDoubled) addFirstPurchaseRibbon(face, unit);
    OfferParts::addOfferBadge(badgeHolder(face, isDoubled ? offerBadgeBelowRibbon : offerBadgeAt), unit, {});
    if (unit.adsUnlock) addVideoProgress(face, unit);
    return card.button;
}

ScrollableButton* forAdsPack(InAppUnit& unit, std::function<void()> tapped) {
    const Card card = makeUnitCard(unit, std::move(tapped));
    card.face.picture(admobPath + "btn-ads-watch-free.png", {priceAt});
    addVideoProgress(card.face, unit);
    return card.button;
}

ScrollableButton* forPass(const InAppUnit& unit, std::function<void()> tapped) {
    const Card card = makeCard("supreme-pass", inAppPurchasePath + "pack-extention.png",
                               challengeRoyalPassPath + "btn-in-app-panel.png", std::move(tapped));
    DesignCanvas& face = card.face;
    face.text("SUPREME PASS", passTitle)->setTextColor(gold);
    face.picture(challengeRoyalPassPath + "icon-in-app-panel.png", passIcon);
    face.text("Unlock premium rewards in\nSupreme Pass!", passLine);
    face.picture(inAppPurchasePath + "bg-time-value-market.png", passTimePlate);
    face.picture(inAppPurchasePath + "watch.png", passClock);
    const int secondsLeft = RoyalPassManager::sharedManager()->seasonTimeLeft;
    face.darkText(localized("Expires in: %@", RoyalPassManager::getFullTimeString(secondsLeft)), passTime);
    OfferParts::addPricePlate(face, unit, priceAt);
    return card.button;
}

ScrollableButton* forVideo(std::function<void()> tapped) {
    const Card card = makeCard("free-video", inAppPurchasePath + "bucks-extention.png",
                               admobPath + "btn-ad-view-start.png", std::move(tapped));
    card.face.text("Free Gems", videoName);
    card.face.text("Watch a video", footLine);
    card.face.picture(inAppPurchasePath + "price-bg.png", {priceAt});
    card.face.text("Collect", plateWord);
    return card.button;
}

bool showFreeVideo(Node& panel, const std::string& source) {
    if (RewardedVideo::showForFreeGems(source)) return true;
    RewardedVideo::showUnavailableNotice(&panel, {noVideoLook, "Connect to internet"});
    return false;
}

}  // namespace StoreCards
