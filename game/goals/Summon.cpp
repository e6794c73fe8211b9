#include "game/goals/Summon.h"

#include <algorithm>

#include "engine/app/Stage.h"
#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "engine/files/Settings.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/data/DBProductInfo.h"
#include "game/data/MapData.h"
#include "game/data/PlayerState.h"
#include "game/data/RandomDragon.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Resources.h"
#include "game/goals/ShowGoal.h"
#include "game/goals/SummonAdsUnit.h"
#include "game/store/PackOffer.h"
#include "game/ui/AlertView.h"
#include "game/ui/CardList.h"
#include "game/ui/Pulse.h"
#include "game/ui/RewardQueue.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr const char *adsUnit = "Summon", *reportName = "SummonCard";

constexpr float barHeight = 100, stripHeight = 150;
constexpr CardList::Grid grid{.rowHeight = 340, .columnDistance = 284, .enlargesCards = true};
constexpr Vec2 pricePlace{0, -116};
constexpr PicturePlace priceIcon{{-50, 1}, 40};
constexpr TextPlace priceText{{16, 2}, 30};

// Relative to the middle of the strip's lower edge.
constexpr Vec2 progressPlace{-90, 104}, videoPlace{185, 68};
constexpr float videoScale = 1.35f;
constexpr TextPlace countText{progressPlace, 26}, infoText{{-112, 46}, 26, {340, 64}};
constexpr PicturePlace videoIcon{{-228, 104}, 52};

void reportPurchase(const std::string& event, const std::string& price, const DBSummonInfo& offer) {
    PLOMFirebaseManager::sendAnalyticsEvent(event, reportName, price + "," + offer.summonName);
}

std::string pictureOfPack(const DBSummonInfo& offer) {
    return imagesSummonPath + offer.packImage + ".png";
}

}  // namespace

bool Summon::init() {
    if (!initWithTouch()) return false;
    loadBackground(imagesSummonPath + "bg-summon.png");
    loadTopBar();
    loadCrossButton();
    loadBarTitle("SUMMON");
    loadWallet(ResourceId::bucks);
    wallet->setName("gems");
    loadSummonData();
    const bool hasFreePack = TagManager::getSummonFreePackType() == 1;
    loadTableView(hasFreePack ? scaled(stripHeight) * CardList::growth() : 0);
    if (hasFreePack) loadAdsButton();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeSummonPanel");
    PLOMFirebaseManager::setCurrentScreen("Summon", "SummonPanel");
    return true;
}

void Summon::crossCallBack(MenuItem* sender) {
    if (application->returnToBattleHub) loadStorePanel(Panel::battleHub);
    StorePanel::crossCallBack(sender);
}

void Summon::onClose() {
    application->returnToBattleHub = false;
    if (const int step = Settings::getInt(tutorialStepKey); step == 3 || step == 6)
        showOnHud(ShowGoal::create(step), PanelZ::overHub);
}

void Summon::onTouchEnded(Touch* touch, Event*) {
    const Rect gems{0, 0, wallet->size().width, wallet->size().height};
    if (gems.contains(wallet->toNode(touch->location())) && TagManager::isStoreOpen())
        loadStorePanel(Panel::gemStore);
}

// --- the packs ---

void Summon::loadSummonData() {
    // The first battle is available from the start.
    const int openBattle = std::max(0, MapData::getLastCompleteBattleNumber()) + 1;
    (void)Trade::write([&] {
        for (int id = 1; id <= DBSummonInfo::offerCount; ++id) {
            DBSummonInfo offer = DBSummonInfo::create(id);
            const std::vector<DBProductInfo> kinds =
                DBProductInfo::getElementaLALLProducts(offer.elementId, PlayerState::currentUser->level);
            // Without a dragon of its element at this level, an egg would contain another one.
            if (offer.summonCount != 1 || openBattle < offer.unlockBattle || kinds.empty()) continue;
            offer.gemPrice = RandomDragon::fairPrice(offer.gemPrice, kinds);
            summonList.push_back(std::move(offer));
        }
    });
}

void Summon::loadTableView(float bottom) {
    const int count = static_cast<int>(summonList.size());
    const float room = panelSize.height - scaled(barHeight) - bottom;
    const float rows = scaled(grid.rowHeight) * CardList::growth() * static_cast<float>((count + 1) / 2),
                height = std::min(room, rows);
    add(CardList::create({panelSize.width, height}, grid,
                         [this](int position) { return loadCellContent(position); }),
        {0, bottom + (room - height) / 2}, 1)
        ->showCards(count);
}

Node* Summon::loadCellContent(int position) {
    const DBSummonInfo& offer = summonList[position];
    const auto buy = [this, position] { buy10CallBack(position); };
    DesignCanvas* card = make<DesignCanvas>();
    card->setScale(deviceScale());
    card->listButton({.name = "pack-" + std::to_string(offer.summonId), .picture = pictureOfPack(offer)},
                     buy);
    const int currency = toInt(offer.gemPrice);
    DesignCanvas& price = DesignCanvas::within(
        *card->listButton({.name = "buy", .picture = imagesSummonPath + "btn-summon.png", .at = pricePlace},
                          buy),
        {}, 1);
    price.picture(pictureOf(currency), priceIcon);
    price.text(std::to_string(Resources::getAmountResource(offer.gemPrice, currency)), priceText);
    return card;
}

