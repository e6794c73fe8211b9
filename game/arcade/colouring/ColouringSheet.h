// The pixels of a colouring-by-numbers picture: its fields, their colours, and which are marked and filled.
// Independent of display and save. Used by one thread at a time: a worker creates it and passes it to the
// engine thread.
//
// A field is a connected area of the line art that is pure blue or transparent, with at least one blue pixel;
// its number is placed on the first one. On the canvas unfilled fields are white and marked ones transparent.
#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/files/Image.h"
#include "game/arcade/colouring/ColorNum.h"

class ColouringSheet {
public:
    // Reads and analyses the files. Null when one is missing or their sizes differ.
    static std::unique_ptr<ColouringSheet> read(int pictureId);
    ColouringSheet(Image lineArt, Image finished);  // both must have the same size

    void markColor(Color3B color);     // marks all unfilled fields of this colour, and no others
    void colorEmptyFill(Pixel start);  // marks the unfilled field at this point
    // Fills the marked field at this point and returns the position of its number. Empty when none was
    // filled.
    std::optional<Pixel> fill(Pixel start);
    void showFinished();  // shows the finished picture, including small areas without a number

    bool isComplete() const;
    int percentage() const { return totalCount > 0 ? static_cast<int>(filledCount * 100 / totalCount) : 0; }

    const int pictureWidth, pictureHeight;
    const std::shared_ptr<Image> displayImage;  // the canvas
    Image thumbnailImage;                       // the line art with the filled fields
    std::vector<ColorNum> colorNums;            // in order of appearance from the top

private:
    void paintOutlineEdges();
    void findFields(Image scanPixels);
    void keepColor(Color3B color, Pixel point, std::int64_t size);  // adds a field to its colour
    std::int64_t colorFloodFill(Pixel start);
    bool isInner(Pixel point) const;
    template <class Enters, class Visit, class Edge>
    std::int64_t walk(Pixel start, Enters enters, Visit visit, Edge edge);

    const Image colorMap;
    std::int64_t filledCount = 0, totalCount = 0;  // in the units returned by walk()
    std::vector<Pixel> walkStack;
};
