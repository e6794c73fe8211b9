#include "game/market/TodaysOffer.h"

#include "engine/core/Clock.h"
#include "engine/files/Settings.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/app/TagManager.h"
#include "game/app/Times.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/data/Trade.h"
#include "game/market/TodaysOfferPanel.h"
#include "game/store/OfferButton.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/Layout.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr const char *acceptedDayKey = "lastDateToOfferAccpet", *chosenDayKey = "selectAnimalForDay",
                     *productKey = "todaysProductId";
constexpr int noOffer = -1;
constexpr float startSeconds = 2;
constexpr float buttonWidth = 96, dragonScale = 0.72f, dragonRise = 30;
// The element's background covers this share of the button's width, inside its rim.
constexpr float backgroundShare = 0.84f, backgroundRise = 2;

WeakPtr<TodaysOffer> instance;

std::string todaysOfferDataString(int daysBefore = 0) {
    const std::tm date = getCurrentDate();
    return std::to_string(date.tm_year) + "-" + std::to_string(date.tm_mon) + "-" +
           std::to_string(date.tm_mday - daysBefore);
}

// If no day is stored yet, stores yesterday.
bool isToday(const char* key) {
    if (Settings::getText(key).empty()) Settings::setText(key, todaysOfferDataString(1));
    return Settings::getText(key) == todaysOfferDataString();
}

int secondsToMidnight() {
    const std::tm now = getCurrentDate();
    return ((24 - now.tm_hour) * 60 - now.tm_min) * 60 - now.tm_sec;
}

}  // namespace

TodaysOffer* TodaysOffer::sharedManager() {
    if (!instance || instance->isClosed()) instance = make<TodaysOffer>();
    return instance.get();
}

bool TodaysOffer::init() {
    updateUserInfo("P11TodaysOffer");
    scheduleOnce(&TodaysOffer::loadTodaysOffer, startSeconds);
    return Node::init();
}

int TodaysOffer::productId() {
    if (Settings::getText(chosenDayKey) != todaysOfferDataString()) return noOffer;
    // The stored kind may have been removed by an update.
    const int chosen = Settings::getInt(productKey, noOffer);
    return DBProductInfo::getProductInfo(chosen).productid != 0 ? chosen : noOffer;
}

void TodaysOffer::loadTodaysOffer(float) {
    const int level = PlayerState::currentUser->level;
    if (level < TagManager::todayOfferLevel() || isToday(acceptedDayKey)) return;
    if (!isToday(chosenDayKey) || productId() == noOffer) {
        const int chosen = DBProductInfo::todaysOfferProductWithLebel(level);
        Settings::setInt(productKey, chosen);
        if (chosen == noOffer) return;
        Settings::setText(chosenDayKey, todaysOfferDataString());
    }
    loadTodaysOfferTimer();
}

void TodaysOffer::loadTodaysOfferTimer() {
    const DBProductInfo kind = DBProductInfo::getProductInfo(productId());
    ImageItem* button = addOfferButton(
        {"todays-offer", imagesButtonPath + "pack-chest-offer.png", buttonWidth,
         WallClock::now() + secondsToMidnight()},
        [] { showOnHud(TodaysOfferPanel::create(), PanelZ::hub); }, removeOffer);
    offerMenu = button->parent();
    schedule(&TodaysOffer::watchDay, 1);
    Sprite* background =
        Sprite::create(elementBackgroundPath + "background-element-" + std::to_string(kind.element) + ".png");
    fitWidth(*background, backgroundShare * button->size().width);
    button->add(background, button->middle() + Vec2{0, backgroundRise});
    if (ProductBody* dragon = ProductBody::create(kind.productid, DragonAge::young, false)) {
        dragon->setScale(dragonScale);
        dragon->startNewAnimation(DragonSequence::happy);
        button->add(dragon, {button->middle().x, dragonRise}, 1);
    }
}

// The day changes at midnight or when the clock is set.
void TodaysOffer::watchDay(float) {
    if (!offerMenu || isToday(chosenDayKey)) return;
    removeOffer();
    loadTodaysOffer(0);
}

void TodaysOffer::finishTodaysOffer() {
    Settings::setText(acceptedDayKey, todaysOfferDataString());
    Settings::setInt(productKey, noOffer);
    Trade::afterCommit(removeOffer);
}

// Also closes the panel, because a purchase after midnight would use up the next day's offer.
void TodaysOffer::removeOffer() {
    if (instance && instance->offerMenu) instance->offerMenu->removeFromParent();
    if (TodaysOfferPanel* panel = StorePanel::findOpen<TodaysOfferPanel>()) panel->close();
}