void Summon::buy10CallBack(int position) {
    const DBSummonInfo& offer = summonList[position];
    if (!Resources::sharedManager()->checkResourceAvailable(offer.gemPrice, false)) {
        if (!TagManager::isStoreOpen()) {
            showAlert("Not enough resources!", "You don't have enough resources.");
            return;
        }
        return openPackOffer("Summon");
    }
    const auto advanceTutorial = [] {
        if (Settings::getInt(summonStepKey) == 1) Settings::setInt(summonStepKey, 2);
    };
    if (!getProductFor(offer, offer.summonCount, offer.gemPrice, {reportName, offer.summonName},
                       advanceTutorial))
        return;
    playSound("coin.mp3");
    reportPurchase("SummonCard_Buy", offer.gemPrice, offer);
}

void Summon::buy1CallBack(int position) {
    const DBSummonInfo& offer = summonList[position];
    const bool hasCoolDown = offer.coolDownSeconds > 0;
    if (hasCoolDown && secondsLeftOf(offer.coolDownSeconds, offer.lastTimeSummon) == 0) {
        playSound("click.mp3");
        getProductFor(offer, 1, "", {}, [&] { DBSummonInfo::setLastTimeSummon(offer.summonId); });
    } else if (!Resources::sharedManager()->checkResourceAvailable(offer.cardPrice, false)) {
        showAlert("Oops", "Resource Shortage");
    } else if (getProductFor(offer, 1, offer.cardPrice, {})) {
        playSound("coin.mp3");
        reportPurchase("SummonCard_Buy", offer.cardPrice, offer);
        if (!hasCoolDown)
            ResourceEventsManager::getInstance()->addEventForEvo(reportName, reportName, offer.summonName,
                                                                 toInt(offer.cardPrice));
    }
}

bool Summon::getProductFor(const DBSummonInfo& offer, int count, const std::string& price,
                           const Trade::Report& report, const Trade::Writes& writes) {
    const bool isBought = Trade::pay(price, report, [&] {
        RewardQueue::Reward reward{.packPicture = pictureOfPack(offer)};
        for (int i = 0; i < count; ++i) {
            const std::optional<int> kind = RandomDragon::kind(offer.starChances, offer.elementId);
            if (!kind) return false;
            reward.dragons.push_back(*kind);
        }
        return RewardQueue::give(reward) && writes();
    });
    if (isBought) close();
    return isBought;
}

// --- the free pack ---

void Summon::loadAdsButton() {
    // Extends to the lower edge of the screen.
    const float below = Stage::safeArea().y, scale = scaled(CardList::growth()), height = scale * stripHeight;
    Sprite* strip = Sprite::create(imagesSummonPath + "down-bar-summon.png");
    strip->setScale(Stage::windowSize().width / strip->size().width, (height + below) / strip->size().height);
    add(strip, {middle().x, (height - below) / 2}, 2);
    freePack = &DesignCanvas::addTo(*this, {middle().x, 0}, 2);
    freePack->setScale(scale);
    showFreePack("Watch %@ more videos to get a free pack.");
}

void Summon::updateAfterAdsWatch() {
    showFreePack("Watch %@ more ads to get this free.");
}

void Summon::showFreePack(std::string_view invitation) {
    const SummonAdsUnit unit = SummonAdsUnit::create(adsUnit);
    constexpr int required = SummonAdsUnit::requiredCount;
    const auto showInfo = [this](std::string_view words) {
        freePack->text(createLabel(words, infoText.size), infoText);
    };
    freePack->removeAllChildren();
    freePack->bar(imagesInAppPath + "ads-watch-progress-bar-back.png",
                  imagesInAppPath + "ads-watch-progress-bar.png", progressPlace,
                  percentageOf(unit.watchedCount, required));
    freePack->picture(admobPath + "btn-ads-watch-icon.png", videoIcon);
    freePack->text(std::to_string(unit.watchedCount) + "/" + std::to_string(required), countText);
    if (unit.isWatchCompleted()) {
        showInfo("Congratulations! Claim rewards.");
        pulse(*freePack->button(
            {.name = "claim", .picture = storeButtonPath + "buy-bg.png", .title = "Claim", .at = videoPlace},
            [this] { collectFreeSummon(); }));
        return;
    }
    showInfo(localized(invitation, required - unit.watchedCount));
    MenuAdsLoading* video = RewardedVideo::createButton("Free", [this] { adsWatchClicked(); });
    video->setName("free");
    video->setScale(videoScale);
    freePack->add(Menu::create({video}), videoPlace);
}

void Summon::adsWatchClicked() {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeSummon_adsPack_WatchClicked");
    RewardedVideo::show(this,
                        {.source = "Summon",
                         .event = "gaeSummon_adsPack_Watch",
                         .completedEvent = "gaeSummon_adsPack_WatchCompleted",
                         .notice = {.offlineText = "Enable internet connection...",
                                    .text = "Please wait. Video is loading..."}},
                        [this] {
                            SummonAdsUnit unit = SummonAdsUnit::create(adsUnit);
                            ++unit.watchedCount;
                            unit.updateAndSetData();
                            updateAfterAdsWatch();
                        });
}

void Summon::collectFreeSummon() {
    SummonAdsUnit unit = SummonAdsUnit::create(adsUnit);
    if (!unit.isWatchCompleted() || summonList.empty()) return;
    PLOMFirebaseManager::sendAnalyticsEvent("gaeSummon_adsPack_Claim");
    const DBSummonInfo& offer = summonList[Random::system() % summonList.size()];
    unit.claimFlag = true;
    if (!getProductFor(offer, offer.summonCount, "", {}, [&] { unit.updateAndSetData(); })) return;
    playSound("coin.mp3");
    reportPurchase("SummonCard_FreeByAds", offer.gemPrice, offer);
}
