// TABLE declares a table: its name and its columns in the database's order.
//
//     class DBScreenInfo : public SaveRow<DBScreenInfo> {
//     public:
//         TABLE(screens,
//               integer(screenid),  // the first column is the key
//               text(name), ...)
//
// Each column becomes a member with the same spelling as in SQL; reading, defaults, inserting and updating
// are generated from the same list (Row.h). Types are `integer`, `text` and `real`.
#pragma once

#include <string>

#define TABLE(table, keyColumn, ...)                                  \
    static constexpr const char* tableName = #table;                  \
    TABLE_EACH(TABLE_MEMBER, keyColumn __VA_OPT__(, ) __VA_ARGS__)    \
    int primaryKey() const {                                          \
        return TABLE_NAME(keyColumn);                                 \
    }                                                                 \
    void setPrimaryKey(int value) {                                   \
        TABLE_NAME(keyColumn) = value;                                \
    }                                                                 \
    /* Calls visit(name, member) for each column in order. */         \
    template <class AnyRow, class Visitor>                            \
    static void eachColumn(AnyRow& row, Visitor&& visit) {            \
        TABLE_EACH(TABLE_VISIT, keyColumn __VA_OPT__(, ) __VA_ARGS__) \
    }

#define TABLE_MEMBER(column) TABLE_MEMBER_##column
#define TABLE_MEMBER_integer(name) int name = 0;
#define TABLE_MEMBER_real(name) double name = 0;
#define TABLE_MEMBER_text(name) std::string name;

#define TABLE_NAME(column) TABLE_NAME_##column
#define TABLE_NAME_integer(name) name
#define TABLE_NAME_real(name) name
#define TABLE_NAME_text(name) name

#define TABLE_VISIT(column) visit(TABLE_TEXT(TABLE_NAME(column)), row.TABLE_NAME(column));
#define TABLE_TEXT(name) TABLE_TEXT_OF(name)
#define TABLE_TEXT_OF(name) #name

// Applies a macro to each of up to 64 arguments: each rescan expands one more.
#define TABLE_EACH(macro, ...) __VA_OPT__(TABLE_PASSES(TABLE_NEXT(macro, __VA_ARGS__)))
#define TABLE_NEXT(macro, first, ...) macro(first) __VA_OPT__(TABLE_AGAIN TABLE_BRACKETS(macro, __VA_ARGS__))
#define TABLE_AGAIN() TABLE_NEXT
#define TABLE_BRACKETS ()
#define TABLE_PASSES(...) TABLE_PASSES16(TABLE_PASSES16(TABLE_PASSES16(TABLE_PASSES16(__VA_ARGS__))))
#define TABLE_PASSES16(...) TABLE_PASSES4(TABLE_PASSES4(TABLE_PASSES4(TABLE_PASSES4(__VA_ARGS__))))
#define TABLE_PASSES4(...) TABLE_PASS(TABLE_PASS(TABLE_PASS(TABLE_PASS(__VA_ARGS__))))
#define TABLE_PASS(...) __VA_ARGS__
