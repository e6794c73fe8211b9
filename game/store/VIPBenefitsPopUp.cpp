#include "game/store/VIPBenefitsPopUp.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/TagManager.h"
#include "game/store/InAppController.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/store/StoreCards.h"
#include "game/ui/ReadingDirection.h"
#include "game/ui/VIPStatus.h"

namespace {

constexpr TextPlace heading{{-250, 168}, 30, {240, 0}, HAlign::left};
constexpr std::pair<const char*, float> benefits[] = {{"Get extra Battle rewards.", 114},
                                                      {"Get a higher Stamina limit.", 52}};
constexpr float bulletX = -250, benefitX = -232, benefitSize = 24;
constexpr Size benefitRoom{205, 60};
constexpr float listMiddle = (bulletX + benefitX + benefitRoom.width) / 2;
constexpr PicturePlace emblem{{-132, -56}, 150};
constexpr TextPlace goal{{-132, -170}, 24, {240, 90}};
constexpr Color4B goalInk{255, 235, 125};
constexpr Vec2 offerAt{130, -22};
constexpr float offerScale = 0.96f;

void addTopAligned(DesignCanvas& window, const std::string& words, Vec2 at) {
    Label* label = PanelTexts::createLabel(words, benefitSize);
    window.text(label, {at, benefitSize, benefitRoom, HAlign::left});
    label->setAlignment(ReadingDirection::isRightToLeft() ? HAlign::right : HAlign::left, VAlign::top);
    ReadingDirection::follow({label}, listMiddle);
}

void loadBenefitsInfo(DesignCanvas& window) {
    ReadingDirection::follow({window.text("By activating VIP:", heading)}, listMiddle);
    for (const auto& [benefit, y] : benefits) {
        addTopAligned(window, "*", {bulletX, y});
        addTopAligned(window, benefit, {benefitX, y});
    }
    window.picture(imagesVIPPath + "vip-benefits-emblem.png", emblem);
    const DBVIPInfo* next = VIPStatus::nextLevel();
    if (!next) return;
    const int missing = next->vip_reach_points - VIPStatus::getVIPPoint();
    window.text(localized("Buy at least %@ Gems to reach VIP %@", missing, next->vip_id + 1), goal)
        ->setTextColor(goalInk);
}

}  // namespace

bool VIPBenefitsPopUp::init(std::function<void()> bought) {
    if (!initWindow(imagesVIPPath + "bg-vip-benefits.png", "VIP Benefits")) return false;
    whenBought = std::move(bought);
    loadBenefitsInfo(*canvas);
    loadInAppOffer();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeVIPBenefits_Open", "0", "0", 1);
    return true;
}

void VIPBenefitsPopUp::loadInAppOffer() {
    InAppUnit* unit =
        InAppUnit::randomOf(InAppUnit::loadInAppForList(TagManager::getVIPBenefitsInAppKeyList()));
    if (!unit) return;
    Node* card = canvas->add(StoreCards::forUnit(*unit, [this, unit] { buy(*unit); }), offerAt);
    card->setName("buy");
    card->setScale(offerScale);
}

void VIPBenefitsPopUp::buy(const InAppUnit& unit) {
    OfferParts::report("gaeVIPBenefits_clicked", unit);
    if (!InAppController::completePurchase(unit, {"VIPBenefits"})) return;
    OfferParts::report("gaeVIPBenefits_complete", unit);
    if (whenBought) whenBought();
    close();
}
