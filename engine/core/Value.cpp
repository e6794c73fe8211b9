#include "engine/core/Value.h"

#include <algorithm>
#include <limits>

#include "engine/core/Numbers.h"

namespace engine {
namespace {

const Value emptyValue;
const ValueVector emptyVector;
const ValueMap emptyMap;

}  // namespace

Value::Value(ValueVector values) : content(std::make_shared<const ValueVector>(std::move(values))) {}
Value::Value(ValueMap values) : content(std::make_shared<const ValueMap>(std::move(values))) {}

bool Value::asBool() const {
    if (const auto* text = std::get_if<std::string>(&content)) {
        return *text == "true" || *text == "yes" || toDouble(*text) != 0;
    }
    return asDouble() != 0;
}

int Value::asInt() const {
    if (const auto* number = std::get_if<int>(&content)) return *number;
    if (const auto* text = std::get_if<std::string>(&content)) return toInt(*text);
    const double number = asDouble();
    if (number != number) return 0;
    return static_cast<int>(
        std::clamp<double>(number, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

double Value::asDouble() const {
    if (const auto* flag = std::get_if<bool>(&content)) return *flag ? 1 : 0;
    if (const auto* number = std::get_if<int>(&content)) return *number;
    if (const auto* number = std::get_if<double>(&content)) return *number;
    if (const auto* text = std::get_if<std::string>(&content)) return toDouble(*text);
    return 0;
}

std::string Value::asText() const {
    if (const auto* text = std::get_if<std::string>(&content)) return *text;
    if (const auto* flag = std::get_if<bool>(&content)) return *flag ? "true" : "false";
    if (isInt() || isDouble()) return numberText(asDouble());
    return {};
}

const ValueVector& Value::asVector() const {
    const auto* values = std::get_if<SharedVector>(&content);
    return values ? **values : emptyVector;
}

const ValueMap& Value::asMap() const {
    const auto* values = std::get_if<SharedMap>(&content);
    return values ? **values : emptyMap;
}

const Value& Value::operator[](std::string_view key) const {
    const ValueMap& values = asMap();
    const auto found = values.find(key);
    return found == values.end() ? emptyValue : found->second;
}

const Value& Value::operator[](std::size_t index) const {
    const ValueVector& values = asVector();
    return index < values.size() ? values[index] : emptyValue;
}

bool Value::operator==(const Value& other) const {
    if (content.index() != other.content.index()) return false;
    if (isVector()) return asVector() == other.asVector();
    if (isMap()) return asMap() == other.asMap();
    return content == other.content;
}

}  // namespace engine
