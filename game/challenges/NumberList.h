// Parses lists of whole numbers, as used in challenges' rows and timers.
#pragma once

#include <string_view>
#include <vector>

#include "engine/core/Numbers.h"
#include "game/app/Texts.h"

inline std::vector<int> numberList(std::string_view text, std::string_view separators = ",") {
    std::vector<int> numbers;
    for (const std::string& part : componentsSeparatedByString(text, separators))
        numbers.push_back(engine::toInt(part));
    return numbers;
}

inline std::string twoDigits(int number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}
