// The common functions of all row classes, generated from their TABLE (see Table.h).
//
// A row object is a plain copy of a table's row and isn't updated by later changes. A missing row reads as
// defaults (numbers 0, texts "0") and can be recognised by its key 0. SaveRow is for tables of the player's
// save: each operation runs its statement at once. DesignRow is for the game's own tables: read once, then
// looked up in memory.
#pragma once

#include <string>
#include <type_traits>
#include <unordered_map>
#include <vector>

#include "game/data/Databases.h"
#include "game/data/RowStatements.h"
#include "game/data/Table.h"

template <class Self>
class Row {
public:
    // A new row with the defaults, to be filled and inserted.
    static Self create() {
        Self row;
        row.setDefaultValue();
        return row;
    }

    // A row class hides this function when its table has other defaults.
    void setDefaultValue() {
        struct {
            void operator()(const char*, int& value) { value = 0; }
            void operator()(const char*, double& value) { value = 0; }
            void operator()(const char*, std::string& value) { value = "0"; }
        } clear;
        Self::eachColumn(self(), clear);
    }

    void getDataFromStatement(const Statement& statement) {
        int column = 0;
        Self::eachColumn(self(), [&](const char*, auto& value) {
            statement.read(column, value);
            if constexpr (std::is_same_v<decltype(value), int&> && requires { Self::database(); }) {
                static const std::vector<int> limits = RowStatements::columnLimits(columns());
                value = RowStatements::limited(value, limits[column]);
            }
            ++column;
        });
        self().afterReading();
    }
    // A row class hides this function to adjust values after reading, for example prices.
    void afterReading() {}

    // The values in column order, joined by ",".
    std::string csvOfMyValues() const {
        struct {
            std::string list;
            void operator()(const char*, int value) { list += std::to_string(value) + ","; }
            void operator()(const char*, double value) { list += std::to_string(value) + ","; }
            void operator()(const char*, const std::string& value) { list += value + ","; }
        } values;
        Self::eachColumn(self(), values);
        values.list.pop_back();
        return values.list;
    }

    // The columns' names in order; the first is the key.
    static const std::vector<std::string>& columns() {
        static const std::vector<std::string> names = [] {
            std::vector<std::string> list;
            Self row;
            Self::eachColumn(row, [&](const char* name, const auto&) { list.emplace_back(name); });
            return list;
        }();
        return names;
    }

protected:
    // All rows that match `end`, the end of the SQL statement, such as "WHERE screenid=?".
    template <class... Values>
    static std::vector<Self> selectFrom(Database& database, const std::string& end, const Values&... values) {
        std::vector<Self> rows;
        Statement statement(database, RowStatements::select(Self::tableName, end));
        (statement.bind(values), ...);
        while (statement.next()) rows.emplace_back().getDataFromStatement(statement);
        return rows;
    }

    Self& self() { return static_cast<Self&>(*this); }
    const Self& self() const { return static_cast<const Self&>(*this); }
};

template <class Self>
class SaveRow : public Row<Self> {
public:
    using Row<Self>::create;
    static Self create(int key) { return first(RowStatements::whereKey(Row<Self>::columns()), key); }

    // All rows, or the first one, that match `end`, the end of the SQL statement, such as "WHERE screenid=?".
    template <class... Values>
    static std::vector<Self> select(const std::string& end, const Values&... values) {
        return Row<Self>::selectFrom(Self::database(), end, values...);
    }
    template <class... Values>
    static Self first(const std::string& end, const Values&... values) {
        auto rows = select(end + " LIMIT 1", values...);
        return rows.empty() ? Self::create() : std::move(rows.front());
    }

    // Returns the new key and stores it in the row; 0 on failure.
    int insertIntoDatabase() {
        static const std::string sql = RowStatements::insert(Self::tableName, Row<Self>::columns());
        Statement statement(Self::database(), sql);
        bindColumns(statement, 1);
        this->self().setPrimaryKey(statement.insert());
        return this->self().primaryKey();
    }
    // Inserts with the row's own key. False when the key is taken.
    bool insertIntoDatabaseWithPk() const {
        static const std::string sql = RowStatements::insertWithKey(Self::tableName, Row<Self>::columns());
        Statement statement(Self::database(), sql);
        bindColumns(statement, 0);
        return statement.run();
    }
    // Writes the whole row.
    bool updateDatabase() const {
        static const std::string sql = RowStatements::update(Self::tableName, Row<Self>::columns());
        Statement statement(Self::database(), sql);
        bindColumns(statement, 1);
        return statement.bind(this->self().primaryKey()).run();
    }
    static bool deleteDatabase(int key) {
        return Self::database().run(
            RowStatements::remove(Self::tableName, RowStatements::whereKey(Row<Self>::columns())), key);
    }
    static bool deleteAllDatabase() {
        return Self::database().run(RowStatements::remove(Self::tableName, ""));
    }

    // The rows of a save in the format of OldSave.h, while it is migrated.
    static std::vector<Self> allOld() { return Row<Self>::selectFrom(Databases::legacy, ""); }
    // The rows of the packaged save, from which new saves are made.
    static std::vector<Self> allPackaged() { return Row<Self>::selectFrom(Databases::saveTemplate, ""); }

    // The table's database. Only the tables of OldSave.h hide this function.
    static Database& database() { return Databases::save; }

private:
    void bindColumns(Statement& statement, int from) const {
        int column = 0;
        Self::eachColumn(this->self(), [&](const char*, const auto& value) {
            if (column++ >= from) statement.bind(value);
        });
    }
};

// A list that is read from a database once, and again after the database was reopened. Thread-safe. An empty
// list is read again at the next call, because the database may not have been open yet.
template <class List>
class DatabaseCache {
public:
    explicit DatabaseCache(const Database& source) : database(source) {}

    template <class Make>
    const List& get(Make make) {
        const auto held = database.lock();
        if (list.empty() || timesOpened != database.timesOpened()) {
            timesOpened = database.timesOpened();
            list = make();
        }
        return list;
    }

private:
    const Database& database;
    int timesOpened = 0;
    List list;
};

template <class Self>
class DesignRow : public Row<Self> {
public:
    using Row<Self>::create;
    static Self create(int key) {
        const Self* row = find(key);
        return row ? *row : Self::create();
    }
    // Null when there is no such row.
    static const Self* find(int key) {
        static DatabaseCache<std::unordered_map<int, const Self*>> cache(Databases::design);
        const auto& rows = all();
        const auto& index = cache.get([&rows] {
            std::unordered_map<int, const Self*> result;
            for (const Self& row : rows) result.emplace(row.primaryKey(), &row);
            return result;
        });
        const auto found = index.find(key);
        return found == index.end() ? nullptr : found->second;
    }
    // The whole table. It is read only once, so references to its rows stay valid for the whole run.
    static const std::vector<Self>& all() {
        static DatabaseCache<std::vector<Self>> cache(Databases::design);
        return cache.get([] { return Row<Self>::selectFrom(Databases::design, Self::order); });
    }
    template <class Test>
    static std::vector<Self> allWhere(Test test) {
        std::vector<Self> result;
        for (const Self& row : all())
            if (test(row)) result.push_back(row);
        return result;
    }

    // A row class hides this constant to sort its list: "ORDER BY level".
    static constexpr const char* order = "";
};
