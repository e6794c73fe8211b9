#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/data/PlayerState.h"
#include "game/store/InAppController.h"
#include "game/store/InAppEvent.h"
#include "game/store/InAppUSDInfo.h"
#include "game/store/InAppUnit.h"
#include "game/store/SpecialInAppOfferManager.h"
#include "tests/park/IslandGame.h"

namespace {

using Offers = IslandGame;

TEST_F(Offers, AUnitEarnedByVideosIsGrantedOnceAndMakesNoPayer) {
    InAppUnit& unit = *InAppUnit::createInAppUnitNormal("chest2");
    Settings::setText("PurchaseUnitByAds_chest2", "50;10;0");
    const int before = amount(ResourceId::bucks);
    for (int attempt = 0; attempt < 2; ++attempt) {
        unit.adsUnlock = true;
        InAppUSDInfo::open(unit, InAppUSDInfo::Opener::market);
        StorePanel::findOpen<InAppUSDInfo>()->setZ(PanelZ::overEverything);  // above the first reveal
        pass(0.1f);
        ASSERT_EQ(player->tap("claim"), "");
        EXPECT_EQ(amount(ResourceId::bucks), before + unit.gems());
    }
    EXPECT_EQ(Settings::getText("PurchaseUnitByAds_chest2"), "50;50;1");
    EXPECT_FALSE(PlayerState::hasPurchased());
}

TEST_F(Offers, ATimedOfferEndsWithItsUnitWhicheverWindowSellsIt) {
    const auto status = [](int offer) { return DBInAppEvent::create(offer).inapp_event_status; };
    const auto buyOffered = [] {
        return InAppController::completePurchase(*game().inappEvents.front()->getInAppOffer(), {});
    };
    ASSERT_TRUE(Databases::save.run("UPDATE inapp_event SET user_level='0', total_day_count='0'"));
    ASSERT_TRUE(Databases::save.run("UPDATE inapp_event SET inapp_event_status=1 WHERE inapp_event_id=2"));
    InAppEvent::restoreTankInAppEvent();
    ASSERT_EQ(game().inappEvents.size(), 3u);
    ASSERT_TRUE(buyOffered());
    EXPECT_EQ(status(1), DBInAppEvent::bought);
    ASSERT_EQ(game().inappEvents.size(), 2u);
    ASSERT_TRUE(buyOffered());
    EXPECT_EQ(status(2), DBInAppEvent::always);
    EXPECT_EQ(status(3), DBInAppEvent::untilBought);
    EXPECT_EQ(game().inappEvents.size(), 2u);
}

TEST_F(Offers, TheSpecialOfferRunsOnTheFirstTwoDaysOfEachWeekUntilAPurchase) {
    constexpr int day = 86400;
    for (const auto& [days, runs] : {std::pair{0, true}, {1, true}, {2, false}, {6, false}, {8, true}}) {
        Settings::setInt("firstTimePlayTimeStamp", nowMinus(days * day + 60));
        EXPECT_EQ(SpecialInAppOfferManager::isFirstDay(), runs) << days;
    }
    ASSERT_TRUE(InAppController::completePurchase(*InAppUnit::createInAppUnitNormal("chest1"), {}));
    EXPECT_FALSE(SpecialInAppOfferManager::isFirstDay());
}

}  // namespace
