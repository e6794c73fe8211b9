#include "game/ads/RewardedVideo.h"

#include <algorithm>
#include <utility>

#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/ads/AdHelpers.h"
#include "game/ads/EarnedGems.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Singleton.h"
#include "game/reporting/OwnAdPanel.h"

namespace RewardedVideo {
namespace {

constexpr int ownVideoSourceKind = 1;

void sendEvent(const std::string& name) {
    if (!name.empty()) PLOMFirebaseManager::sendAnalyticsEvent(name);
}

// Runs the reward of a request when its video has closed.
class Receiver : public Ref, public VideoAdsDelegate, public OwnAdPanelDelegate {
public:
    bool init(Node* requester, Offer terms, std::function<void()> prize) {
        owner = requester;
        offer = std::move(terms);
        reward = std::move(prize);
        return true;
    }

    void provideContentForViewAdd(const std::string&) override {
        const RefPtr<Node> requester = takeOwner();
        if (!requester) return;
        if (offer.rewardTiming == RewardTiming::whenWatched) {
            if (!AdHelpers::hasReward()) return run(offer.skipped);
            AdHelpers::clearReward();
        }
        sendEvent(offer.completedEvent);
        run(reward);
    }

    void ownVideoWatched() override {
        if (offer.ownGems > 0) EarnedGems::of(offer.ownGems, true).save();
    }

    void provideContentForOwnAdPanel(const std::string&) override {
        const RefPtr<Node> requester = takeOwner();
        if (!requester) return;
        Settings::setBool(isAdWatchCompletedKey, false);
        run(offer.ownReward ? offer.ownReward : reward);
    }

private:
    static void run(const std::function<void()>& step) {
        if (step) step();
    }
    // Null when the owner isn't in the scene any more, or when this receiver was already called.
    RefPtr<Node> takeOwner() {
        Node* requester = std::exchange(owner, nullptr).get();
        return requester && requester->isInScene() ? requester : nullptr;
    }

    WeakPtr<Node> owner;
    Offer offer;
    std::function<void()> reward;
};

// Keeps the latest receivers alive, because the managers hold them weakly. Only one video runs at a time.
struct LatestRequest {
    RefPtr<Receiver> receiver, gemReceiver;
};

Receiver* makeReceiver(Node* owner, Offer offer, std::function<void()> reward) {
    Receiver* receiver = make<Receiver>(owner, std::move(offer), std::move(reward));
    singleton<LatestRequest>()->receiver = receiver;
    return receiver;
}

// The video must be in front of the panel that requested it.
int zAbove(const Node* requester) {
    while (requester && requester->parent() != hudNode()) requester = requester->parent();
    return std::max<int>(PanelZ::video, requester ? requester->z() + 1 : 0);
}

bool showOwnVideo(Node* owner, const Offer& offer, const std::function<void()>& reward) {
    GameApplication* application = GameApplication::sharedApplication();
    application->adSourceKind = ownVideoSourceKind;
    application->adSourceTag = offer.ownSource.empty() ? offer.source : offer.ownSource;
    OwnAdPanel* panel = OwnAdPanel::create();
    if (!panel) return false;
    VideoAdsManager::sharedManager()->pendingDelegate = nullptr;
    AdHelpers::clearReward();
    panel->delegate = makeReceiver(owner, offer, reward);
    showOnHud(panel, zAbove(owner));
    return true;
}

}  // namespace

bool isReady() {
    return VideoAdsManager::isVideoAdsAvailable();
}

bool isOnline() {
    return VideoAdsManager::sharedManager()->setConnectedToInternet();
}

Shown show(Node* owner, Offer offer, std::function<void()> reward) {
    if (isReady()) {
        sendEvent(offer.event);
        GameApplication::sharedApplication()->adSourceTag = offer.source;
        VideoAdsManager* manager = VideoAdsManager::sharedManager();
        manager->freeGemsReward = false;
        manager->showVideoAds(makeReceiver(owner, std::move(offer), std::move(reward)));
        return Shown::video;
    }
    if (offer.otherwise == Otherwise::ownVideo && showOwnVideo(owner, offer, reward)) return Shown::ownVideo;
    if (offer.otherwise != Otherwise::nothing) showUnavailableNotice(owner, offer.notice);
    return Shown::nothing;
}

void showUnavailableNotice(Node* owner, const Notice& notice) {
    const bool offline = !notice.offlineText.empty() && !isOnline();
    RisingNotice::show(owner, offline ? notice.offlineText : notice.text, notice.look);
}

MenuAdsLoading* createButton(std::string_view title, std::function<void()> tapped,
                             const MenuAdsLoading::Look& look) {
    MenuAdsLoading* button = MenuAdsLoading::create(title, look);
    button->setCallback([tapped = std::move(tapped)](MenuItem*) { tapped(); });
    return button;
}

void prepareFreeGems(const std::string& source, Node* owner, std::function<void()> granted) {
    GameApplication* application = GameApplication::sharedApplication();
    if (application && !source.empty()) application->adSourceTag = source;
    VideoAdsManager* manager = VideoAdsManager::sharedManager();
    manager->freeGemsReward = true;
    // The reveal calls the receiver only after it has paid the gems.
    manager->pendingDelegate =
        granted ? makeReceiver(owner, {.rewardTiming = RewardTiming::onEveryClose}, granted) : nullptr;
}

void openFreeGems(const std::string& source, Node* owner, std::function<void()> granted) {
    prepareFreeGems(source);
    loadStorePanel(Panel::freeGems);  // this clears earlier requests
    prepareFreeGems(source, owner, std::move(granted));
}

bool showForFreeGems(const std::string& source) {
    if (!isReady()) return false;
    prepareFreeGems(source);
    VideoAdsManager::sharedManager()->showVideoAds(nullptr);
    return true;
}

void showOwnVideoForGems(int gems) {
    OwnAdPanel* panel = OwnAdPanel::create();
    if (!panel) return showUnavailableNotice(hudNode());
    AdHelpers::clearReward();
    // Kept separately, so that a waiting receiver of the latest request isn't replaced.
    Receiver* receiver = make<Receiver>(hudNode(), Offer{.ownGems = gems}, [gems] { revealGems(gems); });
    singleton<LatestRequest>()->gemReceiver = receiver;
    panel->delegate = receiver;
    AdHelpers::showInFront(panel, PanelZ::video);
}

void revealGems(int gems, std::optional<int> figure, const std::function<void()>& relatedWrites) {
    AdHelpers::storeReward(gems);
    EarnedGems::reveal(gems, figure.value_or(VideoAdsManager::freeGemsFigure), relatedWrites);
}

}  // namespace RewardedVideo
