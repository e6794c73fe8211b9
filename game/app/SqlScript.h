// Updates of the save that come from the maker's server: texts with one SQL statement a line. A statement may read and
// write rows and create tables, nothing else, and never reaches the settings. One that fails is left out; the others count.
#pragma once

#include <string>
#include <string_view>
#include <vector>

void executeSQLFromArray(const std::vector<std::string>& statements);
void executeSQLFromText(std::string_view script);
void executeSQLFromFile(const std::string& path);
