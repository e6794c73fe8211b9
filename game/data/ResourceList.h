// Resources with their amounts, in order: a price or a reward. Can be created from numbers or from the text
// of a table:
//
//     Trade::grant("1,500;3,10");                    // 500 coins and 10 gems
//     isWithinReach(level, {ResourceId::bucks, 20});
//
// Only this class reads and writes such texts.
#pragma once

#include <concepts>
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

class ResourceList : public std::vector<std::pair<int, int>> {
public:
    ResourceList() = default;
    ResourceList(int resource, int amount) : vector{{resource, amount}} {}
    ResourceList(std::initializer_list<value_type> pairs) : vector(pairs) {}
    template <std::convertible_to<std::string_view> Text>
    ResourceList(const Text& text) : ResourceList(read(text)) {}

    bool operator==(const ResourceList&) const = default;
    ResourceList& operator+=(const ResourceList& more);
    std::string text() const;

private:
    static ResourceList read(std::string_view text);
};
