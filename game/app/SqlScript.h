// Updates of the save that come from the maker's server: texts with one SQL statement a line. A statement may read and
// write rows and create tables, nothing else, and never reaches the settings. One that fails or never ends is left out; the
// others count, unless the whole update takes more than three seconds.
#pragma once

#include <string>
#include <string_view>
#include <vector>

// False when the save has not taken the update.
bool executeSQLFromArray(std::vector<std::string> statements);
bool executeSQLFromText(std::string_view script);
bool executeSQLFromFile(const std::string& path);
