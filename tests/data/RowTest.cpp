#include "game/data/Row.h"

#include <gtest/gtest.h>

#include <sqlite3.h>

#include <fstream>
#include <sstream>
#include <thread>

#include "game/data/DBActiveDecor.h"
#include "game/data/DBDailyInfo.h"
#include "game/data/DBDailyTaskInfo.h"
#include "game/data/DBDecorInfo.h"
#include "game/data/DBElementFactor.h"
#include "game/data/DBFarmInfo.h"
#include "game/data/DBFighterEvolve.h"
#include "game/data/DBFighterInfo.h"
#include "game/data/DBFighterUpdate.h"
#include "game/data/DBInAppEvent.h"
#include "game/data/DBLevelInfo.h"
#include "game/data/DBMyColored.h"
#include "game/data/DBMyDaily.h"
#include "game/data/DBMyDailyTask.h"
#include "game/data/DBMyFarm.h"
#include "game/data/DBMyFighter.h"
#include "game/data/DBMyProduct.h"
#include "game/data/DBMyProductsLand.h"
#include "game/data/DBPaintNumbersInfo.h"
#include "game/data/DBProductInfo.h"
#include "game/data/DBProductJoint.h"
#include "game/data/DBProductsLandInfo.h"
#include "game/data/DBResourceInfo.h"
#include "game/data/DBScreenInfo.h"
#include "game/data/DBSkillInfo.h"
#include "game/data/DBUserEvents.h"
#include "game/data/DBUserInfo.h"
#include "tests/data/TestDatabases.h"

