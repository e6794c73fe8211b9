#include "engine/physics/ShapeFile.h"

#include <optional>

#include "engine/core/Numbers.h"
#include "engine/files/PropertyList.h"

namespace engine {

namespace {

constexpr double largestNumber = 1e5;  // larger ones are invalid
constexpr std::size_t minCorners = 3, maxCorners = 8;

// Reads points like "{x,y},{x,y}". Empty when one of the numbers is invalid.
std::vector<Vec2> pointsOf(const Value& text) {
    const std::vector<double> numbers = splitNumbers(text.asText(), "{,}");
    if (numbers.size() % 2 != 0 ||
        !std::ranges::all_of(numbers, [](double n) { return std::abs(n) <= largestNumber; }))
        return {};
    std::vector<Vec2> points;
    for (std::size_t i = 0; i < numbers.size(); i += 2)
        points.push_back({static_cast<float>(numbers[i]), static_cast<float>(numbers[i + 1])});
    return points;
}

float amountOf(const Value& value, float fallback) {
    const double amount = value.asDouble();
    return !value.isEmpty() && amount >= 0 && amount <= largestNumber ? static_cast<float>(amount) : fallback;
}

std::optional<PhysicsShape> shapeOf(const Value& entry) {
    const std::vector<Vec2> corners = pointsOf(entry["polygon"]), center = pointsOf(entry["circle"]);
    if (corners.size() >= minCorners && corners.size() <= maxCorners) return PhysicsShape::polygon(corners);
    const float radius = amountOf(entry["radius"], 0);
    if (center.size() == 1 && radius > 0) return PhysicsShape::circle(radius, center[0]);
    return {};
}

}  // namespace

void ShapeFile::load(std::string_view path) {
    add(PropertyList::read(path));
}

void ShapeFile::add(const Value& list) {
    const PhysicsMaterial defaults;
    for (const auto& [name, entry] : list["bodies"].asMap()) {
        BodyOutline body{{},
                         {amountOf(entry["density"], defaults.density),
                          amountOf(entry["restitution"], defaults.restitution),
                          amountOf(entry["friction"], defaults.friction)},
                         entry["tag"].asInt()};
        for (const Value& shape : entry["shapes"].asVector())
            if (const auto usable = shapeOf(shape)) body.shapes.push_back(*usable);
        bodies[name] = std::move(body);
    }
}

const BodyOutline* ShapeFile::find(std::string_view name) const {
    const auto found = bodies.find(name);
    return found == bodies.end() ? nullptr : &found->second;
}

}  // namespace engine
