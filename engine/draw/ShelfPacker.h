// Packs small rectangles into a page. Rectangles of similar height share a shelf; freed space is reused.
#pragma once

#include <optional>
#include <vector>

namespace engine {

class ShelfPacker {
public:
    struct Spot {
        int x = 0, y = 0;
    };

    ShelfPacker(int pageWidth, int pageHeight) : width(pageWidth), height(pageHeight) {}
    std::optional<Spot> add(int wantedWidth, int wantedHeight);  // empty when there is no room
    void remove(Spot spot, int freedWidth);
    bool isEmpty() const { return shelves.empty(); }

private:
    struct Gap {
        int x, width;
    };
    struct Shelf {
        int y, height;
        std::vector<Gap> gaps;  // from the left, never touching
        bool isFree(int pageWidth) const { return gaps.size() == 1 && gaps[0].width == pageWidth; }
    };
    static std::optional<int> takeGap(Shelf& shelf, int wantedWidth);

    int width, height;
    std::vector<Shelf> shelves;  // from the top, without gaps between them
};

}  // namespace engine
