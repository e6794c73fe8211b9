// Converts JSON to engine::Value, like property lists. Texts that are invalid or of the wrong type give
// an empty map or list; values that are nested too deeply become empty.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/Value.h"

class ValueMapFromJSON {
public:
    static engine::ValueMap getValueMapFromJsonString(const std::string& text);
    static engine::ValueMap getValueMapFromJsonFile(std::string_view path);
    static engine::ValueVector getValueVectorFromJsonFile(std::string_view path);
};
