// Stores the cells of a board as one text in the settings, with two numbers for each: "7_0,12_0,3_2".
#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/Texts.h"

struct StoredPairs {
    using List = std::vector<std::pair<int, int>>;

    std::string_view key;
    std::string_view numberSeparator = "_", pairSeparator = ",";

    // Skips invalid entries, so "0" and "NULL" are empty lists.
    List get() const {
        List pairs;
        for (const std::string& entry :
             componentsSeparatedByString(engine::Settings::getText(key), pairSeparator))
            if (const auto parts = componentsSeparatedByString(entry, numberSeparator); parts.size() == 2)
                pairs.emplace_back(engine::toInt(parts[0]), engine::toInt(parts[1]));
        return pairs;
    }

    void set(const List& pairs) const {
        std::string text;
        for (const auto& [first, second] : pairs) {
            if (!text.empty()) text += pairSeparator;
            text.append(std::to_string(first)).append(numberSeparator).append(std::to_string(second));
        }
        engine::Settings::setText(key, text);
    }
};
