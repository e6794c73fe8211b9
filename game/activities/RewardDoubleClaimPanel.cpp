#include "game/activities/RewardDoubleClaimPanel.h"

#include "engine/action/Action.h"
#include "game/ads/RewardedVideo.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"
#include "game/ui/AlertView.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/RewardBar.h"
#include "game/ui/RewardQueue.h"

namespace {

constexpr uint8_t dimOpacity = 204;
constexpr PicturePlace glow{{0, 0}}, titlePlate{{0, 190}}, icon{{0, 10}, 150};
constexpr TextPlace title{{0, 192}, 36, {500, 0}}, amountText{{0, -115}, 52};
constexpr float turnSeconds = 10;

constexpr float buttonDrop = 290, buttonX = 135;
constexpr PicturePlace videoIcon{{42, 45}};
constexpr TextPlace doubleCaption{{143, 45}, 30, {150, 0}};

constexpr float slideSeconds = 0.5f, doublingSeconds = 1, closingSeconds = 2.5f;

}  // namespace

bool RewardDoubleClaimPanel::init(int resource, int amount) {
    if (!RewardQueue::takeForPanel(resource, amount) || !initWithTouch()) return false;
    resourceType = resource;
    rewardAmount = amount;
    playSound("auto-reward-collect");
    loadBackgroundColor();
    backgroundColorLayer->setOpacity(dimOpacity);
    loadReward();
    loadButtons();
    loadBars();
    return true;
}

void RewardDoubleClaimPanel::loadReward() {
    DesignCanvas& canvas = DesignCanvas::addTo(*this, panelSize.middle());
    canvas.picture(storeDailyBonusPath + "daily-bonus-glowback.png", glow)
        ->run(forever(rotateBy(turnSeconds, 360)));
    canvas.picture(storeDailyBonusPath + "line.png", titlePlate);
    canvas.picture(pictureOf(resourceType), icon);

    const std::string name = resourceType == ResourceId::bucks ? "Gems"
                             : resourceType == ResourceId::experience
                                 ? "XP"
                                 : Resources::sharedManager()->getResourceInfo(resourceType).display_name;
    Label *heading = canvas.text("", title), *amountLabel = canvas.text("", amountText);
    shownReward.emplace(*this, "reward", [heading, amountLabel, name](int amount) {
        heading->setText(localized("%@ %@ received!", amount, name));
        heading->shrinkToFit(title.room);
        amountLabel->setText("+" + std::to_string(amount));
    });
    shownReward->set(rewardAmount);
}

void RewardDoubleClaimPanel::loadButtons() {
    DesignCanvas& row = DesignCanvas::addTo(*this, panelSize.middle() - scaled(0, buttonDrop));
    buttonMenu = &row;
    ImageItem* doubleButton = row.button({.name = "claim-double",
                                          .picture = imagesMinigameLuckyGiftPath + "btn-open-video.png",
                                          .at = {-buttonX, 0}},
                                         [this] { btnDoubleClaimCallBack(); });
    DesignCanvas& face = DesignCanvas::within(*doubleButton, {}, 1);
    face.picture(admobPath + "btn-ads-watch-icon.png", videoIcon);
    face.text("CLAIM 2X", doubleCaption);
    row.button({.name = "claim",
                .picture = imagesMinigameLuckyGiftPath + "btn-open.png",
                .title = "CLAIM",
                .titleSize = 36,
                .at = {buttonX, 0}},
               [this] {
                   if (!isClaimed) rewardCollect();
               });
}

void RewardDoubleClaimPanel::loadBars() {
    int row = 0;
    for (const int resource : {ResourceId::coins, ResourceId::foods, ResourceId::bucks})
        bars[resource] = RewardBar::addTo(*this, resource, row++);
    if (const auto bar = bars.find(resourceType); bar != bars.end())
        bar->second->show(
            std::max(0, Resources::sharedManager()->amountOfResource(resourceType) - rewardAmount));
}

void RewardDoubleClaimPanel::btnDoubleClaimCallBack() {
    if (isClaimed) return;
    PLOMFirebaseManager::sendAnalyticsEvent("gaeLuckyGifts_Claim2x_AdWatchClicked");
    if (!RewardedVideo::isReady())
        return void(showAlert("Watch Video!", "Video ad is not available right now."));
    RewardedVideo::show(this,
                        {.source = "LuckyGifts2x",
                         .event = "gaeLuckyGifts_Claim2x_AdWatched",
                         .completedEvent = "gaeLuckyGifts_Claim2x_AdWatchCompleted"},
                        [this] { rewardCollectDouble(); });
}

void RewardDoubleClaimPanel::rewardCollectDouble() {
    if (!Trade::grant(resourceType, rewardAmount)) return;
    markClaimed();
    shownReward->runTo(2 * rewardAmount);
    run(sequence(delay(doublingSeconds), call([this] {
                     shownReward->set(2 * rewardAmount);
                     rewardCollect();
                 })));
}

void RewardDoubleClaimPanel::markClaimed() {
    if (std::exchange(isClaimed, true)) return;
    buttonMenu->run(sequence(moveTo(slideSeconds, {buttonMenu->x(), -scaled(buttonDrop)}), hide()));
}

void RewardDoubleClaimPanel::rewardCollect() {
    markClaimed();
    const auto bar = bars.find(resourceType);
    if (bar == bars.end()) return scheduleOnce("leave", [this](float) { leave(); }, closingSeconds);
    playSound("boxOpen");
    bar->second->receive(panelSize.middle(), [this] { leave(); });
}

void RewardDoubleClaimPanel::leave() {
    close();
    if (const auto opener = delegate.lock()) opener->RewardDoubleClaimDelegateCallBack();
}
