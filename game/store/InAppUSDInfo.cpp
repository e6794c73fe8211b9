#include "game/store/InAppUSDInfo.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"
#include "game/market/MarketPanel.h"
#include "game/park/InAppLand.h"
#include "game/store/InAppController.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/store/PackRewardList.h"
#include "game/store/PurchaseUnitByAds.h"
#include "game/ui/CardList.h"
#include "game/ui/GuideArrow.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Pulse.h"

namespace {

// The rewards are on a sheet in the lower part of the screen, the dragon is above it.
constexpr float sheetShare = 0.46f, minSheetHeight = 490, buttonRoom = 110, titleRoom = 90;
constexpr float footShare = 0.12f, dragonHeight = 175, maxDragonScale = 2.2f;
constexpr int dragonSequence = 2, sackFigure = 6561;
constexpr float sackFootShare = 0.2f, sackScale = 0.75f;

// Relative to the middle of the panel's lower edge.
constexpr float pictureX = 172, pictureScale = 0.86f, pictureScaleWithVideos = 0.56f, videoPictureRise = 66;
constexpr float bobHeight = 10, bobSeconds = 1.5f;
// Relative to the picture's centre.
constexpr Vec2 starsAt{0, -112}, bestAt{-44, 156}, badgeAt{92, 126}, priceAt{0, -164};
// Relative to the middle of the panel's lower edge.
constexpr float buttonY = 58, buttonScale = 1.4f, buttonX = 146;

// Relative to the middle of the video button.
constexpr Vec2 barAt{26, 150};
constexpr PicturePlace barIcon{{-74, 150}};
constexpr TextPlace barCount{{26, 150}, 22}, videosLeft{{26, 98}, 20, {220, 66}};
constexpr float freeNoteDrop = 120;
constexpr TextPlace freeNote{{}, 30, {560, 0}};

const InAppController::Sale sale{"InAppUSD"};

}  // namespace

bool InAppUSDInfo::init(InAppUnit* unit, Opener opener) {
    if (!unit || !initWithTouch()) return false;
    inAppUnit = unit;
    openerCode = opener;
    const bool isGuided = guide();

    const float sheetScale = scaled(CardList::growth()),
                sheetHeight = std::max(minSheetHeight, sheetShare * panelSize.height / sheetScale);
    inAppInfoView(sheetHeight * sheetScale / deviceScale());
    DesignCanvas& sheet = DesignCanvas::addTo(*this, {middle().x, 0}, 0);
    sheet.setScale(sheetScale);
    PackRewardList::loadRewardInfoVertical(sheet, *unit, buttonRoom, sheetHeight);
    loadPictureButton(sheet, (sheetHeight + buttonRoom) / 2);
    loadOkButton(isGuided);

    loadTopBar();
    loadCrossButton();
    loadBarTitle(unit->adsUnlock ? localized("Free %@", unit->displayName) : unit->displayName);
    if (unit->adsUnlock) {
        DesignCanvas::addTo(*this, {middle().x, panelSize.height - scaled(freeNoteDrop)})
            .text("Buy it or get it for free.", freeNote);
        loadVideoProgress();
    }
    playSound(unit->productId == -1
                  ? "food-farm"
                  : "Rarity/rarity-" + std::to_string(DBProductInfo::create(unit->productId).rarity));
    PLOMFirebaseManager::sendAnalyticsEvent(
        unit->adsUnlock ? "gaeInAppUSDInfo_adsPack_Open" : "gaeInAppUSDInfo", "0", "0", 1);
    return true;
}

bool InAppUSDInfo::guide() const {
    Goal* goals = Goal::sharedManager();
    if (!goals->guidedGoal) return false;
    const bool leadsHere = goals->guides(GoalType::buyOffer) && goals->guidedGoal->key() == inAppUnit->unitId;
    goals->showStep(leadsHere ? GuidanceStep::storeUnit : GuidanceStep::none);
    return leadsHere;
}

void InAppUSDInfo::inAppInfoView(float bottom) {
    DesignCanvas& stage = DesignCanvas::addTo(*this, {middle().x, scaled(bottom)}, 0);
    const float width = Stage::windowSize().width / deviceScale(),
                height = panelSize.height / deviceScale() - bottom;
    const bool hasDragon = inAppUnit->productId != -1;
    const Vec2 foot{0, height * (hasDragon ? footShare : sackFootShare)};
    const float scale = std::min(maxDragonScale, (height - titleRoom - foot.y) / dragonHeight);
    OfferParts::addStage(stage, *inAppUnit,
                         {{-width / 2, 0, width, height},
                          foot,
                          scale,
                          dragonSequence,
                          hasDragon ? "" : imagesInAppPath + "legendary-pack-satge-backround.jpg"});
    if (hasDragon) return;
    if (ProductBody* sack = ProductBody::create(sackFigure, 1, false, skeletalAnimationOtherPath)) {
        sack->setScale(scale * sackScale);
        sack->startNewAnimation(0);
        stage.add(sack, foot);
    }
}

