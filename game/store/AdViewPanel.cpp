#include "game/store/AdViewPanel.h"

#include <utility>

#include "engine/action/Action.h"
#include "engine/skeleton/Skeleton.h"
#include "game/Panels.h"
#include "game/ads/AdHelpers.h"
#include "game/ads/AdMobController.h"
#include "game/ads/EarnedGems.h"
#include "game/ads/FBANManager.h"
#include "game/ads/RewardedVideo.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Resources.h"
#include "game/park/Objects.h"
#include "game/park/PLOMScoreBar.h"
#include "game/store/PackOffer.h"
#include "game/store/RandomOffers.h"
#include "game/ui/Pulse.h"
#include "game/ui/ResourceClaimAnimation.h"
#include "game/ui/RewardBar.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr int levelOfOffers = 10;
constexpr int revealZ = 5, flightZ = 100000;
constexpr uint8_t dimOpacity = 229;
constexpr float titleRoom = 420;
constexpr Vec2 barInset{100, 105};  // from the panel's upper right corner

constexpr int cabinetFigure = 7662;
// Relative to the middle of the screen.
constexpr Vec2 cabinetFoot{0, -235}, televisionPlace{0, 25}, videoButtonPlace{0, -320}, offlineSign{235, 200};
constexpr TextPlace message{{0, 300}, 28, {580, 70}};
constexpr float offlineTextRise = 22, buyButtonShift = 150, buyTitleSize = 35;
// With offers above it, the invitation is lower and smaller.
constexpr Vec2 offersPlace{0, 230}, invitationWithOffers{0, -175}, messageWithOffers{0, 55};
constexpr float scaleWithOffers = 0.7f;
constexpr Vec2 offersOnStage{0, 30}, glowPlace{0, 50};
constexpr float glowSeconds = 10, glowRest = 0.5f, scaleOnStage = 1.5f;
constexpr float recountSeconds = 2;  // between updates of the amount, because the player may buy gems

constexpr Vec2 chestFoot{0, -135};
constexpr float chestScale = 0.85f, revealSeconds = 3, staySeconds = 3;
constexpr TextPlace rewardText{{0, -190}, 50, {560, 0}}, bonusText{{20, -250}, 40, {400, 0}},
    hintText{{0, -310}, 30, {580, 0}};
constexpr Color4B bonusInk{255, 215, 0}, hintInk{250, 160, 10};
constexpr float badgeScale = 0.35f;
constexpr int flyingGems = 10;

// The picture contains the number of gems, so there is one for each amount.
std::string offlinePicture() {
    const int type = TagManager::getAdsRewardAmountType();
    return "offline-ads-free-text" + (type == 1 || type == 2 ? "-type-" + std::to_string(type) : "") + ".png";
}

}  // namespace

bool AdViewPanel::init() {
    if (!initWithTouch()) return false;
    if (application->currentUser->level >= levelOfOffers) adViewType = TagManager::getAdViewType();
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadCrossButton();
    setTitle("Get Free Gems");
    canvas = &DesignCanvas::addTo(*this, panelSize.middle());
    resourceBar = RewardBar::addTo(*this, ResourceId::bucks, 0);
    resourceBar->setPosition(Vec2{panelSize.width, panelSize.height} - barInset * deviceScale());
    loadAdButton();
    loadPanelByType();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeAdViewPanel_" + application->adSourceTag);
    return true;
}

void AdViewPanel::setTitle(std::string_view text) {
    loadTitle(text);
    titleLabel->setTextColor(white);
    addLabelOutline(titleLabel.get());
    titleLabel->shrinkToFit({scaled(titleRoom), 0});
}

