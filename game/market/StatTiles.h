// Four coloured tiles in a row with a dragon's health, attack, defence, and speed or elemental value.
// Anchored at its centre.
#pragma once

#include <array>
#include <vector>

#include "game/ui/CountUp.h"

class StatTiles : public Node {
public:
    using Values = std::array<int, 4>;

    static StatTiles* create(const Values& values, std::string_view lastCaption = "Speed") {
        return make<StatTiles>(values, lastCaption);
    }
    bool init(const Values& values, std::string_view lastCaption);

    void countTo(const Values& values);

private:
    struct Tile {
        WeakPtr<Label> label;
        CountUp value;
    };
    std::vector<Tile> tiles;
};
