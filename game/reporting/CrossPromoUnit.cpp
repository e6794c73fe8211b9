#include "game/reporting/CrossPromoUnit.h"

#include <algorithm>
#include <string_view>

#include "engine/files/Files.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/ui/PanelWidgets.h"

namespace {

struct KnownApp {
    std::string_view packageId;
    int animationId, logoId;
    std::string_view title, music;
    std::string_view playablePage = {};  // on the file server
};

// A game with a weight in assets/data/promoted-games.tsv needs a film here (`animationId`).
constexpr KnownApp knownApps[] = {
    {"com.wyvernholt.rolyhop", 7655, 7661, "ROLY HOP", "promo-1.mp3", "rolyhop.html"},
    {"com.wyvernholt.melontower", 7401, 0, "MELON TOWER", "promo-2.mp3"},
    {"com.wyvernholt.appledrop", 7402, 0, "APPLE DROP", "promo-3.mp3"},
    {"com.wyvernholt.bunnydig", 7403, 0, "BUNNY DIG", "promo-2.mp3"},
    {"com.wyvernholt.cakestack", 0, 0, "CAKE STACK", "promo-3.mp3"},
    {"com.wyvernholt.ziggysaw", 0, 0, "ZIGGY SAW", "promo-1.mp3"},
    {"com.wyvernholt.boomdodge", 0, 0, "BOOM DODGE", "promo-2.mp3"},
    {"com.wyvernholt.rocketpup", 0, 0, "ROCKET PUP", "promo-3.mp3"},
    {"com.wyvernholt.island", 0, 0, "WYVERNHOLT", "promo-1.mp3"},
};
constexpr const char* defaultIcon = "adicon-default-8.png";

}  // namespace

CrossPromoUnit CrossPromoUnit::create(const PromoEntry& entry) {
    const KnownApp* row = std::ranges::find(knownApps, entry.packageId, &KnownApp::packageId);
    const bool known = row != std::end(knownApps);
    const KnownApp& app = known ? *row : knownApps[0];
    CrossPromoUnit unit{.animationId = app.animationId,
                        .logoId = app.logoId,
                        .packageId = std::string(app.packageId),
                        .logoImage = known ? entry.icon : defaultIcon,
                        .title = std::string(app.title),
                        .musicFile = soundAdPath + std::string(app.music),
                        .adType = known ? entry.adType : 0,
                        .isKnownApp = known};
    const std::string& folder = Config::sharedManager()->playablePagesUrl;
    if (known && !app.playablePage.empty() && !folder.empty())
        unit.playablePages.push_back(folder + std::string(app.playablePage));
    return unit;
}

Skeleton* CrossPromoUnit::getAnimation() const {
    const bool hasFigure = Files::exists(skeletalAnimationRigOtherPath + std::to_string(animationId));
    return hasFigure ? PanelWidgets::loadSkeletonAnimation(animationId, "a", "1") : nullptr;
}

Skeleton* CrossPromoUnit::getAnimationLogo() const {
    return PanelWidgets::loadSkeletonAnimation(logoId, "a", "1");
}
