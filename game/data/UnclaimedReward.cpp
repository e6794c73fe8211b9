#include "game/data/UnclaimedReward.h"

#include "engine/files/Settings.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"

namespace {

const char* const rewardKey = "unclaimedBattleReward";

}  // namespace

void UnclaimedReward::save(const ResourceList& reward) {
    claim();
    engine::Settings::setText(rewardKey, reward.text());
}

bool UnclaimedReward::claim(int factor) {
    const std::string reward = engine::Settings::getText(rewardKey);
    if (reward.empty()) return true;
    // The log of earnings gets the battle's own amounts, even if a video has doubled them.
    return Trade::grant(reward, {"AfterFight", "Claim"}, [&] {
        if (factor > 1) Resources::sharedManager()->addResourceMultiplied(reward, factor - 1);
        discard();
    });
}

void UnclaimedReward::discard() {
    engine::Settings::remove(rewardKey);
}
