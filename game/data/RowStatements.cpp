#include "game/data/RowStatements.h"

#include "engine/core/Log.h"

using engine::formatText;

namespace RowStatements {

std::string select(const char* table, const std::string& end) {
    return formatText("SELECT * FROM {} {}", {table, end});
}

std::string whereKey(const Columns& columns) {
    return formatText("WHERE {}=?", {columns.front()});
}

std::string insertWithKey(const char* table, const Columns& columns) {
    std::string names, marks;
    for (const std::string& column : columns) {
        names += names.empty() ? column : "," + column;
        marks += marks.empty() ? "?" : ",?";
    }
    return formatText("INSERT INTO {}({}) VALUES({})", {table, names, marks});
}

std::string insert(const char* table, const Columns& columns) {
    return insertWithKey(table, {columns.begin() + 1, columns.end()});
}

std::string update(const char* table, const Columns& columns) {
    std::string pairs;
    for (std::size_t i = 1; i < columns.size(); ++i) pairs += (i > 1 ? "," : "") + columns[i] + "=?";
    return formatText("UPDATE {} SET {} {}", {table, pairs, whereKey(columns)});
}

std::string remove(const char* table, const std::string& end) {
    return formatText("DELETE FROM {} {}", {table, end});
}

}  // namespace RowStatements
