// A value of any type that property lists, JSON documents and settings can hold, converted when read. Copied
// by value; a copy is cheap, because its lists and maps are immutable. To change a list or map, copy it with
// asVector or asMap, modify the copy and create a new value from it.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace engine {

class Value;
using ValueVector = std::vector<Value>;
using ValueMap = std::map<std::string, Value, std::less<>>;

class Value {
public:
    Value() = default;
    Value(bool flag) : content(flag) {}
    Value(int number) : content(number) {}
    Value(double number) : content(number) {}
    Value(const char* text) : content(std::string(text)) {}
    Value(std::string text) : content(std::move(text)) {}
    Value(ValueVector values);
    Value(ValueMap values);

    bool isEmpty() const { return std::holds_alternative<std::monostate>(content); }
    bool isBool() const { return std::holds_alternative<bool>(content); }
    bool isInt() const { return std::holds_alternative<int>(content); }
    bool isDouble() const { return std::holds_alternative<double>(content); }
    bool isText() const { return std::holds_alternative<std::string>(content); }
    bool isVector() const { return std::holds_alternative<SharedVector>(content); }
    bool isMap() const { return std::holds_alternative<SharedMap>(content); }

    // Numbers and texts convert into each other. As a flag, a text is true if it is "true", "yes" or a number
    // other than 0. Values that can't be converted give false, 0, or an empty text, list or map.
    bool asBool() const;
    int asInt() const;
    float asFloat() const { return static_cast<float>(asDouble()); }
    double asDouble() const;
    std::string asText() const;
    const ValueVector& asVector() const;
    const ValueMap& asMap() const;

    // The entry of a map or list, an empty value when there is none:
    // list["frames"]["egg.png"]["frame"].asText()
    const Value& operator[](std::string_view key) const;
    const Value& operator[](std::size_t index) const;
    const Value& operator[](const char* key) const { return (*this)[std::string_view(key)]; }
    const Value& operator[](int index) const { return (*this)[static_cast<std::size_t>(index)]; }

    bool operator==(const Value& other) const;

private:
    using SharedVector = std::shared_ptr<const ValueVector>;
    using SharedMap = std::shared_ptr<const ValueMap>;
    std::variant<std::monostate, bool, int, double, std::string, SharedVector, SharedMap> content;
};

}  // namespace engine