void AdViewPanel::loadAdButton() {
    invitation = &DesignCanvas::within(*canvas, {});
    invitation->add(loadSkeletonAnimation(cabinetFigure, "a", "1"), cabinetFoot);
    invitation->button(
        {.name = "television", .picture = admobPath + "btn-watch-tv.png", .at = televisionPlace},
        [this] { buttonCallBack(); });
    messageLabel = canvas->text(localized("Watch a Short Video To Get Free Gems") + "!", message);

    const bool online = RewardedVideo::isOnline();
    const int gems = AdMobController::gemsForVideo();
    adButton = createButtonForAds(online ? gems : gems / 2);
    adButton->setName("watch");
    adButton->setCallback([this](MenuItem*) { buttonCallBack(); });
    adButton->setPosition(videoButtonPlace);
    pulse(*adButton);
    invitation->add(Menu::create({adButton.get()}), {});
    if (online) return;
    invitation->picture(admobPath + "offline-ads-free.png", {offlineSign});
    adButton->add(Sprite::create(admobPath + offlinePicture()),
                  {adButton->middle().x, adButton->size().height + offlineTextRise});
}

void AdViewPanel::buttonCallBack() {
    VideoAdsManager* videos = VideoAdsManager::sharedManager();
    const bool secondPlacement =
        FBANManager::sharedManager()->adsystemValue == FBANManager::secondPlacementWanted;
    if (secondPlacement && VideoAdsManager::isVideoAdsAvailable2()) {
        videos->showVideoAds2(videos->pendingDelegate);
    } else if (!secondPlacement && VideoAdsManager::isVideoAdsAvailable()) {
        playSound("click.mp3");
        videos->showVideoAds(videos->pendingDelegate);
    } else {
        if (secondPlacement) videos->pendingDelegate = nullptr;
        RewardedVideo::showOwnVideoForGems(AdMobController::gemsForVideo());
    }
    close();
}

void AdViewPanel::addBuyButton() {
    if (!adButton || !TagManager::isStoreOpen()) return;
    Vec2 place = videoButtonPlace;
    if (RewardedVideo::isReady()) {
        adButton->setX(buyButtonShift);
        place.x = -buyButtonShift;
    } else {
        messageLabel->setText(localized("Go to Market and Buy Gems"));
        setTitle("Not Enough Gems!");
        adButton->removeFromParent();
    }
    invitation->button({"buy", admobPath + "btn-buy.png", "Buy", buyTitleSize, place}, [this] {
        openPackOffer("AdViewPanel");
        crossCallBack(nullptr);
    });
}

void AdViewPanel::crossCallBack(MenuItem*) {
    VideoAdsManager::sharedManager()->pendingDelegate = nullptr;
    close();
}

void AdViewPanel::onClose() {
    int& system = FBANManager::sharedManager()->adsystemValue;
    if (system != FBANManager::secondPlacementShowing) system = 0;
    notifyRequester();
}

// --- the offers ---

void AdViewPanel::loadPanelByType() {
    if (adViewType != offersAtOnce || !showChestPack()) return;
    messageLabel->setText(localized("Watch a short video for free Gems or buy a pack or chest."));
    messageLabel->setPosition(messageWithOffers);
    invitation->setScale(scaleWithOffers);
    invitation->setPosition(invitationWithOffers);
}

bool AdViewPanel::showChestPack() {
    DesignCanvas& cards = DesignCanvas::within(*canvas, {}, 1);
    RandomOffers::add(cards, adViewType == offersAfterReveal ? offersOnStage : offersPlace);
    if (cards.children().empty()) return false;  // the store is closed, or the catalogue is damaged
    if (adViewType == offersAfterReveal) cards.setScale(scaleOnStage);
    cards.schedule("recount", [this](float) { resourceBar->countAfter(0); }, recountSeconds);
    offers = &cards;
    setTitle("Get more resources");
    return true;
}

void AdViewPanel::removeChestPack() {
    if (!offers) return;
    offers->removeFromParent();
    messageLabel->setPosition(message.at);
    invitation->setScale(1);
    invitation->setPosition({});
}

void AdViewPanel::addExtraUi() {
    constexpr int standingGlow = 1, risingGlow = 2;
    const int ending = TagManager::getAdViewEndType();
    if (ending != standingGlow && ending != risingGlow) return;
    canvas->picture(admobPath + "glowing-stage.png");
    Sprite* glow = canvas->picture(admobPath + "glow.png", {ending == standingGlow ? glowPlace : Vec2{}});
    if (ending == standingGlow) return;
    const float outOfSight = (panelSize.height / deviceScale() + glow->size().height) / 2;
    glow->run(sequence(moveBy(glowSeconds, {0, outOfSight}), delay(glowRest), removeSelf()));
}

