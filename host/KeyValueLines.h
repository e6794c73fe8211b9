// Reads settings from plain text: one KEY = VALUE per line. Lines without "=" and lines that begin with
// "#" are ignored.
#pragma once

#include <map>
#include <string>
#include <string_view>

namespace host {

using KeyValues = std::map<std::string, std::string, std::less<>>;

// Returns an empty map when the file doesn't exist.
KeyValues readKeyValueLines(std::string_view path);

}  // namespace host
