// A compile-time text without start-up cost, usable on every thread. Converts to std::string and can be
// concatenated:
//
//     soundPath + "button.mp3"
#pragma once

#include <concepts>
#include <string>
#include <string_view>

class ConstantText : public std::string_view {
public:
    constexpr ConstantText(const char* text) : std::string_view(text) {}

    operator std::string() const { return std::string(data(), size()); }
    constexpr const char* c_str() const { return data(); }

    template <std::convertible_to<std::string_view> Text>
    friend std::string operator+(ConstantText left, const Text& right) {
        return join(left, right);
    }
    template <std::convertible_to<std::string_view> Text>
        requires(!std::same_as<Text, ConstantText>)
    friend std::string operator+(const Text& left, ConstantText right) {
        return join(left, right);
    }

private:
    static std::string join(std::string_view left, std::string_view right) {
        std::string joined;
        joined.reserve(left.size() + right.size());
        return joined.append(left).append(right);
    }
};
