// Reads and writes property lists (XML): dictionaries, arrays, texts, numbers and flags as one Value.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace engine {

namespace PropertyList {

// Caches the content until the file changes, so it may be called for every look-up. Callable from any thread.
// Returns an empty map for a missing or broken file, which is logged once.
Value read(std::string_view path);

bool write(std::string_view path, const Value& value);

// Convert between the XML text and its value. parse returns an empty value if the text isn't a property list.
Value parse(std::string_view text);
std::string textOf(const Value& value);

}  // namespace PropertyList

}  // namespace engine
