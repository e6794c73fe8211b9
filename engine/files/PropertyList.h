// Property lists (XML): dictionaries, arrays, texts, numbers and flags as one Value.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace engine {

namespace PropertyList {

// Parsed once and kept until the file changes, so look-ups may read the list again each time. Any thread.
// A missing or broken file gives an empty map and is logged once.
Value read(std::string_view path);

bool write(std::string_view path, const Value& value);

// On texts; parse gives an empty value for what is no property list.
Value parse(std::string_view text);
std::string textOf(const Value& value);

}  // namespace PropertyList

}  // namespace engine
