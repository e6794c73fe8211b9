// What every row class can do, derived from its TABLE (see Table.h).
//
// A row is a plain copy of one line of a table; it follows no later change. A line that doesn't exist reads as
// the defaults, numbers 0 and texts "0", and is known by its key 0.
// SaveRow is for tables of the player's save: each operation runs its statement at once.
// DesignRow is for tables of the game: read once, then looked up without the database.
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

    // A row class hides this one when its table has other defaults.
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
                static const std::vector<int> limits = RowStatements::limitsOfSaved(columns());
                value = RowStatements::within(limits[column], value);
            }
            ++column;
        });
        self().afterReading();
    }
    // A row class hides this one when the game doesn't take a value as the table has it, prices for example.
    void afterReading() {}

    // The values in the order of the columns, joined by ",".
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

    // The columns in order, the key first.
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
    // Every row that the end of the statement ("WHERE screenid=?") selects.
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

    // Every row, or the first one, that the end of the statement ("WHERE screenid=?") selects.
    template <class... Values>
    static std::vector<Self> select(const std::string& end, const Values&... values) {
        return Row<Self>::selectFrom(Self::database(), end, values...);
    }
    template <class... Values>
    static Self first(const std::string& end, const Values&... values) {
        auto rows = select(end + " LIMIT 1", values...);
        return rows.empty() ? Self::create() : std::move(rows.front());
    }

    // Returns the new key, which the row takes over; 0 when nothing was inserted.
    int insertIntoDatabase() {
        static const std::string sql = RowStatements::insert(Self::tableName, Row<Self>::columns());
        Statement statement(Self::database(), sql);
        bindColumns(statement, 1);
        this->self().setPrimaryKey(statement.insert());
        return this->self().primaryKey();
    }
    // Keeps the key that the row has. False when it is taken.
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

    // The rows in a save with the tables of OldSave.h, while it is taken over.
    static std::vector<Self> allOld() { return Row<Self>::selectFrom(Databases::legacy, ""); }
    // The rows of the packaged save, which a new one begins with.
    static std::vector<Self> allPackaged() { return Row<Self>::selectFrom(Databases::joint, ""); }

    // Where the table is. Only the tables of OldSave.h hide this one.
    static Database& database() { return Databases::save; }

private:
    void bindColumns(Statement& statement, int from) const {
        int column = 0;
        Self::eachColumn(this->self(), [&](const char*, const auto& value) {
            if (column++ >= from) statement.bind(value);
        });
    }
};

// A list made from a database, and made anew when another file was opened. Any thread may ask for it first. An empty
// list is made again at the next call: the database may not have been open yet.
template <class List>
class DatabaseCache {
public:
    explicit DatabaseCache(const Database& source) : database(source) {}

    template <class Make>
    const List& get(Make make) {
        const auto held = database.hold();
        if (list.empty() || opening != database.opening()) {
            opening = database.opening();
            list = make();
        }
        return list;
    }

private:
    const Database& database;
    int opening = 0;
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
    // The whole table. The rows stay where they are for the whole run.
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

    // A row class hides this one when its list has an order of its own: "ORDER BY level".
    static constexpr const char* order = "";
};
