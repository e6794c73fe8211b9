// The texts of the statements that row classes run. Values are always bound, never part of the text.
#pragma once

#include <string>
#include <vector>

namespace RowStatements {

using Columns = std::vector<std::string>;  // the key first

std::string select(const char* table, const std::string& end);
std::string whereKey(const Columns& columns);
std::string insertWithKey(const char* table, const Columns& columns);
std::string insert(const char* table, const Columns& columns);
std::string update(const char* table, const Columns& columns);
std::string remove(const char* table, const std::string& end);

// A save can hold any number. Cells, levels and counters that the game computes with are read within a limit, far beyond
// what play reaches; 0 stands for none.
std::vector<int> limitsOfSaved(const Columns& columns);
int within(int limit, int value);

}  // namespace RowStatements
