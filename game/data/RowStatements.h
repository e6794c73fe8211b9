// Builds the SQL statements of row classes. Values are always bound, never part of the text.
#pragma once

#include <string>
#include <vector>

namespace RowStatements {

using Columns = std::vector<std::string>;  // the first is the key

// `end` is the end of the statement, such as "WHERE screenid=?".
std::string select(const char* table, const std::string& end);
std::string whereKey(const Columns& columns);
std::string insertWithKey(const char* table, const Columns& columns);
std::string insert(const char* table, const Columns& columns);
std::string update(const char* table, const Columns& columns);
std::string remove(const char* table, const std::string& end);

// The largest allowed number for each column; 0 for no limit. A damaged save may contain any number, so
// cells, levels and counters that are used in calculations are limited to values far beyond normal play.
std::vector<int> columnLimits(const Columns& columns);
int limited(int value, int limit);

}  // namespace RowStatements
