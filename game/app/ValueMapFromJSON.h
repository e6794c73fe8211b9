// JSON as the engine's values, the same that property lists give. A text that is broken, nested too deeply or not of the
// kind that is asked for gives an empty map or list.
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