// --- the reveal ---

void AdViewPanel::loadRewardShowPanel(int gems, int skeletonId, const std::function<void()>& relatedWrites) {
    const bool ownAd = std::exchange(GameApplication::sharedApplication()->isOwnAdCompleted, false);
    AdViewPanel* panel = create();  // created before paying, so that its counter starts at the old amount
    AdHelpers::showInFront(panel, revealZ);
    panel->removeChestPack();
    if (!AdHelpers::hasReward()) return;
    const EarnedGems earned = EarnedGems::of(gems, ownAd);
    VideoAdsManager::sharedManager()->connectedToInternet = true;
    if (earned.pay(relatedWrites)) panel->reveal(gems, earned.bonus, earned.gems > gems, skeletonId);
}

void EarnedGems::reveal(int gemsOfVideo, int figure, const std::function<void()>& relatedWrites) {
    AdViewPanel::loadRewardShowPanel(gemsOfVideo, figure, relatedWrites);
}

void AdViewPanel::reveal(int gems, int bonus, bool doubled, int skeletonId) {
    requester = std::exchange(VideoAdsManager::sharedManager()->pendingDelegate, nullptr);
    invitation->setVisible(false);
    crossMenu->setVisible(false);
    messageLabel->setText(localized("Congratulations! Collect your Gems!"));
    setTitle(localized("Collect Gems") + "!");
    Objects::adViewAdReward();

    prize = &DesignCanvas::within(*canvas, {});
    Skeleton* chest = prize->add(loadSkeletonAnimation(skeletonId, "a", "1"), chestFoot);
    chest->play("1", false);
    chest->setScale(chestScale);
    playSound("watch-video-chest-unlock.mp3");

    DesignCanvas& amounts = DesignCanvas::within(*prize, {});
    const auto gemText = [](const std::string& amount) { return localized("%@ Gems", "+" + amount); };
    amounts.text(gemText(std::to_string(gems) + (doubled ? "x2" : "")), rewardText);
    if (!doubled) amounts.text("Go online to get 2X Gems", hintText)->setTextColor(hintInk);
    if (bonus > 0) {
        Label* label = amounts.text(gemText(std::to_string(bonus)), bonusText);
        label->setTextColor(bonusInk);
        if (Node* badge = VIPStatus::getVIPStatusIcon()) {
            badge->setScale(badgeScale * badge->scale());
            label->add(badge, {-sizeInParent(*badge).width * 0.6f, label->middle().y});
        }
    }
    amounts.setVisible(false);
    amounts.run(sequence(delay(revealSeconds), call([this, &amounts] {
                             amounts.setVisible(true);
                             autoClaimCallBack();
                         })));
}

void AdViewPanel::autoClaimCallBack() {
    playSound("auto-reward-collect.mp3");
    Node* hud = hudNode();
    hud->addChild(ResourceClaimAnimation::create(ResourceId::bucks, flyingGems,
                                                 hud->toNode(toWorld(middle())), resourceBar->iconInWorld()),
                  flightZ);
    resourceBar->countAfter(ResourceClaimAnimation::flightDuration);
    PLOMScoreBar::showChanges();
    run(sequence(delay(staySeconds), call([this] { closeOrShowOffers(); })));
    notifyRequester();
}

void AdViewPanel::notifyRequester() {
    if (const auto receiver = std::exchange(requester, nullptr).lock())
        receiver->provideContentForViewAdd(VideoAdsDelegate::closedTag);
}

void AdViewPanel::closeOrShowOffers() {
    if (adViewType != offersAfterReveal || !showChestPack()) return close();
    crossMenu->setVisible(true);
    messageLabel->setVisible(false);
    prize->setVisible(false);
    addExtraUi();
}
