// Numbers joined by "-", the format of stored breedings, fusions and recipe items. Time stamps are written
// unsigned, so that records stay valid after 2038.
#pragma once

#include <cstdint>
#include <cstdlib>
#include <string>
#include <vector>

#include "game/app/Texts.h"

namespace NumberRecord {

inline std::vector<int> read(std::string_view text) {
    std::vector<int> numbers;
    for (const std::string& part : componentsSeparatedByString(text, "-"))
        numbers.push_back(static_cast<int>(std::strtoll(part.c_str(), nullptr, 10)));
    return numbers;
}

inline std::string write(const std::vector<int>& numbers) {
    std::string text;
    for (const int number : numbers)
        text += (text.empty() ? "" : "-") + std::to_string(static_cast<std::uint32_t>(number));
    return text;
}

}  // namespace NumberRecord
