#include "game/data/RowStatements.h"

#include <algorithm>
#include <map>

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

std::vector<int> columnLimits(const Columns& columns) {
    constexpr int small = 10'000, large = 1'000'000'000;
    static const std::map<std::string, int> limits = {{"tilex", small},         {"tiley", small},
                                                      {"level", small},         {"my_level", small},
                                                      {"land_level", small},    {"fighter_level", small},
                                                      {"my_tier", small},       {"active_screenid", small},
                                                      {"roadID", small},        {"zindex", large},
                                                      {"experience", large},    {"coins", large},
                                                      {"bucks", large},         {"goal_current_step", large},
                                                      {"task_complete", large}, {"number_of_play", large},
                                                      {"number_of_win", large}};
    std::vector<int> result;
    for (const std::string& column : columns)
        result.push_back(limits.contains(column) ? limits.at(column) : 0);
    return result;
}

int limited(int value, int limit) {
    return limit == 0 ? value : std::clamp(value, -limit, limit);
}

}  // namespace RowStatements
