#include "game/park/InAppLand.h"

#include "engine/action/Action.h"
#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/park/PLOMTiledMap.h"
#include "game/store/InAppLandPopUp.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr int firstLevel = 5, islandZ = 205;
constexpr Footprint ground{{140, 103}, 9, 9};  // in the open sea, where nothing can be built
constexpr float floatCells = 0.5f, floatSeconds = 1.5f, nameRise = -330;
constexpr const char* purchaseDayKey = "InAppLandWeekDayPurchase";
constexpr const char* timerKey = "InAppLandUDInfoKey";  // the second number stored there is the start time
constexpr int timerSeconds = daySeconds;
constexpr float timerShare = 0.125f;  // countdown position as share of the island's height

// Relative to the lower left corner of the island's picture, `signAt` to that of the cage's picture.
constexpr Vec2 cageFoot{288, 110}, dragonFoot{288, 222}, gemsAt{288, 280}, signAt{215, 370};
constexpr float dragonScale = 1.5f, gemsScale = 1.3f, signScale = 1.4f;

std::string today() {
    const std::tm date = getCurrentDate();
    return std::to_string(date.tm_year) + ";" + std::to_string(date.tm_mon) + ";" +
           std::to_string(date.tm_mday);
}

InAppUnit* unitOfToday() {
    const std::tm date = getCurrentDate();
    const auto ids = componentsSeparatedByString(weekdayOffers[date.tm_wday].unitIds, ",");
    const std::string_view id =
        ids[static_cast<size_t>(date.tm_mday + date.tm_mon + date.tm_year) % ids.size()];
    return InAppUnit::randomOf(InAppUnit::loadInAppForList(id));
}

}  // namespace

void InAppLand::restoreInAppIsland() {
    const GameApplication* application = GameApplication::sharedApplication();
    if (!application || !application->gameNode || application->currentUser->level < firstLevel) return;
    if (TagManager::getInAppIslandType() != 1 || first() || Settings::getText(purchaseDayKey, "0") == today())
        return;
    if (InAppLand* island = make<InAppLand>(unitOfToday()))
        PLOMTiledMap::sharedManager()->parent()->addChild(island, islandZ);
}

InAppLand* InAppLand::first() {
    const auto& islands = GameApplication::sharedApplication()->offerIslands;
    return islands.empty() || !islands.front() || islands.front()->isClosed() ? nullptr
                                                                              : islands.front().get();
}

void InAppLand::resetInAppIslandInfo() {
    Settings::setText(purchaseDayKey, first() ? first()->date : today());
    Trade::afterCommit([] {
        if (InAppLand* island = first()) island->removeFromParent();
    });
}

bool InAppLand::init(InAppUnit* offered) {
    if (!offered || !SeaIsland::init()) return false;
    updateUserInfo("P9InAppLand");
    unit = offered;
    date = today();
    weekday = weekdayOffers[getCurrentDate().tm_wday].day;
    finishInit(Type::offerIsland, ground, inAppPurchaseIslandPath + "in-app-island.png");
    loadInAppInfo();
    startFloating(floatCells, floatSeconds);
    GameApplication::sharedApplication()->offerIslands = {this};
    return true;
}

Sprite* InAppLand::addCage(Node& island, const InAppUnit& unit) {
    if (unit.productId == -1) {
        island.add(Sprite::create(OfferParts::heapPicture(ResourceId::bucks)), gemsAt)->setScale(gemsScale);
    } else if (ProductBody* dragon = ProductBody::create(unit.productId, DragonAge::young, false)) {
        dragon->setScale(-dragonScale, dragonScale);
        dragon->startNewAnimation(DragonSequence::standing);
        island.add(dragon, dragonFoot);
    }
    Sprite* cage = island.add(Sprite::create(inAppPurchaseIslandPath + "in-app-island-cage.png"), cageFoot);
    cage->setAnchor(0.5f, 0);
    return cage;
}

void InAppLand::loadInAppInfo() {
    Sprite* cage = addCage(*picture, *unit);
    if (unit->productId == -1) return;  // without a dragon there is no "help me" sign
    Sprite* sign = cage->add(Sprite::create(inAppPurchaseIslandPath + "help-me-icon.png"), signAt);
    sign->setScale(signScale);
    sign->run(forever(sequence(delay(1.5f), rotateTo(0.1f, -10), rotateTo(0.1f, 0), rotateTo(0.1f, 10),
                               rotateTo(0.1f, 0), delay(1.5f))));
}

void InAppLand::loadTimeProgressBar() {
    const auto stored = componentsSeparatedByString(Settings::getText(timerKey, "0"), ";");
    barsShown = true;
    setTimeProgreesBar(timerSeconds, stored.size() == 2 ? toInt(stored[1]) : getTime(), 0);
    if (Node* bar = progressBar(0)) bar->setPosition(size().width / 2, size().height * timerShare);
}

void InAppLand::callSubFunction(Call code) {
    if (code == Call::allSlotsEnded) return resetInAppIslandInfo();
    SeaIsland::callSubFunction(code);
}

void InAppLand::tapped() {
    if (!TagManager::isStoreOpen()) return;
    highLightSelf();
    loadSelfInformationLayer("", localized("%@ Special", weekday), nameRise);
    if (TagManager::getInAppIslandPopUpType() == 1) {
        PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppLandPopUp_Open", "0", "0", 0);
        return showOnHud(InAppLandPopUp::create(unit, weekday), InAppUSDInfo::hudZ);
    }
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppLand_Open", "0", "0", 0);
    InAppUSDInfo::open(*unit, InAppUSDInfo::Opener::offerIsland);
}

void InAppLand::removeFromParentAndCleanup(bool cleanup) {
    if (isSelectedObjectSelf()) resetHighLightSelf();
    SeaIsland::removeFromParentAndCleanup(cleanup);
}
