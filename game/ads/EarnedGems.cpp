#include "game/ads/EarnedGems.h"

#include <string>
#include <vector>

#include "engine/files/Settings.h"
#include "game/ads/AdHelpers.h"
#include "game/ads/VideoAdsManager.h"
#include "game/data/NumberRecord.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/VIPStatus.h"

namespace {

const char* const unclaimedKey = "owedVideoGems";

}  // namespace

EarnedGems EarnedGems::of(int gemsOfVideo, bool ownVideo) {
    const int factor = VideoAdsManager::sharedManager()->connectedToInternet ? 2 : 1;
    return {factor * gemsOfVideo, VIPStatus::getVIPVideoAdsReward(), ownVideo};
}

void EarnedGems::save() const {
    payUnclaimed();
    engine::Settings::setText(unclaimedKey, NumberRecord::write({gems, bonus}));
}

bool EarnedGems::pay(const std::function<void()>& relatedWrites) const {
    const std::string source = ownVideo ? "OwnAd" : "VideoAd";
    return Trade::grant(ResourceId::bucks, gems, {source + "Reward"}, [&] {
        engine::Settings::remove(unclaimedKey);
        AdHelpers::clearReward();
        if (relatedWrites) relatedWrites();
        return bonus <= 0 || Trade::grant(ResourceId::bucks, bonus, {source + "VIPReward"});
    });
}

void EarnedGems::payUnclaimed() {
    const std::vector<int> unclaimed = NumberRecord::read(engine::Settings::getText(unclaimedKey));
    if (unclaimed.size() == 2) (void)EarnedGems{unclaimed[0], unclaimed[1]}.pay();
}
