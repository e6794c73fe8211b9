#include "game/store/InAppController.h"

#include "engine/app/Application.h"
#include "engine/files/Settings.h"
#include "engine/input/TouchDispatcher.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/SessionTime.h"
#include "game/app/SettingKeys.h"
#include "game/app/Times.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/DBUserEvents.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/store/InAppEvent.h"
#include "game/store/InAppUnit.h"
#include "game/ui/RewardQueue.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr int purchaseEvent = 1, notValidated = -1;

// Describes the purchase and the player's resources before it.
DBUserEvents describePurchase(const InAppUnit& unit) {
    const auto& application = *GameApplication::sharedApplication();
    const auto held = [](int resource) { return Resources::sharedManager()->amountOfResource(resource); };
    DBUserEvents event = DBUserEvents::create();
    event.type = purchaseEvent;
    event.name = unit.displayName;
    event.price = unit.priceText();
    event.userlevel = application.currentUser ? application.currentUser->level : 0;
    event.numberofsession = sessionNumber();
    event.firstinstall = firstPlayStamp();
    event.totalgametime = secondsSince(event.firstinstall) / daySeconds + 1;
    event.currentsessiontime = secondsSince(sessionStartStamp());
    event.gems = held(ResourceId::bucks);
    event.coins = held(ResourceId::coins);
    event.food = held(ResourceId::foods);
    event.devicetype = PLOMApplicationWrapper::getDeviceName();
    event.os = PLOMApplicationWrapper::getDeviceOSVersion();
    event.appversion = application.appVersion;
    event.language = engine::Application::languageCode();
    event.validated = notValidated;
    return event;
}

bool grantContents(const InAppUnit& unit, const InAppController::Sale& sale) {
    RewardQueue::Reward reward{.resources = unit.grantedList(sale.allowsDoubling),
                               .packPicture = unit.picturePath};
    if (unit.productId != -1) reward.dragons = {unit.productId};
    return RewardQueue::give(reward, {sale.source});
}

bool grantPass() {
    return !RoyalPassManager::getInAppPurchaseData() && Trade::write([] {
        RoyalPassManager::setInAppPurchaseComplete();
        return RewardQueue::give({.battlePass = true});
    });
}

}  // namespace

bool InAppController::completePurchase(const InAppUnit& unit, const Sale& sale) {
    if (engine::TouchDispatcher::isSurprisingTap()) return false;
    DBUserEvents event = describePurchase(unit);
    return Trade::write([&] {
        // First, because setting hasPurchasedKey ends the bonus for the first purchase.
        if (!provideContentForTransaction(unit, sale)) return false;
        Settings::setBool(hasPurchasedKey, true);
        VIPStatus::setVIPPoint(unit.gems());
        InAppEvent::endOfferOf(unit);
        return event.insertIntoDatabase() != 0;
    });
}

bool InAppController::provideContentForTransaction(const InAppUnit& unit, const Sale& sale) {
    return unit.isBattlePass() ? grantPass() : grantContents(unit, sale);
}
