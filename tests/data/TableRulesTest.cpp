// Tests the rules in some row classes: store offers, purchases, coloured pictures, daily event, rigs and
// elements.

#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/files/Settings.h"
#include "game/data/DBElementFactor.h"
#include "game/data/DBInAppEvent.h"
#include "game/data/DBMyColored.h"
#include "game/data/DBMyDaily.h"
#include "game/data/DBProductJoint.h"
#include "game/data/DBUserEvents.h"
#include "game/data/OldSave.h"
#include "tests/data/TestIsland.h"

namespace {

TEST(InAppEventTest, ConditionsNameALeastValueOrARange) {
    const struct {
        const char* condition;
        int value;
        bool holds;
    } cases[] = {{"0", -5, true},   {"5", 5, true},    {"5", 4, false},    {"5-", 9, true},
                 {"0-0", 0, true},  {"0-0", 1, false}, {"3-7", 3, true},   {"3-7", 7, true},
                 {"3-7", 8, false}, {"", 0, false},    {"1-2-3", 2, false}};
    for (const auto& [condition, value, holds] : cases)
        EXPECT_EQ(DBInAppEvent::isDataOkWithFormat(condition, value), holds) << condition << " of " << value;
}

TEST(InAppEventTest, IsOpenWhileAllItsConditionsHold) {
    const TestIsland island;
    TestDatabases::createTable<DBInAppEvent>(Databases::save);
    TestDatabases::createTable<DBUserEvents>(Databases::save);
    engine::WallClock::takeControl(1'000'000);
    engine::Settings::setInt("firstTimePlayTimeStamp", 1'000'000 - 2 * 86400 + 1);
    engine::Settings::setInt("numberOfSessionPlayed", 4);
    auto offer = DBInAppEvent::create();
    offer.insertIntoDatabase();
    EXPECT_TRUE(offer.isEventOpen());
    for (const auto& [condition, good, bad] : {std::tuple(&DBInAppEvent::user_level, "1-1", "2"),
                                               {&DBInAppEvent::session_number, "4", "5"},
                                               {&DBInAppEvent::total_day_count, "1-1", "2"},
                                               {&DBInAppEvent::inapp_count, "0-0", "1"},
                                               {&DBInAppEvent::buck_status, "20", "21"},
                                               {&DBInAppEvent::food_status, "50", "51"},
                                               {&DBInAppEvent::coin_status, "1000", "1001"}}) {
        offer.*condition = bad;
        EXPECT_FALSE(offer.isEventOpen()) << bad;
        offer.*condition = good;
        EXPECT_TRUE(offer.isEventOpen()) << good;
    }
    EXPECT_FALSE(DBInAppEvent::create(99).isEventOpen()) << "there is no such offer";
    engine::WallClock::release();
}

TEST(UserEventsTest, PurchasesCountFromTheNextStartOn) {
    const TestDatabases databases;
    TestDatabases::createTable<DBUserEvents>(Databases::save);
    EXPECT_TRUE(DBUserEvents::getAllUserEvents().empty());
    DBUserEvents::create().insertIntoDatabase();
    EXPECT_EQ(DBUserEvents::getAllUserEvents().size(), 1u);
    DBUserEvents::create().insertIntoDatabase();
    EXPECT_EQ(DBUserEvents::getAllUserEvents().size(), 1u);
}

TEST(MyColoredTest, APictureIsResetAsAWhole) {
    const TestDatabases databases;
    TestDatabases::createTable<DBMyColored>(Databases::save);
    for (const int picture : {7, 8, 7, 8}) {
        auto field = DBMyColored::create();
        field.my_imageid = picture;
        field.insertIntoDatabase();
    }
    EXPECT_TRUE(DBMyColored::deleteDatabase(7));
    EXPECT_TRUE(DBMyColored::getAllByImageid(7).empty());
    const auto rest = DBMyColored::getAllByImageid(8);
    ASSERT_EQ(rest.size(), 2u);
    EXPECT_EQ(rest[0].my_image_id, 2);
}

TEST(MyDailyTest, IsFoundByItsDay) {
    const TestDatabases databases;
    TestDatabases::createTable<DBMyDaily>(Databases::save);
    auto day = DBMyDaily::create();
    day.day_id = 5;
    day.insertIntoDatabase();
    EXPECT_EQ(DBMyDaily::create(5, false).active_id, 1);
    EXPECT_EQ(DBMyDaily::create(1, true).day_id, 5);
    EXPECT_EQ(DBMyDaily::create(1, false).active_id, 0);
}

TEST(ElementFactorTest, PairsWithoutARowAreEven) {
    const TestDatabases databases;
    TestDatabases::createTable<DBElementFactor>(Databases::design);
    Databases::design.run(
        "INSERT INTO element_factor (elementid1, elementid2, factor) VALUES (1,2,1.2), (2,1,0.8), (3,1,1)");
    EXPECT_EQ(DBElementFactor::create(1, 2).factor, 1.2);
    EXPECT_EQ(DBElementFactor::create(2, 3).factor, 1.0);
    EXPECT_EQ(DBElementFactor::create(2, 3).eleid, 0);
    EXPECT_EQ(DBElementFactor::strongElementOfElement(1), 2);
    EXPECT_EQ(DBElementFactor::weakElementOfElement(2), 1);
    EXPECT_EQ(DBElementFactor::weakElementOfElement(3), 0);
}

TEST(OldSaveTest, IsReadFromItsOwnDatabase) {
    const TestIsland island;
    EXPECT_TRUE(DBActiveProduct::allActiveProducts().empty()) << "no such table";
    TestDatabases::createTable<DBActiveProduct>(Databases::legacy);
    TestDatabases::createTable<DBOldResource>(Databases::legacy);
    TestDatabases::createTable<DBUserInfo>(Databases::legacy);
    Databases::legacy.run("INSERT INTO active_products (active_productid, productid, c4) VALUES (4,2830,7)");
    Databases::legacy.run("INSERT INTO resources VALUES (2,'foods',900,0,'0','0','0','0','0')");
    Databases::legacy.run("INSERT INTO users VALUES (1,'old',5,6,7,1,12,0)");
    EXPECT_EQ(DBActiveProduct::allActiveProducts().at(0).c4, 7);
    EXPECT_EQ(DBOldResource::create(2).amount, 900);
    EXPECT_EQ(DBUserInfo::allOld().at(0).level, 12);
    EXPECT_EQ(DBUserInfo::create(1).level, 1);
}

TEST(ProductJointTest, ReadsPartsAndMovements) {
    const TestDatabases databases;
    Databases::saveTemplate.run(
        "CREATE TABLE product_joint (productid INTEGER, age TEXT, parts TEXT, animations TEXT, frames TEXT,"
        " distance TEXT, scale TEXT, c1 TEXT, c2 TEXT, c3 TEXT, c4 TEXT, c5 TEXT)");
    EXPECT_EQ(DBProductJoint::readJointData(2808, "a"), nullptr);
    Databases::saveTemplate.run(
        "INSERT INTO product_joint VALUES (2808,'a','-1 0.5 0 1 2 3 part 3 part ',"
        "'1 0 0 1 1 0 1 0 # 12 4.5 part 2 seq 7','24,30','0,60','0','150','0','0','0','0')");
    const auto saveTemplate = DBProductJoint::readJointData(2808, "a");
    ASSERT_TRUE(saveTemplate);
    ASSERT_EQ(saveTemplate->parts.size(), 2u) << "the empty part at the end is none";
    EXPECT_EQ(saveTemplate->parts[0].order, 3);
    EXPECT_EQ(saveTemplate->parts[0].anchorY, 0);
    EXPECT_EQ(saveTemplate->parts[1].parent, 3);
    EXPECT_EQ(saveTemplate->parts[1].anchorX, 0.5f);

    const auto animation = DBProductJoint::readAnimData(2808, "a");
    ASSERT_EQ(animation->sequences.size(), 2u);
    const ProductSequence& first = animation->sequences[0];
    EXPECT_EQ(first.lastFrame, 24);
    EXPECT_EQ(animation->sequences[1].distance, 60);
    ASSERT_EQ(first.tracks.size(), 2u);
    ASSERT_EQ(first.tracks[0].size(), 2u);
    EXPECT_EQ(first.tracks[0][1].time, 12);
    EXPECT_EQ(first.tracks[0][1].x, 4.5f);
    EXPECT_EQ(first.tracks[0][1].scaleX, 1);

    EXPECT_EQ(DBProductJoint::create(2808, "a").scaleInFights(), 100) << "0 is no size";
    EXPECT_EQ(DBProductJoint::create(2808, "a").drawnSize(), 150);
    EXPECT_EQ(DBProductJoint::create(2808, "b").drawnSize(), 100) << "nor is a missing row";

    Databases::saveTemplate.run("INSERT INTO product_joint (productid, age) VALUES (2809, 'a')");
    const std::weak_ptr idle = DBProductJoint::readAnimData(2809, "a");
    EXPECT_FALSE(idle.expired());
    for (int other = 1; other <= 100; ++other) DBProductJoint::create(other, "a");
    EXPECT_TRUE(idle.expired()) << "old rigs don't pile up";
    EXPECT_EQ(DBProductJoint::readAnimData(2808, "a"), animation) << "one in use stays";
}

}  // namespace
