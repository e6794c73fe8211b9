// Reads and writes property lists (XML): dictionaries, arrays, texts, numbers and flags as one Value.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace engine {

namespace PropertyList {

// Cached until the file changes, so it may be called for every look-up, from any thread. A missing or broken
// file gives an empty map and is logged once.
Value read(std::string_view path);

bool write(std::string_view path, const Value& value);

// The same for texts; parse returns an empty value for anything but a property list.
Value parse(std::string_view text);
std::string textOf(const Value& value);

}  // namespace PropertyList

}  // namespace engine
