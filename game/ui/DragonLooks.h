// The ages in which every dragon is drawn, and the sequences of its figure that screens play.
#pragma once

namespace DragonAge {
inline constexpr int young = 1, adult = 4, legendary = 7;

constexpr int after(int age) {
    return age < adult ? adult : legendary;
}

constexpr int atLevel(int level, int firstAdultLevel, int firstLegendaryLevel) {
    return level >= firstLegendaryLevel ? legendary : level >= firstAdultLevel ? adult : young;
}

// A size for each age, since the young are drawn smaller.
struct Scales {
    float whenYoung, whenAdult, whenLegendary;
    constexpr float at(int age) const {
        return age == young ? whenYoung : age == adult ? whenAdult : whenLegendary;
    }
};
}  // namespace DragonAge

namespace DragonPose {
inline constexpr int resting = 0, standing = 1, walking = 2, happy = 3, striking = 4, wincing = 5;
}