void InAppUSDInfo::loadPictureButton(DesignCanvas& sheet, float y) {
    const InAppUnit& unit = *inAppUnit;
    ImageItem* button = sheet.button({.name = "picture",
                                      .picture = unit.picturePath,
                                      .at = {pictureX, unit.adsUnlock ? y + videoPictureRise : y}},
                                     [this] { buttonOkClicked(); });
    button->setScale(unit.adsUnlock ? pictureScaleWithVideos : pictureScale);
    if (!unit.adsUnlock)
        button->run(
            forever(sequence(moveBy(bobSeconds, {0, -bobHeight}), moveBy(bobSeconds, {0, bobHeight}))));
    DesignCanvas& face = DesignCanvas::within(*button, button->middle(), 1);
    OfferParts::addDragonStars(face, unit.productId, starsAt);
    OfferParts::addBestBadge(face, unit, bestAt);
    OfferParts::addOfferBadge(face, unit, badgeAt);
    if (openerCode != Opener::offerIsland) OfferParts::addPricePlate(face, unit, priceAt);
}

void InAppUSDInfo::loadOkButton(bool isGuided) {
    const std::string title = inAppUnit->adsUnlock                ? "Buy"
                              : openerCode == Opener::offerIsland ? inAppUnit->priceText()
                                                                  : "OK";
    const Vec2 place{middle().x - scaled(inAppUnit->adsUnlock ? buttonX : 0), scaled(buttonY)};
    ImageItem* button = addButton(*this,
                                  {.name = "buy",
                                   .picture = storeButtonPath + "buy-bg.png",
                                   .title = title,
                                   .at = place,
                                   .scale = scaled(buttonScale)},
                                  [this] { buttonOkClicked(); });
    pulse(*button);
    if (isGuided)
        addGuideArrow(*this, place - Vec2{sizeInParent(*button).width / 2, 0}, Pointing::right, deviceScale(),
                      3, button);
}

void InAppUSDInfo::loadVideoProgress() {
    if (has(videoProgress)) removeChild(videoProgress.get());
    DesignCanvas& view = DesignCanvas::addTo(*this, {middle().x + scaled(buttonX), scaled(buttonY)});
    videoProgress = &view;
    const PurchaseUnitByAds record = PurchaseUnitByAds::create(inAppUnit->unitId);
    view.bar(imagesInAppPath + "ads-watch-progress-bar-back.png",
             imagesInAppPath + "ads-watch-progress-bar.png", barAt,
             percentageOf(record.watchedCount, record.neededCount));
    view.picture(admobPath + "btn-ads-watch-icon.png", barIcon);
    view.text(std::to_string(record.watchedCount) + "/" + std::to_string(record.neededCount), barCount);
    if (record.isWatchCompleted()) {
        view.text("Congratulations! Claim rewards.", videosLeft);
        view.button({.name = "claim", .picture = storeButtonPath + "buy-bg.png", .title = "Claim"},
                    [this] { claimForVideos(); })
            ->setScale(buttonScale);
        return;
    }
    view.text(localized("Watch %@ more ads to get this free.", record.neededCount - record.watchedCount),
              videosLeft);
    MenuAdsLoading* watch = RewardedVideo::createButton("FREE", [this] { adsWatchClicked(); });
    watch->setName("watch");
    watch->setScale(buttonScale);
    view.add(Menu::create({watch}), {});
}

void InAppUSDInfo::buttonOkClicked() {
    const bool fromIsland = openerCode == Opener::offerIsland;
    OfferParts::report(fromIsland ? "gaeInAppLandBtn_tap" : "gaeInAppUsdInfoBtn_tap", *inAppUnit);
    if (!Trade::write([&] {
            if (fromIsland) InAppLand::resetInAppIslandInfo();
            Goal::checkGoalCompletion(GoalType::buyOffer, inAppUnit->unitId);
            return InAppController::completePurchase(*inAppUnit, sale);
        }))
        return;
    finish();
}

void InAppUSDInfo::adsWatchClicked() {
    RewardedVideo::show(this,
                        {.source = "InAppUSDInfo",
                         .event = "gaeInAppUSDInfo_adsPack_WatchClicked",
                         .notice = {RisingNotice::yellow, "Enable internet connection...",
                                    "Please wait. Video is loading..."}},
                        [this] {
                            PurchaseUnitByAds record = PurchaseUnitByAds::create(inAppUnit->unitId);
                            ++record.watchedCount;
                            record.updateAndSetData();
                            loadVideoProgress();
                        });
}

void InAppUSDInfo::claimForVideos() {
    PurchaseUnitByAds record = PurchaseUnitByAds::create(inAppUnit->unitId);
    if (record.isClaimCompleted()) return;
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppUSDInfo_adsPack_Claim", "0", "0", 1);
    if (Trade::write([&] {
            record.claimedFlag = 1;
            record.updateAndSetData();
            Trade::change(inAppUnit->adsUnlock) = false;
            return InAppController::provideContentForTransaction(*inAppUnit, sale);
        }))
        finish();
}

void InAppUSDInfo::finish() {
    OfferParts::report(
        openerCode == Opener::offerIsland ? "gaeInAppLandBtn_Complete" : "gaeInAppUsdInfoBtn_complete",
        *inAppUnit);
    MarketPanel::closeIfOpen();
    close();
}

void InAppUSDInfo::crossCallBack(MenuItem* sender) {
    if (openerCode == Opener::battleResult) loadStorePanel(Panel::campaignMap);
    StorePanel::crossCallBack(sender);
}
