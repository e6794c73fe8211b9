#include "game/park/MoreGamesPanel.h"

#include "game/ads/AdsManager.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/goals/Goal.h"
#include "game/park/PLOMScoreBar.h"
#include "game/reporting/CrossPromoUnit.h"
#include "game/reporting/PromoHelpers.h"
#include "game/reporting/PromoTableView.h"

namespace {

constexpr const char* panelName = "MoreGamesPanel";
constexpr float rowWidth = 540;
constexpr Vec2 upperRow{0, 156}, lowerRow{0, -186};
constexpr TextPlace praise{{0, -15}, 24, {490, 0}};  // between the rows
constexpr PicturePlace praiseStrip{praise.at, 540};

}  // namespace

bool MoreGamesPanel::init() {
    AdsManager* ads = AdsManager::sharedManager();
    if (!initWindow(storePath + "bg-buyProduct-iap.png", "Try A New Game")) return false;
    updateUserInfo(panelName);
    setName(panelName);
    Goal::sharedManager()->removeGoalAssistence(false);
    crossButton->add(Sprite::create(storePath + "cross-box.png"), crossButton->middle(), -1);

    ads->adsList = shuffled(ads->adsList);
    canvas->add(
        PromoTableView::create(rowWidth, ads->adsList, {.source = "MoreGames", .marksNewGames = false}),
        upperRow);
    canvas->add(PromoTableView::create(rowWidth), lowerRow);

    PLOMFirebaseManager::sendAnalyticsEvent("gaeMoreGamesPanel_Open", titleLabel->text(),
                                            application->offerSourceTag);
    PLOMScoreBar::sharedManager()->calmMoreGamesButton();
    PromoHelpers::reportOpening(panelName, panelName);
    return true;
}

void MoreGamesPanel::loadBackImageLabelAndMsg() {
    canvas->picture(storePath + "transparent-leyer.png", praiseStrip);
    canvas->text("More Exciting Games For You. Try Now For Free!", praise);
}

int MoreGamesPanel::getVideoId(int row) {
    const auto unit = CrossPromoUnit::create({.packageId = AdsManager::sharedManager()->getAdsBundleId(row)});
    return unit.hasLogo() ? unit.logoId : 0;
}
