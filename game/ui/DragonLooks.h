// The ages for which each dragon has a figure, and the figure's sequences that screens play.
#pragma once

namespace DragonAge {
inline constexpr int young = 1, adult = 4, legendary = 7;

// The next age; the last one is followed by itself.
constexpr int after(int age) {
    return age < adult ? adult : legendary;
}

constexpr int atLevel(int level, int firstAdultLevel, int firstLegendaryLevel) {
    return level >= firstLegendaryLevel ? legendary : level >= firstAdultLevel ? adult : young;
}

// One scale per age, because young dragons are drawn smaller.
struct Scales {
    float whenYoung, whenAdult, whenLegendary;
    constexpr float at(int age) const {
        return age == young ? whenYoung : age == adult ? whenAdult : whenLegendary;
    }
};
}  // namespace DragonAge

namespace DragonSequence {
inline constexpr int resting = 0, standing = 1, walking = 2, happy = 3, striking = 4, wincing = 5;
}
