#include "game/minigames/pins/PinLevel.h"

namespace {

using Pin = PinLevel::Pin;
constexpr std::string_view upright = "pin", lying = "pin2";
constexpr std::string_view coinSound = "coin-movement.mp3", stoneSound = "stone-fall.mp3";
constexpr float floorLine = -385, slant = 57;
constexpr PinLevel::PinSet a = 1, b = 2, c = 4;  // the first three pins

Pin acrossTheTower(std::string_view sound) {
    return {lying, {1.05f, 1.05f}, {40, 20}, 0, {{-230, 24}, {230, 24}, {230, -34}}, {500, 0}, sound};
}

Pin fromTheLeft(Vec2 place, std::vector<Vec2> wedge, std::string_view sound) {
    return {upright, {1, 0.85f}, place, -slant, std::move(wedge), {-400, 200}, sound};
}

Pin fromTheRight(Vec2 place, std::vector<Vec2> wedge, std::string_view sound) {
    return {upright, {1, 0.85f}, place, slant, std::move(wedge), {400, 200}, sound};
}

std::vector<PinLevel> makeLevels() {
    return {
        {.tower = "tower2.png",
         .hint = "Pull or touch the pin to move",
         .hintRise = -40,
         .dragon = {0, floorLine},
         .gold = {0, 170},
         .pins = {acrossTheTower(coinSound)},
         .wins = {a}},
        {.tower = "tower2.png",
         .hint = "Pins can block each other",
         .hintRise = 80,
         .dragon = {-100, floorLine},
         .gold = {130, -230},
         .pins = {acrossTheTower({}), {upright, {1.05f, 0.95f}, {0, -186}, 0, {}, {0, 400}, coinSound, 0}},
         .wins = {a | b}},
        {.tower = "tower3.png",
         .hint = "Stones can hurt Dragons",
         .hintRise = 330,
         .dragon = {-100, floorLine},
         .gold = {0, 200},
         .pins = {fromTheLeft({-95, 158}, {{-230, 207}, {-225, 247}, {93, 44}}, coinSound),
                  fromTheLeft({-100, -60}, {{-220, -19}, {-215, 20}, {83, -172}}, {}),
                  fromTheRight({100, -60}, {{220, -19}, {215, 20}, {-83, -172}}, stoneSound)},
         .wins = {a | b | c},
         .losses = {a | b, a | c, b},
         .hazard = PinLevel::Hazard::rocks,
         .solids = {PhysicsShape::polygon({{0, 111}, {210, 237}, {215, 205}}),
                    PhysicsShape::box({30, 185}, {0, -288})}},
        {.tower = "tower1.png",
         .hint = "Fire can damage gold",
         .hintRise = 300,
         .dragon = {120, floorLine},
         .gold = {0, 170},
         .pins = {fromTheLeft({-95, 67}, {{-230, 117}, {-225, 156}, {93, -46}}, coinSound),
                  fromTheRight({95, 67}, {{230, 117}, {225, 156}, {-93, -46}}, coinSound)},
         .wins = {b},
         .losses = {a},
         .hazard = PinLevel::Hazard::fire,
         .solids = {PhysicsShape::box({30, 300}, {0, -230})},
         .dragonFacesLeft = true},
        {.tower = "tower2.png",
         .hint = "Stones can hurt Dragons",
         .hintRise = -82,
         .dragon = {-110, 70},
         .gold = {130, -230},
         .pins =
             {{upright, {0.95f, 0.85f}, {0, 185}, 0, {}, {0, 400}, {}},
              {lying, {0.65f, 0.75f}, {140, 18}, 0, {{-5, 26}, {280, 26}, {280, -30}}, {400, 0}, coinSound},
              {lying,
               {0.65f, 0.75f},
               {-140, 18},
               180,
               {{5, 26}, {-280, 26}, {-280, -30}},
               {-400, 0},
               stoneSound}},
         .wins = {c, a | c},
         .losses = {b, a | b},
         .hazard = PinLevel::Hazard::stone,
         .dragonFalls = true},
    };
}

}  // namespace

const PinLevel& PinLevel::numbered(int level) {
    static const std::vector<PinLevel> levels = makeLevels();
    return levels[static_cast<size_t>(std::clamp(level, 1, count) - 1)];
}

PinLevel::Outcome PinLevel::outcomeOf(PinSet pulled) const {
    if (std::ranges::count(wins, pulled) != 0) return Outcome::win;
    return std::ranges::count(losses, pulled) != 0 ? Outcome::loss : Outcome::open;
}
