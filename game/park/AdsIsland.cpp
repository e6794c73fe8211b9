#include "game/park/AdsIsland.h"

#include "engine/action/Action.h"
#include "engine/core/Numbers.h"
#include "game/ads/AdHelpers.h"
#include "game/ads/FBANManager.h"
#include "game/ads/RewardedVideo.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/data/DBUserInfo.h"
#include "game/goals/Goal.h"
#include "game/park/AdsIslandPopUp.h"
#include "game/park/GameNode.h"
#include "game/park/PLOMTiledMap.h"
#include "game/ui/RisingNotice.h"

namespace {

constexpr Footprint ground{{126, 77}, 12, 12};  // in the bay, clear of the challenge island
constexpr float floatSeconds = 1;

constexpr Vec2 signPlace{0.5f, 0.86f};  // shares of the picture's size
constexpr float signScale = 2.2f, signSwell = 1.5f, signTurn = 15;
constexpr float nameRise = -420;

constexpr int popUpZ = 10, levelOfJumpGame = 5;
constexpr float lastSystemWithoutJumpGame = 5;  // version of the operating system

}  // namespace

void AdsIsland::loadAdsIsland() {
    if (TagManager::getAdsIslandType() != 1) return;
    PLOMTiledMap::sharedManager()->parent()->addChild(make<AdsIsland>());
}

AdsIsland* AdsIsland::first() {
    const auto& islands = GameApplication::sharedApplication()->adsIslands;
    return islands.empty() ? nullptr : islands.front().get();
}

void VideoAdsManager::showReadySign(bool ready) {
    if (AdsIsland* island = AdsIsland::first()) island->checkAdsLoading(ready);
}

bool AdsIsland::init() {
    if (!Objects::init()) return false;
    AdHelpers::recordClass(typeid(this));
    finishInit(Type::adsIsland, ground, admobAdsIslandPath + "ads-island.png");
    loadAdsIcon();
    startFloating(1, floatSeconds);
    auto& islands = GameApplication::sharedApplication()->adsIslands;
    std::erase_if(islands, [](const auto& island) { return !island; });
    objectIndex = static_cast<int>(islands.size());
    islands.emplace_back(this);
    return true;
}

void AdsIsland::loadAdsIcon() {
    const Size whole = picture->size();
    adsIcon = picture->add(Sprite::create(admobPath + "ads-icon.png"),
                           {signPlace.x * whole.width, signPlace.y * whole.height});
    adsIcon->setName("video-sign");
    adsIcon->setAnchor(0.5f, 0);
    adsIcon->setScale(signScale);
    adsIcon->run(forever(sequence(delay(1), scaleTo(0.1f, signSwell * signScale), rotateTo(0.25f, signTurn),
                                  rotateTo(0.25f, 0), rotateTo(0.25f, -signTurn), rotateTo(0.25f, 0),
                                  scaleTo(0.1f, signScale))));
    adsIcon->setVisible(false);
}

// --- taps ---

bool AdsIsland::isHit(Vec2 world) const {
    return (isAdsLoaded() && checkSpriteTouch(*adsIcon, world)) || SeaIsland::isHit(world);
}

void AdsIsland::tapped() {
    loadMenu();
    loadAds(ADS_FROM::island);
}

void AdsIsland::loadMenu() {
    highLightSelf();
    loadSelfInformationLayer("", "Gems Land", nameRise);
}

// --- offers ---

bool AdsIsland::loadAds(ADS_FROM from) {
    if (GameApplication::sharedApplication()->hudHidden) return false;
    const bool fromMinigames = from == ADS_FROM::minigames;
    if (!RewardedVideo::isReady()) {
        PLOMFirebaseManager::sendAnalyticsEvent(fromMinigames ? "gaeAdsIslandMiniGame_AdsNotFound"
                                                              : "gaeAdsIsland_AdsNotFound");
        if (!fromMinigames) showNoVideo();
        return false;
    }
    playSound("get-free-gems.mp3");
    PLOMFirebaseManager::sendAnalyticsEvent(fromMinigames ? "gaeAdsIsland_AdsClickedMiniGame"
                                                          : "gaeAdsIsland_AdsClicked");
    FBANManager* facebook = FBANManager::sharedManager();
    facebook->secondPlacementMode = FBANManager::asRewardedVideo;
    facebook->adsystemValue = TagManager::getAdsystemValue();
    PLOMFirebaseManager::setCurrentScreen("AdsIsland", "AdsIsland");
    RewardedVideo::openFreeGems(fromMinigames ? "AdsIslandMiniGame" : "AdsIsland");
    return true;
}

int AdsIsland::getAdsIslandPopUpType() {
    const int type = TagManager::getAdsIslandPopUpType();
    if (type != AdsIslandPopUp::spin) return type;
    const bool canJump = PlayerState::currentUser->level >= levelOfJumpGame &&
                         toFloat(PLOMApplicationWrapper::getDeviceOSVersion()) > lastSystemWithoutJumpGame;
    return canJump ? AdsIslandPopUp::jump : 0;
}

void AdsIsland::showNoVideo() {
    if (const int type = getAdsIslandPopUpType();
        type != 0 && Goal::sharedManager()->guidedCandidates.empty()) {
        PLOMFirebaseManager::sendAnalyticsEvent(type == AdsIslandPopUp::spin ? "gaeAdsIsland_SpinPopUp"
                                                                             : "gaeAdsIsland_JumpPopUp");
        return showOnHud(AdsIslandPopUp::create(type), popUpZ);
    }
    Label* notice = RisingNotice::show(this, "Video is not available right now.");
    notice->setScale(1 / GameNode::zoom());
    notice->setPosition(
        toNode(parent()->toWorld(placeOnScreen(middleOfFootprint(), notice->size().width / 2))));
}
