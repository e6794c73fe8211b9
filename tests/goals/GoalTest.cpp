#include "game/goals/Goal.h"

#include "desktop/ScreenSearch.h"
#include "desktop/Script.h"
#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Trade.h"
#include "game/goals/DailyBonusNode.h"
#include "game/goals/DailyCalendar.h"
#include "game/goals/DailyGiftPanel.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/GoalList.h"
#include "game/goals/GoalTargets.h"
#include "game/market/ProductUpdate.h"
#include "game/park/HomeChoice.h"
#include "game/park/ProductLand.h"
#include "tests/park/IslandGame.h"

namespace {

constexpr int hour = 3600, day = 24 * hour;

class GoalTest : public IslandGame {
protected:
    static GoalData& goal(int id) {
        return **std::ranges::find(Goal::sharedManager()->allGoals, id,
                                   [](auto& each) { return each->goalInfo.goal_id; });
    }
    static int savedStatus(int id) { return DBMyGoal::create(id, false).goal_status; }
    void play(const std::string& lines) { EXPECT_EQ(Script::play(lines, *program), "") << lines; }
};

TEST_F(GoalTest, ReportsCountUpToTheStepsAndPayOnce) {
    const int food = amount(ResourceId::foods);
    for (const int harvest : {20, 0, -5}) Goal::checkGoalCompletion(GoalType::harvestFood, "101", harvest);
    Goal::checkGoalCompletion(GoalType::harvestFood, "102", 20);
    EXPECT_EQ(DBMyGoal::create(11, false).goal_current_step, 20);
    for (int i = 0; i < 2; ++i) Goal::checkGoalCompletion(GoalType::harvestFood, "101", 20);
    EXPECT_EQ(DBMyGoal::create(11, false).goal_current_step, 30);
    EXPECT_EQ(amount(ResourceId::foods), food + 50);

    Goal::checkGoalCompletion(GoalType::breed, "2802,2801");
    EXPECT_EQ(savedStatus(120), DBMyGoal::paid) << "the parents count in either order";
}

TEST_F(GoalTest, AGroupPaysTogetherAndAnUndoneReportPaysNothing) {
    goal(2).goalInfo.goal_group = goal(8).goalInfo.goal_group;
    const int coins = amount(ResourceId::coins);
    Goal::checkGoalCompletion(GoalType::hatchEgg, "2808");
    EXPECT_EQ(savedStatus(2), DBMyGoal::reached);
    EXPECT_FALSE(Trade::write([] {
        Goal::checkGoalCompletion(GoalType::buyHabitat, "1");
        return false;
    }));
    EXPECT_EQ(amount(ResourceId::coins), coins);

    Goal::checkGoalCompletion(GoalType::buyHabitat, "1");
    EXPECT_EQ(amount(ResourceId::coins), coins + 200 + 500);
    EXPECT_EQ(savedStatus(2), DBMyGoal::paid);
}

TEST_F(GoalTest, TheListHasTheEarliestGoalOfEachType) {
    GoalData::List open;
    for (const auto& [type, level] : {std::pair{1003, 9}, {1001, 5}, {1001, 2}, {1001, 4}, {31, 7}}) {
        open.push_back(GoalData::create(static_cast<GoalType>(type), "1", 0));
        open.back()->goalInfo.goal_level = level;
    }
    EXPECT_EQ(GoalList::reorderAllSelectedGoals(open, 6), (GoalData::List{open[0], open[2]}));
}

TEST_F(GoalTest, EachTitleAndSpeechGetsTheNamesItAsksFor) {
    const auto& goals = Goal::sharedManager()->allGoals;
    ASSERT_GT(goals.size(), 100u);
    for (const auto& goal : goals)
        for (const std::string& text : {goal->goalInfo.title, goal->goalInfo.speech}) {
            const std::string shown = Goal::getStringForGoal(*goal, text);
            EXPECT_EQ(shown.find("%@"), std::string::npos)
                << "goal " << goal->goalInfo.goal_id << ": \"" << shown << "\"; do its GoalRules::names fit?";
        }
}

TEST_F(GoalTest, TheListLeadsFirstToWhatAGoalNeeds) {
    play("tutorial done\nlevel 22\nwait 1\ntap 50% 5%\nwait 1");
    const struct {
        const char *row, *then;
        GoalType type;
        GuidanceStep step;
    } cases[] = {
        {"Harvest *", "", GoalType::buyFarm, GuidanceStep::marketButton},
        {"Remove a *", "follow", GoalType::clearAway, GuidanceStep::treeOrRockMenu},
        {"Raise 3 Dragons to level 5", "follow", GoalType::raiseDragon, GuidanceStep::dragonSlot},
        {"Breed *", "tap \"Buy Now\"", GoalType::buyDragon, GuidanceStep::marketButton},
    };
    for (const auto& [row, then, type, step] : cases) {
        const std::string quoted = std::string(" \"") + row + "\"\n";
        play("tap goals\nwait 0.5\nscroll" + quoted + "tap" + quoted + "wait 1\n" + then);
        EXPECT_TRUE(Goal::sharedManager()->guides(type)) << row;
        EXPECT_EQ(Goal::sharedManager()->guidanceStep, step) << row;
        EXPECT_TRUE(ScreenSearch::find("arrowSprite")) << row;
    }
    play("tap arrowSprite\nwait 0.5\nexpect \"All Dragons\"\ntap close\nwait 0.5");
    play("tap 50% 100\nwait 0.5\nrefuse arrowSprite");
}

TEST_F(GoalTest, ToRaiseSeveralDragonsTheArrowLeadsToTheHighest) {
    play("tutorial done\nwait 1\ndragon Charm 3");
    ProductLandData::createProductLandInDatabase(7, {110, 108});
    ProductLandData::addProductInProductLand(static_cast<int>(IslandRecords::activeProducts.size()) - 1, 1);
    ProductLand::allResetProductAtIndex();
    const auto task = GoalTargets::firstTaskOf(GoalData::create(GoalType::raiseSeveral, "3,5", 0));
    EXPECT_EQ(GoalTargets::objectOf(GuidanceStep::dragonsHabitat, *task),
              IslandRecords::productLands[1]->node.get());
}

TEST_F(GoalTest, NoArrowLeadsToARefusal) {
    Goal* goals = Goal::sharedManager();
    const auto setPurse = [](int each) {
        for (const int resource : {ResourceId::coins, ResourceId::bucks})
            Resources::sharedManager()->addResource(resource, each - amount(resource), false);
    };
    const DBProductInfo& moonDragon = DBProductInfo::getProductInfo(2823);
    play("tutorial done\nwait 1");
    HomeChoice::askForHabitat(moonDragon);
    play(
        "wait 0.5\nexpect \"*Level 8 required!\"\nrefuse \"Buy Habitat\"\ntap \"OK\"\nlevel 8\nwait 1\ntap "
        "LevelUpShow");
    for (const int purse : {0, 9000}) {
        SCOPED_TRACE(purse);
        const bool canPay = purse > 0;
        setPurse(purse);
        HomeChoice::askForHabitat(moonDragon);
        play("wait 0.5\ntap \"Buy Habitat\"\nwait 0.5");
        EXPECT_EQ(goals->guides(GoalType::buyHabitat), canPay);
        play("tap close\nwait 0.5");

        goals->guideTo(GoalType::clearAway, "1002");
        play("wait 1\nfollow\nwait 0.5");
        EXPECT_EQ(ScreenSearch::find("arrowSprite") != nullptr, canPay) << "at REMOVE";

        ProductData& dragon = *IslandRecords::activeProducts.front();
        dragon.myProduct.my_level = dragon.fighterEvolve.level_cap;
        goals->guideTo(GoalType::raiseDragon, "2830,30");
        ProductUpdate::open(IslandRecords::activeProducts.front());
        play("wait 1.5");
        EXPECT_EQ(ScreenSearch::find("arrowSprite") != nullptr, canPay) << "at Evolve";
        play("tap close\nwait 0.5");
    }
}

TEST_F(GoalTest, AHabitatBoughtForAWaitingDragonLeadsToHousingIt) {
    play(
        "tutorial done\nlevel 4\nwait 1\ntap 50% 5%\nwait 1\negg Ripple\nclock +3600\nwait 1\n"
        "tap Nursery\nwait 1\ntap HATCH\nwait 1\ntap \"Buy Habitat\"\nwait 1\nrepeat 5\nfollow\nend\n"
        "saved \"SELECT my_productid FROM my_products_land ORDER BY my_product_landid DESC LIMIT 1\" 3\n"
        "wait 3\nrefuse arrowSprite");

    play("egg Ripple\ndragon Ripple 1");
    Goal::sharedManager()->guideTo(GoalType::placeDragon, "2801");
    play("wait 1\nrepeat 3\nfollow\nend\nwait 1");
    EXPECT_TRUE(ProductData::allIventoryProductData().empty()) << "an egg of its kind isn't ready";
}

TEST_F(GoalTest, TheTutorialLeadsToWhatIsMissingAndReturnsAfterADetour) {
    Goal* goals = Goal::sharedManager();
    Goal::checkGoalCompletion(GoalType::buyDragon, "2808");
    EXPECT_TRUE(goals->guides(GoalType::buyDragon)) << "there is no egg to hatch";
    play("wait 1\nrepeat 3\nfollow\nend");
    EXPECT_TRUE(goals->guides(GoalType::hatchEgg));

    goals->guideTo(GoalType::buyFarm, "101");
    play("tap 50% 100\nwait 0.5");
    EXPECT_TRUE(goals->guides(GoalType::hatchEgg));
    EXPECT_TRUE(ScreenSearch::find("arrowSprite"));
}

TEST_F(GoalTest, TheTutorialHasAWayOnWhateverThePlayerHasDone) {
    const auto expectTask = [](GoalType type, const char* key, const char* situation) {
        Goal* goals = Goal::sharedManager();
        goals->findAllGoal();
        EXPECT_TRUE(goals->guides(type)) << situation << ": " << static_cast<int>(goals->guidedGoal->type());
        EXPECT_EQ(goals->guidedGoal->key(), key) << situation;
    };
    const int gems = amount(ResourceId::bucks);
    Resources::sharedManager()->addResource(ResourceId::bucks, -gems, false);
    expectTask(GoalType::raiseDragon, "2830,2", "he can't pay the dragon");
    Resources::sharedManager()->addResource(ResourceId::bucks, gems, false);
    expectTask(GoalType::buyDragon, "2808", "he can again");

    play("egg Charm\negg Charm\negg Charm");
    expectTask(GoalType::placeDragon, "2830", "no nest is free");
    play("dragon Charm 1 1\ndragon Charm 1 1\ndragon Charm 1 1");
    expectTask(GoalType::buyHabitat, "7", "nor has the habitat room");
    while (!IslandRecords::eggProducts.empty()) ProductData::removeProductData(0, true);

    play("sql \"UPDATE my_goal SET goal_status=3 WHERE goal_id<4\"");
    expectTask(GoalType::winBattle, "1", "he has a team");
    while (IslandRecords::activeProducts.size() > 1) ProductData::removeProductData(1, false);
    expectTask(GoalType::buyDragon, "2808", "he has sold it");

    play("sql \"UPDATE my_goal SET goal_status=3 WHERE goal_id<9\"");
    Resources::sharedManager()->addResource(ResourceId::bucks, -gems, false);
    Goal::sharedManager()->findAllGoal();
    play("wait 1\nrefuse arrowSprite\ntap goals\nwait 1\nexpect \"Win battle*\"");
}

TEST_F(GoalTest, OnlyWhatIsBeingPlacedHasArrows) {
    play(
        "sql \"UPDATE my_goal SET goal_status=3 WHERE goal_id<5\"\n"
        "build \"Water Habitat\"\negg Ripple\nclock +3600");
    Goal* goals = Goal::sharedManager();
    goals->findAllGoal();
    play("wait 1");
    const std::optional<PlacedObject>& target = GameApplication::sharedApplication()->arrowTarget;
    const PlacedObject magic{PlacedNode::habitat, 0}, water{PlacedNode::habitat, 1};
    EXPECT_EQ(target, magic) << "where the goal's dragon lives";
    const char* scrollAwayAndBack =
        "drag 50% 20% 50% 80% 0.3\nwait 1\nrefuse arrowSprite\ntap way\nwait 1\nexpect arrowSprite";
    play(scrollAwayAndBack);
    play("tap Nursery\nwait 1\ntap HATCH\nwait 1");
    goals->restartGuidance();
    EXPECT_EQ(target, water);
    EXPECT_FALSE(ScreenSearch::find("arrowSprite@2"));
    play(scrollAwayAndBack);
}

TEST_F(GoalTest, TheWizardLeavesTheIslandToThePlayerBeforeHeSpeaks) {
    play("speeches on\negg Wisp\ntap market\nwait 1");
    Goal::checkGoalCompletion(GoalType::buyDragon, "2808");
    play(
        "wait 3\nrefuse \"The egg is warm*\"\ntap close\nwait 1\ntap Nursery\nwait 1\nexpect \"BUY EGGS\"\n"
        "refuse \"The egg is warm*\"\nuntil \"The egg is warm*\" 1\nwait 0.5\ntap 50% 50%\nwait 1\n"
        "refuse speakerPanel\nexpect arrowSprite");
    play(
        "down 50% 70%\nclock +60\nwait 3\nrefuse \"Every Dragon*\"\nup\nwait 0.5\nrefuse \"Every Dragon*\"\n"
        "repeat 20 until \"Every Dragon*\"\ntap 50% 70%\nwait 0.5\nend\nwait 0.5\ntap 50% 50%\nwait 1");
    Goal::sharedManager()->loadGoalAssistence(goal(2).shared_from_this());
    play("wait 2\nrefuse speakerPanel\nexpect arrowSprite");
}

TEST_F(GoalTest, AGoalThatWasReachedBeforeItCameIsPaidAtTheStart) {
    play(
        "tutorial done\ndragon Gust 12\nsql \"UPDATE my_battle SET is_claim=1 WHERE battleid=3\"\n"
        "sql \"DELETE FROM active_decor WHERE decorid=1004\"");
    const int gems = amount(ResourceId::bucks);
    restartAfter(0);
    for (const auto& [id, status] : {std::pair{171, DBMyGoal::paid},
                                     {17, DBMyGoal::paid},
                                     {133, DBMyGoal::paid},
                                     {170, DBMyGoal::open},
                                     {18, DBMyGoal::open},
                                     {134, DBMyGoal::open}})
        EXPECT_EQ(savedStatus(id), status) << "goal " << id;
    EXPECT_GT(amount(ResourceId::bucks), gems);
    play("until \"GOAL COMPLETED!\" 3");
}

TEST_F(GoalTest, ABannerWaitsUntilItCanBeSeen) {
    play("tutorial done\nopen 14\nwait 1");
    Goal::checkGoalCompletion(GoalType::winBattle, "3");
    Goal::checkGoalCompletion(GoalType::winBattle, "4");
    play("wait 5\nrefuse \"GOAL COMPLETED!\"\ntap close\nuntil \"Win battle 3\" 1\nuntil \"Win battle 4\" 5");
}

TEST_F(GoalTest, DailyTasksCountForTheDayThatRunsNow) {
    for (const auto type : {DailyTaskType::winBattle, DailyTaskType::raiseDragon, DailyTaskType::watchVideo})
        EXPECT_TRUE(DailyTaskData::currentDailyTaskComplete(type, true));
    const int gems = amount(ResourceId::bucks);
    const int laterTask = DailyTaskData::getDailyTaskDataForDay(2).front().taskInfo.task_id;
    EXPECT_FALSE(DailyTaskData::skipTask(laterTask));
    EXPECT_EQ(amount(ResourceId::bucks), gems);

    engine::WallClock::moveBy(day);
    EXPECT_TRUE(DailyTaskData::currentDailyTaskComplete(DailyTaskType::raiseDragon));
    play("until \"1/5\" 2");
    EXPECT_TRUE(DailyTaskData::isRewardDue(1));
    EXPECT_TRUE(DailyTaskData::claimDay(1));
    EXPECT_FALSE(DailyTaskData::isRewardDue(1));
    EXPECT_FALSE(DailyTaskData::claimDay(1));
    EXPECT_FALSE(DailyTaskData::claimDay(2));

    engine::WallClock::moveBy(DailyTaskData::getDailyTaskEventRemainingTime());
    EXPECT_FALSE(DailyTaskData::currentDailyTaskComplete(DailyTaskType::raiseDragon));
    engine::WallClock::moveBy(day);
    EXPECT_TRUE(DailyTaskData::currentDailyTaskComplete(DailyTaskType::raiseDragon)) << "the next event";
}

TEST_F(GoalTest, AClockThatWasAheadGivesAndTakesNoDayOfTasks) {
    const auto startAt = [](int days) {
        engine::WallClock::moveBy(days * day);
        DailyTaskData::restoreDailyTaskData();
    };
    const auto raised = [] { return DailyTaskData::getDailyTaskDataForDay(1)[1].myTask.task_complete; };
    EXPECT_TRUE(DailyTaskData::currentDailyTaskComplete(DailyTaskType::raiseDragon));
    startAt(16);
    EXPECT_EQ(raised(), 0) << "the next event";
    startAt(-16);
    EXPECT_EQ(raised(), 1);
    EXPECT_EQ(DailyTaskData::getCurrentRunningDayID(), 1);

    startAt(16);
    EXPECT_TRUE(DailyTaskData::currentDailyTaskComplete(DailyTaskType::raiseDragon));
    startAt(-16);
    EXPECT_EQ(DailyTaskData::getCurrentRunningDayID(), 0) << "who has played those days has them behind him";
}

TEST_F(GoalTest, TheCalendarLosesNoTimeAndGivesNoneForAClockSetBack) {
    const DailyCalendar calendar;
    const auto openAfter = [&](int seconds) {
        engine::WallClock::moveBy(seconds);
        calendar.setVariablesForUpdate();
        return calendar.openDays();
    };
    for (int i = 0; i < 4; ++i) openAfter(20 * hour);
    EXPECT_EQ(calendar.openDays(), 4);
    while (calendar.claim()) {
    }
    const int next = calendar.nextDayTime();
    openAfter(-50 * hour);
    EXPECT_FALSE(calendar.claim());
    EXPECT_EQ(calendar.nextDayTime(), next);
    EXPECT_EQ(openAfter(50 * hour), 4);
    EXPECT_EQ(openAfter(40 * day), 30);
}

TEST_F(GoalTest, TheCalendarGoesOnAfterAClockThatRanFiveWeeksAhead) {
    const DailyCalendar calendar;
    for (const int days : {-35, 8}) {
        engine::WallClock::moveBy(days * day);
        calendar.setVariablesForUpdate();
    }
    EXPECT_EQ(calendar.openDays(), 9);
}

TEST_F(GoalTest, AShortCalendarEndsWithItsLastDay) {
    const DailyCalendar calendar({{DailyBonusData::gems, 5}, {DailyBonusData::food, 7}});
    const int gems = amount(ResourceId::bucks), food = amount(ResourceId::foods);
    engine::WallClock::moveBy(9 * day);
    calendar.setVariablesForUpdate();
    while (calendar.claim()) {
    }
    EXPECT_EQ(amount(ResourceId::bucks), gems + 5);
    EXPECT_EQ(amount(ResourceId::foods), food + 7);
    EXPECT_EQ(calendar.nextDayTime(), getTime() + day);
    EXPECT_FALSE(DailyCalendar(std::vector<DailyBonusData>{}).claim());
}

TEST_F(GoalTest, OnlyAWatchedVideoDoublesAGift) {
    const auto doubleBy = [this](const std::string& panel, const std::string& ad) {
        play("ad " + ad + "\nwait 3\nopen " + panel);
        StorePanel::findOpen<DailyGiftPanel>()->adsWatchClicked();
        play("wait 8\ntry tap ok\ntry tap close");
    };
    play("tutorial done\nlevel 2");  // videos are available from level 2 on
    restartAfter(0);
    pass(5);
    const int gems = amount(ResourceId::bucks), food = amount(ResourceId::foods);
    doubleBy("DailyBonusProductPanel", "skipped");
    EXPECT_EQ(amount(ResourceId::bucks), gems);
    for (int twice = 0; twice < 2; ++twice) {
        doubleBy("DailyBonusProductPanel", "watched");
        doubleBy("DailyBonusNodePanel", "watched");
    }
    EXPECT_EQ(amount(ResourceId::bucks), gems + 2 * 10);
    EXPECT_EQ(amount(ResourceId::foods), food + 2 * 250);
}

TEST_F(GoalTest, TheStreakGivesANewDragonAndNamesIt) {
    engine::Settings::setInt("daily_bonus_first_time", nowMinus(4 * day + hour));
    engine::Settings::setInt("daily_bonus_day_number", 4);
    play(
        "dragon Thunder 1\nopen DailyBonusNodePanel\nwait 0.5\nexpect \"Collect Monsoon Dragon!\"\n"
        "tap collect\nuntil OK 15\ntap OK\nwait 1\nopen DailyBonusNodePanel\nwait 0.5\n"
        "expect \"You got Monsoon Dragon!\"");
}

TEST_F(GoalTest, AStreakKeepsItsHourWhenItBreaks) {
    const auto dayAfter = [](int hours) {
        engine::WallClock::moveBy(hours * hour);
        return DailyBonusNode::calculateDay();
    };
    EXPECT_EQ(dayAfter(0), 0);
    DailyBonusNode::collectDailyBonus();
    EXPECT_EQ(dayAfter(23), DailyBonusNode::collected);
    EXPECT_EQ(dayAfter(7), 1);
    DailyBonusNode::collectDailyBonus();
    EXPECT_EQ(dayAfter(-100), DailyBonusNode::collected);
    EXPECT_EQ(dayAfter(150), 0) << "80 hours after the start the third day is over";
    DailyBonusNode::collectDailyBonus();
    EXPECT_EQ(dayAfter(17), 1);
}

}  // namespace
