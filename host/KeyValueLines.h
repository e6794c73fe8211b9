// Reads settings from plain text: one NAME = VALUE per line; lines that begin with "#" are comments.
#pragma once

#include <map>
#include <string>
#include <string_view>

namespace host {

using KeyValues = std::map<std::string, std::string, std::less<>>;

// Returns an empty map when the file doesn't exist.
KeyValues readKeyValueLines(std::string_view path);

}  // namespace host
