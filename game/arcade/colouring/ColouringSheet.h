// The pixels of a picture that is coloured by numbers: its fields, their colours, and what is marked and filled. It knows
// neither screen nor save. One thread has it at a time: a worker makes it, then hands it to the engine thread for good.
//
// A field is a connected patch of the line art that is pure blue or transparent, with at least one blue pixel; the first
// of these bears its number. On the canvas an open field is white, a marked one transparent.
#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/files/Image.h"
#include "game/arcade/colouring/ColorNum.h"

class ColouringSheet {
public:
    // Reads and scans. Null when a file is missing or the two differ in size.
    static std::unique_ptr<ColouringSheet> read(int pictureId);
    ColouringSheet(Image lineArt, Image finished);  // of one size

    void markColor(Color3B color);     // its open fields, and no others
    void colorEmptyFill(Pixel start);  // marks the open field there
    // Fills the marked field there and answers with the point of its number. Nothing when none is filled.
    std::optional<Pixel> fill(Pixel start);
    void showFinished();  // with the specks that never had a number

    bool isComplete() const;
    int percentage() const { return totalCount > 0 ? static_cast<int>(filledCount * 100 / totalCount) : 0; }

    const int pictureWidth, pictureHeight;
    const std::shared_ptr<Image> displayImage;  // the canvas
    Image thumbnailImage;                       // the line art and what is filled
    std::vector<ColorNum> colorNums;            // in the order in which they are met from the top

private:
    void paintOutlineEdges();
    void findFields(Image scanPixels);
    void keepColor(Color3B color, Pixel point, std::int64_t size);
    std::int64_t colorFloodFill(Pixel start);
    bool isInner(Pixel point) const;
    template <class Enters, class Visit, class Edge>
    std::int64_t walk(Pixel start, Enters enters, Visit visit, Edge edge);

    const Image colorMap;
    std::int64_t filledCount = 0, totalCount = 0;  // in the sizes that walk() gives
    std::vector<Pixel> walkStack;
};
