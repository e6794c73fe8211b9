// Builds the SQL statements of row classes. Values are always bound, never part of the text.
#pragma once

#include <string>
#include <vector>

namespace RowStatements {

using Columns = std::vector<std::string>;  // the first is the key

std::string select(const char* table, const std::string& end);
std::string whereKey(const Columns& columns);
std::string insertWithKey(const char* table, const Columns& columns);
std::string insert(const char* table, const Columns& columns);
std::string update(const char* table, const Columns& columns);
std::string remove(const char* table, const std::string& end);

// The limit for each column, because a save may contain any number: cells, levels and counters that are used
// in calculations are limited to values far beyond normal play. 0 means no limit.
std::vector<int> limitsOfSaved(const Columns& columns);
int within(int limit, int value);

}  // namespace RowStatements
