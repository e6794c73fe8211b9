// Runs updates of the save from our server: texts with one SQL statement per line. Statements may read and
// write rows and create tables, nothing else, and never access the settings. Statements that fail or don't
// end are skipped; the others are applied, unless the whole update takes more than three seconds.
#pragma once

#include <string>
#include <string_view>
#include <vector>

// False when the update is too long, takes too long or can't be saved.
bool executeSQLFromArray(std::vector<std::string> statements);
bool executeSQLFromText(std::string_view script);
bool executeSQLFromFile(const std::string& path);
