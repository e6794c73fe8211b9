#include "game/store/PackChestOffer.h"

#include "engine/core/Random.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/goals/Goal.h"
#include "game/store/InAppController.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/PackOffer.h"
#include "game/store/StoreCards.h"
#include "game/ui/CardList.h"
#include "game/ui/ModernLook.h"

namespace {

constexpr const char* resourceUnits = "pack2,pack9,bucks2,bucks3,chest6,chest8";

constexpr Rect list{-266, -404, 532, 756};  // relative to the window's middle
constexpr CardList::Grid grid{
    .rowHeight = 354, .columnDistance = 300, .enlargesCards = true};  // shrunk to fit the list's width
constexpr RisingNotice::Look offlineLook{{255, 255, 255}, 36, -400, 400, 3};

}  // namespace

bool PackChestOffer::init() {
    const std::string title = chooseUnits();
    if (!initWindow(pictureForDesign(storePath + "bg-pack-offer-iap.png", "bg-pack-offer-iap.png"), title))
        return false;
    setName("PackChestOffer");
    Goal::sharedManager()->removeGoalAssistence(false);
    loadTableView();
    checkNetConnecion();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppChestPanel_Open", title, application->offerSourceTag, 1);
    return true;
}

std::string PackChestOffer::chooseUnits() {
    const auto section =
        static_cast<PackSection>(std::exchange(GameApplication::sharedApplication()->packOfferMode, 0));
    if (section == PackSection::resources) {
        units = InAppUnit::loadInAppForList(resourceUnits);
        return "Get Resources";
    }
    const bool offersChests = section != PackSection::packs && Random::system() % 2 != 0;
    units = InAppUnit::loadInAppOfKinds({offersChests ? "chest" : "pack"});
    return offersChests ? "Chest Offer" : "Pack Offer";
}

void PackChestOffer::loadTableView() {
    CardList* cards = CardList::create(list.size() * windowScale, grid, [this](int position) {
        InAppUnit& unit = *units[position];
        return StoreCards::forUnit(unit, [this, &unit] { buttonClicked(unit); });
    });
    add(cards, middle() + list.origin() * windowScale, 1);
    cards->showCards(static_cast<int>(units.size()));
}

void PackChestOffer::checkNetConnecion() {
    if (!application->offerOpenedForShortage || RewardedVideo::isOnline()) return;
    application->offerOpenedForShortage = false;
    RisingNotice::show(this, "Connect to Internet for Free Gems", offlineLook);
}

void PackChestOffer::buttonClicked(InAppUnit& unit) {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInAppTapped", "0", "0", 0);
    if (TagManager::isInAppUSDInfoPanelEnabled())
        return InAppUSDInfo::open(unit, InAppUSDInfo::Opener::packOffer);
    if (InAppController::completePurchase(unit, {"InAppPackChest"})) close();
}

void PackChestOffer::onClose() {
    application->offerOpenedForShortage = false;
}
