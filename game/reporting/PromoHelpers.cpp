#include "game/reporting/PromoHelpers.h"

#include <algorithm>

#include "engine/scene/ClipNode.h"
#include "engine/skeleton/Skeleton.h"
#include "game/ads/AdHelpers.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/reporting/CrossPromoUnit.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

constexpr Size logoSize{1080, 720};

}  // namespace

void PromoHelpers::reportOpening(const std::string& source, const std::string& placement,
                                 const std::string& packageId, int adType) {
    AdHelpers::incrementSetting(crossPromoAdCounterKey);
    PLOMNetworking* reports = PLOMNetworking::getInstance();
    reports->crossPromoSource = source;
    reports->crossPromoPlacement = placement;
    reports->crossPromoPackageId = packageId;
    reports->crossPromoAdType = std::to_string(adType);
    reports->sendUserCrossPromoAdStatus({.started = true});
}

std::string PromoHelpers::withConnection(const std::string& source) {
    return source + (VideoAdsManager::sharedManager()->setConnectedToInternet() ? "On" : "Off");
}

std::string PromoHelpers::invitation(const std::string& packageId) {
    const bool installed = PLOMApplicationWrapper::isGameInstalledWithPackageName(packageId);
    return (installed ? localized("Play Now") : localized("Install Now")) + "!";
}

Node* PromoHelpers::createLogoWindow(const CrossPromoUnit& unit, Size window) {
    ClipNode* clip = ClipNode::create({-window.width / 2, -window.height / 2, window.width, window.height});
    const float scale = std::max(window.width / logoSize.width, window.height / logoSize.height);
    clip->add(unit.getAnimationLogo(), {0, -window.height / 2})->setScale(scale);
    return clip;
}
