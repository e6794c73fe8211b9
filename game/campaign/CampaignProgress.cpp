#include "game/campaign/CampaignProgress.h"

#include <algorithm>
#include <string>

#include "engine/files/Settings.h"
#include "game/app/GameApplication.h"
#include "game/data/DBUserInfo.h"
#include "game/data/MapData.h"
#include "game/data/Trade.h"
#include "game/goals/DailyTaskData.h"

namespace Settings = engine::Settings;

namespace {

struct UnlockKeys {
    const char *flag, *index;
};

UnlockKeys unlockKeysOf(BattleType campaign) {
    if (campaign == BattleType::Campaign) return {"newBattleUnlocked", "newUnlockingBattleIndex"};
    return {"newBattleUnlocked_Campaign2", "newUnlockingBattleIndex_Campaign2"};
}

// If a tester wins the last battle of a map, all other battles of the map count as won, too.
void skipAheadForTester(MapData& fought) {
    if (!GameApplication::isCheatProfile() || fought.myBattle != &fought.myBattles.back()) return;
    for (DBMyBattle& battle : fought.myBattles.first(fought.myBattles.size() - 1)) battle.open(true);
}

void advance(MapData& fought, BattleType campaign) {
    if (!fought.myBattle) return;
    Trade::onRollback(MapData::forgetProgress);
    fought.myBattle->is_claim = 1;
    fought.myBattle->updateDatabase();
    skipAheadForTester(fought);

    const auto next = std::ranges::find(fought.myBattles, 0, &DBMyBattle::is_unlock);
    if (next != fought.myBattles.end()) {
        next->open(next->is_claim != 0);
        const UnlockKeys keys = unlockKeysOf(campaign);
        Settings::setInt(keys.index, static_cast<int>(next - fought.myBattles.begin()));
        Settings::setBool(keys.flag, true);
    } else {
        fought.myMap->complete();
        if (const auto map = DBMyMap::getNextUnlockMyMap(campaign)) MapData::create(map->map_id);
    }
    MapData::current(campaign, true);
}

}  // namespace

void CampaignProgress::updateBattleCampaign(MapData& fought) {
    advance(fought, BattleType::Campaign);
    DailyTaskData::currentDailyTaskComplete(DailyTaskType::winBattle);
    DBUserInfo* user = PlayerState::currentUser.get();
    const int level = MapData::getLastCompleteBattleNumber() + 1;
    // The last battle can be repeated, but raises the level only once.
    if (PlayerState::levelsFollowCampaign && user && level > 0 && level != user->level)
        user->updateLevel(level, true);
}

void CampaignProgress::updateBattleCampaign2Data(MapData& fought) {
    advance(fought, BattleType::Campaign2);
}

std::optional<int> CampaignProgress::takeNewlyUnlocked(BattleType campaign) {
    const UnlockKeys keys = unlockKeysOf(campaign);
    if (!Settings::getBool(keys.flag)) return std::nullopt;
    const int index = Settings::getInt(keys.index);
    Settings::setInt(keys.index, 0);
    Settings::setBool(keys.flag, false);
    return index;
}
