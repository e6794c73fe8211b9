// Work that takes time: eggs, crops, trees.
#include <cmath>
#include <map>

#include "desktop/Script.h"
#include "game/activities/JigsawRules.h"
#include "game/app/NotificationTable.h"
#include "game/app/Times.h"
#include "game/data/Breeding.h"
#include "game/data/BuildingData.h"
#include "game/data/DBUserInfo.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/RunningFusion.h"
#include "game/park/Farm.h"
#include "game/park/Nursery.h"
#include "game/park/OuterDecor.h"
#include "game/park/ProductLand.h"
#include "tests/park/IslandGame.h"

namespace {

constexpr int wisp = 2808;  // hatches in 30 s, for 10 gems
constexpr int waterHabitat = 1;

class WorkTest : public IslandGame {
protected:
    static Nursery& nursery(int index = 0) { return *IslandRecords::nurseries[index]->node; }
    // Returns the hours until each notification, by its id.
    std::map<int, int> pending() const {
        std::map<int, int> hours;
        for (const auto& each : program->host().notifications())
            hours[each.id] = static_cast<int>(std::lround((each.due - engine::WallClock::now()) / 3600.0));
        return hours;
    }
    void buyEgg() {
        EXPECT_TRUE(Nursery::setNurseryAddEgg(DBProductInfo::create(wisp)));
        pass(0.5f);
        tap(nursery(IslandRecords::eggNurseryIndex));
    }
    static OuterDecor& tree(int index) { return *IslandRecords::outerDecors[index]->node; }
    static int treeIndexOf(int kind) {
        for (int i = 0; i < std::ssize(IslandRecords::outerDecors); ++i)
            if (IslandRecords::outerDecors[i]->decorInfo.decorid == kind) return i;
        return -1;
    }
};

TEST_F(WorkTest, AnEggHatchesAndItsDragonFindsAHome) {
    const int gems = amount(ResourceId::bucks);
    buyEgg();
    ASSERT_EQ(IslandRecords::eggProducts.size(), 1u);
    EXPECT_EQ(amount(ResourceId::bucks), gems - 10);
    EXPECT_EQ(game().gameState, IslandMode::normal);
    EXPECT_NEAR(nursery().secondsLeft(0), 30, 2);

    restartAfter(20);
    EXPECT_TRUE(nursery().isSlotRunning(0)) << "the time goes on while the game is closed";
    EXPECT_LE(nursery().secondsLeft(0), 10);
    EXPECT_EQ(player->leaveFor(60), "");
    pass(1.5f);
    EXPECT_FALSE(nursery().isSlotRunning(0)) << "and while the player looks at another app";

    tap(nursery());
    EXPECT_EQ(player->tap("nursery-slot-0"), "");
    EXPECT_EQ(game().gameState, IslandMode::housingHatched);
    pass(0.5f);
    tap(*IslandRecords::productLands.front()->node);
    EXPECT_TRUE(IslandRecords::eggProducts.empty());
    ASSERT_EQ(IslandRecords::activeProducts.size(), 2u);
    EXPECT_EQ(IslandRecords::productLands.front()->node->allProductsObject(), (std::vector{0, 1}));
}

TEST_F(WorkTest, TheCameraFollowsTheLatestNewbornUnlessThePlayerMovesIt) {
    finishGoals();
    ProductLandData::createProductLandInDatabase(waterHabitat, {115, 90});  // far from the nursery
    EXPECT_EQ(
        Script::play("egg Ripple\negg Wisp\negg Charm\nclock +36000\nwait 2\ntap Nursery\nwait 1\n"
                     "tap HATCH@2\nwait 1\ntap \"Magic Habitat\"\nwait 0.4\ndrag 50% 20% 50% 80% 0.3\nwait 4",
                     *program),
        "");
    EXPECT_FALSE(nursery().isInFocus());
    EXPECT_EQ(
        Script::play("scroll Nursery\ntap Nursery\nwait 1\ntap HATCH@2\nwait 1\ntap \"Water Habitat\"\n"
                     "wait 0.5\ntap Nursery\nwait 0.4\ntap HATCH\nwait 0.4\ntap \"Magic Habitat\"\nwait 1.5",
                     *program),
        "");
    EXPECT_NEAR(placeOf(nursery()).x, window.width / 2, 50);
}

TEST_F(WorkTest, GemsFinishAnEggAtOnceAndForGood) {
    buyEgg();
    const int gems = amount(ResourceId::bucks);
    tap(nursery());
    EXPECT_EQ(player->tap("nursery-slot-0"), "");
    EXPECT_EQ(amount(ResourceId::bucks), gems - 1);
    restartAfter(0);  // before the bar has filled
    EXPECT_FALSE(nursery().isSlotRunning(0));
    tap(nursery());
    EXPECT_EQ(player->expect("HATCH"), "");
}

TEST_F(WorkTest, EggsOfASecondNurseryTakeTheirTimeToo) {
    DecorData::createDecorInDatabase(986, {93, 106}, 0);
    for (int i = 0; i < 4; ++i) buyEgg();
    ASSERT_EQ(IslandRecords::eggProducts.size(), 4u);
    EXPECT_EQ(nursery(1).allProductsObject(), std::vector{3});
    EXPECT_TRUE(nursery(1).isSlotRunning(0));
    EXPECT_EQ(nursery().freeSlotIndex(), -1);
}

TEST_F(WorkTest, AFarmTurnsCoinsIntoFood) {
    finishGoals();
    FarmData::createFarmInDatabase(101, {93, 104});
    Farm& farm = *IslandRecords::farms.front()->node;
    const int coins = amount(ResourceId::coins), food = amount(ResourceId::foods);
    farm.startFarming(1);
    farm.startFarming(1);  // does nothing, because the farm is busy
    EXPECT_EQ(amount(ResourceId::coins), coins - 20);
    pass(32);
    EXPECT_FALSE(farm.isIdle()) << "it waits for the harvest";
    tap(farm);
    EXPECT_EQ(amount(ResourceId::foods), food + 15);
    EXPECT_TRUE(farm.isIdle());

    // Gems harvest at once.
    farm.startFarming(1);
    EXPECT_EQ(player->tap("farm-instant"), "");
    pass(1);
    EXPECT_EQ(amount(ResourceId::foods), food + 30);
}

TEST_F(WorkTest, AClearedTreeGivesItsGroundBack) {
    finishGoals();
    const int index = treeIndexOf(1003), palm = IslandRecords::outerDecors[index]->activeDecor.active_decorid;
    const Footprint ground = tree(index).tileRect;
    const int trees = static_cast<int>(IslandRecords::outerDecors.size());
    const int coins = amount(ResourceId::coins), experience = PlayerState::currentUser->experience;
    tap(tree(index));
    EXPECT_EQ(player->tap("outer-decor-remove"), "");
    EXPECT_EQ(amount(ResourceId::coins), coins - 200);
    const int gems = amount(ResourceId::bucks);
    pass(0.6f);
    EXPECT_EQ(player->tap("outer-decor-instant"), "");
    EXPECT_EQ(amount(ResourceId::bucks), gems) << "a second tap at the same place pays nothing";

    restartAfter(600);
    EXPECT_NEAR(tree(index).secondsLeft(0), 3000, 15);
    tree(trees - 1).showArrowSprite();
    EXPECT_EQ(player->moveClock(3600), "");
    pass(1.5f);
    tap(tree(index));
    EXPECT_EQ(IslandRecords::outerDecors.size(), trees - 1u);
    EXPECT_EQ(DBActiveDecor::create(palm).active_decorid, 0);
    EXPECT_TRUE(PLOMTiledMap::sharedManager()->isFree(ground));
    EXPECT_EQ(PlayerState::currentUser->experience, experience + 5);
    ASSERT_TRUE(game().arrowTarget);
    EXPECT_EQ(game().arrowTarget->index, trees - 2) << "the arrow still points at the same tree";
    EXPECT_EQ(tree(trees - 2).objectIndex, trees - 2);
}

TEST_F(WorkTest, NotificationsCallThePlayerBackWhenAWaitIsOver) {
    PlayerState::currentUser->level = 3;
    RunningFusion{wisp, nowMinus(3600)}.save();
    Breeding{.start = nowMinus(3600)}.save();
    JigsawRules::freeClaim.start();
    game().applicationDidEnterBackground();
    EXPECT_EQ(pending()[NotificationId::fusion], 7);
    EXPECT_EQ(pending()[NotificationId::breeding], 9);
    EXPECT_EQ(pending()[NotificationId::jigsaw], 1);
    EXPECT_EQ(pending()[NotificationId::idleReward], 3);
    EXPECT_EQ(pending()[NotificationId::afterOneDay], 24);
    game().applicationWillEnterForeground();
    EXPECT_TRUE(pending().empty());
    pass(1.5f);
    EXPECT_TRUE(pending().contains(NotificationId::fusion)) << "the game may be killed";

    RunningFusion::clear();
    game().applicationDidEnterBackground();
    EXPECT_FALSE(pending().contains(NotificationId::fusion));
    EXPECT_TRUE(pending().contains(NotificationId::afterTwoDays));
}

TEST_F(WorkTest, WorkFinishedWithGemsCancelsItsNotification) {
    finishGoals();
    PlayerState::currentUser->level = 3;
    buyEgg();
    pass(1);
    const int egg =
        NotificationId::firstHatching + IslandRecords::eggProducts.front()->myProduct.my_productid;
    EXPECT_TRUE(pending().contains(egg));
    nursery().progressBarInstantCallback(0);
    EXPECT_FALSE(pending().contains(egg));

    // Trees share one notification.
    const int palm = treeIndexOf(1003);
    for (const int index : {palm, palm + 1}) {
        tap(tree(index));
        EXPECT_EQ(player->tap("outer-decor-remove"), "");
    }
    tree(palm).progressBarInstantCallback(0);
    EXPECT_TRUE(pending().contains(NotificationId::treeOrRock));
    tree(palm + 1).progressBarInstantCallback(0);
    EXPECT_FALSE(pending().contains(NotificationId::treeOrRock));
}

TEST_F(WorkTest, ATreeForLaterLevelsNamesAnotherOne) {
    tap(tree(treeIndexOf(1006)));
    EXPECT_EQ(player->tap("outer-decor-remove"), "");
    EXPECT_EQ(player->expect("Level 8 required!"), "");
    EXPECT_EQ(player->tap("OK"), "");
    pass(0.5f);
    ASSERT_TRUE(game().selectedObject);
    EXPECT_EQ(IslandRecords::outerDecors[game().selectedObject->index]->decorInfo.level_id, 1);
}

}  // namespace
