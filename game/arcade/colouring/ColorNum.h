// One colour of a picture's palette, with the fields of that colour that are still open. The three lists run in parallel.
#pragma once

#include <vector>

#include "engine/text/Label.h"
#include "game/EngineNames.h"

// A place in a picture, from its top left.
struct Pixel {
    int x = 0, y = 0;
    bool operator==(const Pixel&) const = default;
};

struct ColorNum {
    void insertPointScale(Pixel point, float scale);
    void insertlabels(Label* label) { labels.emplace_back(label); }
    void removeAt(std::size_t index);  // takes its label off the picture

    int number = 0;  // from 1
    Color3B color;
    std::vector<Pixel> points;  // where a field's number stands; also its name in the save
    std::vector<float> scales;
    std::vector<WeakPtr<Label>> labels;  // empty until the picture is on the screen
    bool isCompleted = false;
};
