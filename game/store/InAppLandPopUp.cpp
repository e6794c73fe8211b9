#include "game/store/InAppLandPopUp.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Trade.h"
#include "game/park/InAppLand.h"
#include "game/store/InAppController.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/ui/Pulse.h"

namespace {

constexpr Rect stageArea{-272, -276, 544, 538};
constexpr Vec2 islandAt{-118, -20}, starsAt{-122, 150}, badgeAt{190, -200}, buttonAt{0, -202};
constexpr float islandScale = 0.48f, bobHeight = 14, bobSeconds = 1.5f, buttonScale = 1.35f;
constexpr TextPlace unitName{{-122, 190}, 26, {250, 0}};

// The box with the unit's content. All places after `boxAt` are relative to the box's middle.
constexpr Vec2 boxAt{128, 32};
constexpr TextPlace heading{{0, 146}, 24, {210, 0}};
constexpr Color4B headingInk{255, 240, 90};
constexpr float firstLineY = 88, maxLineStep = 70;
constexpr PicturePlace lineIcon{{-74, 0}, 64};
constexpr TextPlace lineWords{{-34, 0}, 28, {132, 0}, HAlign::left};

}  // namespace

bool InAppLandPopUp::init(const InAppUnit* offered, std::string_view weekday) {
    if (!offered ||
        !initWindow(inAppPurchaseIslandPath + "iap-island-popup.png", localized("%@ Special!", weekday)))
        return false;
    unit = offered;
    loadProduct();
    loadIAPInfo();
    return true;
}

void InAppLandPopUp::loadProduct() {
    OfferParts::addStage(addCanvas(-1), *unit, {.area = stageArea, .foot = islandAt});
    ImageItem* island = canvas->button(
        {.name = "island", .picture = inAppPurchaseIslandPath + "in-app-island.png", .at = islandAt},
        [this] { buttonOkClicked(); });
    island->setScale(islandScale);
    island->run(forever(sequence(moveBy(bobSeconds, {0, -bobHeight}), moveBy(bobSeconds, {0, bobHeight}))));
    InAppLand::addCage(*island, *unit);
    canvas->text(unit->productId == -1 ? unit->displayName : DBProductInfo::create(unit->productId).name,
                 unitName);
    OfferParts::addDragonStars(*canvas, unit->productId, starsAt);
}

void InAppLandPopUp::loadIAPInfo() {
    DesignCanvas& box = DesignCanvas::within(*canvas, boxAt);
    box.picture(inAppPurchaseIslandPath + "iap-island-reward-bar.png");
    box.text("YOU WILL GET:", heading)->setTextColor(headingInk);
    const auto rewards = OfferParts::rewardsOf(*unit);
    const float step =
        std::min(maxLineStep, 3 * maxLineStep / static_cast<float>(std::max<size_t>(rewards.size(), 1)));
    float y = firstLineY;
    for (const auto& [resource, amount] : rewards) {
        DesignCanvas& line = DesignCanvas::within(box, {0, y});
        line.picture(OfferParts::heapPicture(resource), lineIcon);
        line.text(getStringCommaFormated(amount), lineWords);
        y -= step;
    }
    OfferParts::addVIPGoal(DesignCanvas::within(box, {0, y}), *unit, lineIcon, lineWords);

    ImageItem* button = canvas->button({.name = "buy",
                                        .picture = storeButtonPath + "buy-bg.png",
                                        .title = unit->priceText(),
                                        .at = buttonAt},
                                       [this] { buttonOkClicked(); });
    button->setScale(buttonScale);
    pulse(*button);
    OfferParts::addOfferBadge(*canvas, *unit, badgeAt);
}

void InAppLandPopUp::buttonOkClicked() {
    OfferParts::report("gaeInAppLandPopUpBuyBtn_tap", *unit);
    if (!Trade::write([&] {
            InAppLand::resetInAppIslandInfo();
            return InAppController::completePurchase(*unit, {"InAppUSD"});
        }))
        return;
    OfferParts::report("gaeInAppLandPopUpBuyBtn_Complete", *unit);
    close();
}
