#include "game/store/SingleOfferWindow.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBProductJoint.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/store/InAppController.h"
#include "game/store/InAppUnit.h"
#include "game/store/OfferParts.h"
#include "game/ui/PanelWidgets.h"
#include "game/ui/Pulse.h"

namespace {

constexpr Rect stageArea{-272, -356, 544, 698};
constexpr Vec2 dragonFoot{98, -126}, pictureAt{104, 10}, badgeAt{190, -276}, buttonAt{0, -282};
constexpr float dragonScale = 1.25f, buttonScale = 1.4f;
constexpr PicturePlace headlineRibbon{{0, 256}, 500};
constexpr TextPlace headlineWords{{0, 259}, 30, {450, 0}}, starLine{{0, 202}, 28, {370, 0}};
constexpr TextPlace description{{0, -192}, 22, {450, 68}};
constexpr Size starStrip{400, 42}, descriptionPlate{484, 76};
constexpr Color4B gold{255, 235, 110};

constexpr Vec2 rewardsMiddle{-195, 14};
constexpr float rewardStep = 92;
constexpr PicturePlace rewardHeap{{}, 80};
constexpr Vec2 rewardBoxAt{52, 0};
constexpr Size rewardBox{206, 85};
constexpr TextPlace rewardAmount{{44, 13}, 30, {100, 0}, HAlign::left},
    rewardName{{44, -17}, 20, {100, 0}, HAlign::left};

// Some dragons are drawn large and must be scaled down.
float getScalePercentage(int productId) {
    const int size = DBProductJoint::create(productId, "b").drawnSize();
    return size <= 100 ? 1 : size <= 200 ? 0.85f : size <= 300 ? 0.7f : 0.6f;
}

std::string listOfOtherRewards(const InAppUnit& unit) {
    std::string list;
    for (const auto& [resource, amount] : OfferParts::rewardsOf(unit, false)) {
        if (resource == ResourceId::bucks) continue;
        const char* words = resource == ResourceId::coins   ? "%@ Coins"
                            : resource == ResourceId::foods ? "%@ Food"
                                                            : "%@ Evo Materials";
        const std::string item = localized(words, NumberTexts::getStringFromValue(amount));
        list = list.empty() ? item : localized("%@, %@", list, item);
    }
    return list;
}

}  // namespace

bool SingleOfferWindow::initOffer(const InAppUnit* unit, std::string_view title,
                                  const std::string& backdrop) {
    if (!unit || !initWindow(inAppPurchasePackChestPanelPath + "single-pack-panel-frame.png", title))
        return false;
    offerUnit = unit;
    const bool hasDragon = unit->productId != -1;
    OfferParts::addStage(addCanvas(-1), *unit,
                         {.area = stageArea,
                          .foot = dragonFoot,
                          .dragonScale = hasDragon ? dragonScale * getScalePercentage(unit->productId) : 0,
                          .backdrop = backdrop});
    if (!hasDragon) canvas->picture(unit->picturePath, {pictureAt});
    loadRewards();
    OfferParts::addOfferBadge(*canvas, *unit, badgeAt);
    ImageItem* button = canvas->button({.name = "buy",
                                        .picture = storeButtonPath + "buy-bg.png",
                                        .title = localized("%@ Only", unit->priceText()),
                                        .titleSize = 26,
                                        .at = buttonAt},
                                       [this] { inAppPurchaseCallBack(); });
    button->setScale(buttonScale);
    pulse(*button);
    return true;
}

void SingleOfferWindow::loadRewards() {
    const auto rewards = OfferParts::rewardsOf(*offerUnit, false);
    Vec2 at = rewardsMiddle + Vec2{0, rewardStep * (static_cast<float>(rewards.size()) - 1) / 2};
    for (const auto& [resource, amount] : rewards) {
        DesignCanvas& line = DesignCanvas::within(*canvas, at);
        line.add(PanelWidgets::createPlate(inAppPurchasePackChestPanelPath + "single-pack-panel-box.png",
                                           rewardBox),
                 rewardBoxAt);
        line.picture(OfferParts::heapPicture(resource), rewardHeap);
        line.text(getStringFromValue(amount), rewardAmount);
        line.text(nameOf(resource), rewardName)->setTextColor(gold);
        at.y -= rewardStep;
    }
}

std::string SingleOfferWindow::nameOf(int resource) const {
    return OfferParts::nameInCapitals(resource);
}

void SingleOfferWindow::loadDescription(std::string_view headline) {
    canvas->picture(inAppPurchasePackChestPanelPath + "single-pack-panel-text-up.png", headlineRibbon);
    canvas->text(headline, headlineWords);
    const std::string strip = imagesInAppPath + "inapp-reward-info-bar.png";
    canvas->add(createPlate(strip, starStrip), starLine.at);
    canvas->add(createPlate(strip, descriptionPlate), description.at);
    const std::string others = listOfOtherRewards(*offerUnit), gems = getStringFromValue(offerUnit->gems());
    if (offerUnit->productId == -1) {
        canvas->text(offerUnit->displayName, starLine)->setTextColor(gold);
        canvas->text(localized("%@ and %@ Gems.", others, gems), description);
        return;
    }
    const DBProductInfo kind = DBProductInfo::create(offerUnit->productId);
    canvas->text(localized("%@ Star Dragon Guaranteed", kind.star), starLine)->setTextColor(gold);
    canvas->text(localized("Offer includes one %@ star %@,", kind.star, kind.name) + "\n" +
                     localized("%@ and %@ Gems.", others, gems),
                 description);
}

void SingleOfferWindow::inAppPurchaseCallBack() {
    OfferParts::report("gaeSpecialInAppOfferBtn_tap", *offerUnit);
    if (!Trade::write([&] {
            markBought();
            return InAppController::completePurchase(*offerUnit, {"InAppSpecialOffer", false});
        }))
        return;
    OfferParts::report("gaeSpecialInAppOfferBtn_complete", *offerUnit);
    close();
}
