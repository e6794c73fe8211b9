// A colour of a picture's palette with its unfilled fields. The three lists have the same order.
#pragma once

#include <vector>

#include "engine/text/Label.h"
#include "game/EngineNames.h"

// A pixel's position in a picture, relative to the top left corner.
struct Pixel {
    int x = 0, y = 0;
    bool operator==(const Pixel&) const = default;
};

struct ColorNum {
    void insertPointScale(Pixel point, float scale);
    void insertlabels(Label* label) { labels.emplace_back(label); }
    void removeAt(std::size_t index);  // also removes its label from the picture

    int number = 0;  // starts at 1
    Color3B color;
    std::vector<Pixel> points;  // position of each field's number; also identifies the field in the save
    std::vector<float> scales;  // size of each field's number
    std::vector<WeakPtr<Label>> labels;  // empty until the picture is shown
    bool isCompleted = false;
};