namespace {

// Fills each column with a different value: numbers from `start` on, and texts that need escaping in SQL.
// Prices stay valid.
template <class Row>
Row filled(int start) {
    struct {
        int number;
        void operator()(const char*, int& value) { value = number++; }
        void operator()(const char*, double& value) { value = number++ + 0.5; }
        void operator()(const std::string& name, std::string& value) {
            const std::string text = std::to_string(number++);
            value = name.starts_with("price") ? "3," + text : "it's \"" + text + "\"; -- ,";
        }
    } fill{start};
    Row row;
    Row::eachColumn(row, fill);
    return row;
}

template <class Row>
class SaveRowTest : public testing::Test {
    TestDatabases databases;
};
using SaveRows =
    testing::Types<DBActiveDecor, DBInAppEvent, DBMyColored, DBMyDaily, DBMyDailyTask, DBMyFarm, DBMyFighter,
                   DBMyProduct, DBMyProductsLand, DBResourceInfo, DBScreenInfo, DBUserEvents, DBUserInfo>;
TYPED_TEST_SUITE(SaveRowTest, SaveRows);

TYPED_TEST(SaveRowTest, RoundTrips) {
    TestDatabases::createTable<TypeParam>(Databases::save);
    auto row = filled<TypeParam>(10);
    ASSERT_EQ(row.insertIntoDatabase(), 1);
    EXPECT_EQ(row.primaryKey(), 1);
    EXPECT_EQ(TypeParam::create(1).csvOfMyValues(), row.csvOfMyValues());

    auto other = filled<TypeParam>(50);
    EXPECT_TRUE(other.insertIntoDatabaseWithPk());
    EXPECT_FALSE(other.insertIntoDatabaseWithPk()) << "the key is taken";
    row = filled<TypeParam>(100);
    row.setPrimaryKey(1);
    EXPECT_TRUE(static_cast<const SaveRow<TypeParam>&>(row).updateDatabase());
    EXPECT_EQ(TypeParam::create(1).csvOfMyValues(), row.csvOfMyValues());
    EXPECT_EQ(TypeParam::create(50).csvOfMyValues(), other.csvOfMyValues());

    EXPECT_TRUE(SaveRow<TypeParam>::deleteDatabase(1));
    EXPECT_EQ(TypeParam::create(1).csvOfMyValues(), TypeParam::create().csvOfMyValues());
    EXPECT_EQ(TypeParam::create(1).primaryKey(), 0);
    EXPECT_EQ(TypeParam::select("").size(), 1u);
}

template <class Row>
class DesignRowTest : public testing::Test {
    TestDatabases databases;
};
using DesignRows = testing::Types<DBDailyInfo, DBDailyTaskInfo, DBDecorInfo, DBElementFactor, DBFarmInfo,
                                  DBFighterEvolve, DBFighterInfo, DBFighterUpdate, DBLevelInfo, DBProductInfo,
                                  DBProductsLandInfo, DBSkillInfo>;
TYPED_TEST_SUITE(DesignRowTest, DesignRows);

TYPED_TEST(DesignRowTest, IsReadOnceAndFoundByKey) {
    EXPECT_TRUE(TypeParam::all().empty()) << "no table yet";
    TestDatabases::createTable<TypeParam>(Databases::design);
    const auto row = filled<TypeParam>(7);
    for (const auto& each : {row, filled<TypeParam>(60)}) {
        Statement statement(Databases::design,
                            RowStatements::insertWithKey(TypeParam::tableName, TypeParam::columns()));
        TypeParam::eachColumn(each, [&](const char*, const auto& value) { statement.bind(value); });
        ASSERT_TRUE(statement.run());
    }
    EXPECT_EQ(TypeParam::create(7).csvOfMyValues(), row.csvOfMyValues());
    EXPECT_EQ(TypeParam::all().size(), 2u);
    Databases::design.run(RowStatements::remove(TypeParam::tableName, ""));
    EXPECT_EQ(TypeParam::create(60).primaryKey(), 60) << "later look-ups need no database";
    EXPECT_EQ(TypeParam::find(8), nullptr);
    EXPECT_EQ(TypeParam::create(8).csvOfMyValues(), TypeParam::create().csvOfMyValues());

    Databases::design.open(":memory:", Database::Use::save);
    EXPECT_TRUE(TypeParam::all().empty()) << "another database has other rows";
}

TEST(ColouringRows, APictureIsFoundByItsIdAndANewFieldIsInserted) {
    const TestDatabases databases;
    TestDatabases::createTable<DBPaintNumbersInfo>(Databases::design);
    TestDatabases::createTable<DBMyColored>(Databases::save);
    Databases::design.run(
        "INSERT INTO paintnumbers_info (display_order, paintnumbers_id) VALUES (1, 2), (2, 1)");
    EXPECT_EQ(DBPaintNumbersInfo::create(1).display_order, 2);
    auto field = DBMyColored::create();
    EXPECT_TRUE(field.updateDatabase() && field.updateDatabase());
    EXPECT_EQ(DBMyColored::select("").size(), 1u);
}

// The columns of a row class as the schema would list them.
template <class Row>
std::string declaredColumns() {
    struct {
        std::string list;
        void operator()(const std::string& name, int) { list += name + " INTEGER,"; }
        void operator()(const std::string& name, double) { list += name + " REAL,"; }
        void operator()(const std::string& name, const std::string&) { list += name + " TEXT,"; }
    } columns;
    Row row;
    Row::eachColumn(row, columns);
    return columns.list;
}

// Compares row classes with a schema. The order matters, because columns are read by position.
template <class... Rows>
void expectSchema(const std::string& file) {
    std::ostringstream script;
    script << std::ifstream(SOURCE_ROOT "assets/data/" + file).rdbuf();
    sqlite3* schema = nullptr;
    sqlite3_open(":memory:", &schema);
    ASSERT_EQ(sqlite3_exec(schema, script.str().c_str(), nullptr, nullptr, nullptr), SQLITE_OK) << file;
    const auto columnsOf = [schema](const std::string& table) {
        std::string list;
        const auto append = [](void* target, int, char** values, char**) {
            *static_cast<std::string*>(target) += std::string(values[1]) + " " + values[2] + ",";
            return 0;
        };
        sqlite3_exec(schema, ("PRAGMA table_info(" + table + ")").c_str(), append, &list, nullptr);
        return list;
    };
    const auto compare = [&file](const std::string& stated, const std::string& stored) {
        EXPECT_EQ(stated, stored) << "the row class and assets/data/" << file << " differ";
    };
    (compare(declaredColumns<Rows>(), columnsOf(Rows::tableName)), ...);
    sqlite3_close(schema);
}

TEST(RowTest, ColumnsMatchTheSchemas) {
    expectSchema<DBActiveDecor, DBInAppEvent, DBMyColored, DBMyDaily, DBMyDailyTask, DBMyFighter, DBMyProduct,
                 DBMyProductsLand, DBProductJoint, DBResourceInfo, DBScreenInfo, DBUserEvents, DBUserInfo>(
        "save-schema.sql");
    expectSchema<DBDailyInfo, DBDailyTaskInfo, DBDecorInfo, DBElementFactor, DBFarmInfo, DBFighterEvolve,
                 DBFighterInfo, DBFighterUpdate, DBLevelInfo, DBPaintNumbersInfo, DBProductInfo,
                 DBProductsLandInfo, DBSkillInfo>("design-schema.sql");
}

TEST(RowTest, TwoThreadsMayAskFirst) {
    const TestDatabases databases;
    TestDatabases::createTable<DBLevelInfo>(Databases::design);
    for (int level = 1; level <= 100; ++level)
        Databases::design.run("INSERT INTO levels (levelid, experience) VALUES (?,?)", level, 10 * level);
    int sums[2] = {};
    const auto add = [&sums](int thread) {
        for (int level = 1; level <= 100; ++level) sums[thread] += DBLevelInfo::create(level).experience;
    };
    std::thread other(add, 1);
    add(0);
    other.join();
    EXPECT_EQ(sums[0], 50500);
    EXPECT_EQ(sums[1], 50500);
}

TEST(RowTest, MissingRowsReadAsTheirDefaults) {
    const TestDatabases databases;
    EXPECT_EQ(DBMyFarm::create(5).csvOfMyValues(), "0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0,0");
    EXPECT_EQ(DBUserInfo::create(5).UDID, "NoDeviceId");
    EXPECT_EQ(DBScreenInfo::create(5).name, "");
    EXPECT_EQ(DBDecorInfo::create(5).category, "No Cat");
    EXPECT_EQ(DBDecorInfo::create(5).name, "NO Name");
    EXPECT_EQ(DBSkillInfo::create(5).skill_name, "");
    EXPECT_EQ(DBElementFactor::create(1, 2).factor, 1.0);
    auto row = DBMyFarm::create();
    EXPECT_EQ(row.insertIntoDatabase(), 0) << "no table";
}

}  // namespace
