#include "game/store/InAppController.h"

#include "engine/core/EngineThread.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/RewardData.h"
#include "game/data/Trade.h"
#include "game/store/InAppUnit.h"
#include "game/store/VIPStatus.h"
#include "game/ui/RewardQueue.h"

namespace {

constexpr const char* hasPurchasedKey = "isinapppurchased";

bool grantContents(const InAppUnit& unit, const InAppController::Sale& sale) {
    const std::string list = unit.grantedList(sale.doublesFirstGems);
    return Trade::grant(list, {sale.source}, [&] {
        for (const auto& [resource, amount] : RewardData::resourceReward(list))
            if (amount > 0) RewardQueue::addRewardInGacha(resource, amount);
        RewardQueue::addRewardPackName(unit.picturePath);
        if (unit.productId != -1) RewardQueue::addRewardInGacha(RewardEntryType::dragon, unit.productId);
    });
}

bool grantPass() {
    if (RoyalPassManager::getInAppPurchaseData()) return false;
    RoyalPassManager::setInAppPurchaseComplete();
    RewardQueue::addRewardInGacha(RewardEntryType::battlePass, 1);
    return true;
}

}  // namespace

bool InAppController::completePurchase(const InAppUnit& unit, const Sale& sale) {
    return Trade::write([&] {
        // Before the mark, which ends the bonus of the first purchase.
        if (!provideContentForTransaction(unit, sale)) return false;
        Settings::setBool(hasPurchasedKey, true);
        VIPStatus::setVIPPoint(unit.gems());
        return true;
    });
}

bool InAppController::provideContentForTransaction(const InAppUnit& unit, const Sale& sale) {
    return Trade::write([&] {
        Trade::afterwards([] { runOnEngineThread([] { loadStorePanel(Panel::rewardReveal); }); });
        return unit.isBattlePass() ? grantPass() : grantContents(unit, sale);
    });
}

bool InAppController::hasPurchased() {
    return Settings::getBool(hasPurchasedKey);
}
