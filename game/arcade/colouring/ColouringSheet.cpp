#include "game/arcade/colouring/ColouringSheet.h"

#include <algorithm>
#include <cmath>
#include <cstring>

#include "game/arcade/colouring/ColouringFiles.h"

namespace {

constexpr std::int64_t smallestField = 11;  // in the units returned by walk(); corresponds to six pixels
constexpr float labelScalePerSide = 1.f / 256;
constexpr int bytesPerPixel = 4, alpha = 3;
constexpr std::uint8_t opaque = 255;
constexpr std::uint8_t paper[] = {255, 255, 255, opaque}, marked[] = {0, 0, 0, 0};
constexpr Color3B fieldBlue{0, 0, 255};

Color3B colorAt(const Image& image, Pixel point) {
    const std::uint8_t* bytes = image.pixel(point.x, point.y);
    return {bytes[0], bytes[1], bytes[2]};
}

std::uint8_t alphaAt(const Image& image, Pixel point) {
    return image.pixel(point.x, point.y)[alpha];
}

void paint(Image& image, Pixel point, const std::uint8_t* bytes) {
    std::memcpy(image.pixel(point.x, point.y), bytes, bytesPerPixel);
}

void paint(Image& image, Pixel point, const Image& model) {
    paint(image, point, model.pixel(point.x, point.y));
}

void whitenTransparent(Image& image) {
    for (std::size_t at = 0; at < image.pixels.size(); at += bytesPerPixel)
        if (image.pixels[at + alpha] == 0) std::memcpy(&image.pixels[at], paper, bytesPerPixel);
}

void doNothing(Pixel) {}

}  // namespace

std::unique_ptr<ColouringSheet> ColouringSheet::read(int pictureId) {
    auto lineArt = Image::read(ColouringFiles::lineArt(pictureId));
    auto finished = Image::read(ColouringFiles::colorMap(pictureId));
    if (!lineArt || !finished || lineArt->width != finished->width || lineArt->height != finished->height)
        return nullptr;
    return std::make_unique<ColouringSheet>(std::move(*lineArt), std::move(*finished));
}

ColouringSheet::ColouringSheet(Image lineArt, Image finished)
    : pictureWidth(lineArt.width),
      pictureHeight(lineArt.height),
      displayImage(std::make_shared<Image>(lineArt)),
      thumbnailImage(lineArt),
      colorMap(std::move(finished)) {
    paintOutlineEdges();
    findFields(std::move(lineArt));
}

bool ColouringSheet::isInner(Pixel point) const {
    return point.x >= 1 && point.x <= pictureWidth - 2 && point.y >= 1 && point.y <= pictureHeight - 2;
}

// Flood fill: visits the connected pixels around `start` that `enters` accepts, and calls `edge` for those
// that it rejects. `visit` must make sure that a pixel isn't accepted again. Skips the picture's outermost
// pixels. Returns 2N - 1 for N pixels.
template <class Enters, class Visit, class Edge>
std::int64_t ColouringSheet::walk(Pixel start, Enters enters, Visit visit, Edge edge) {
    if (!isInner(start) || !enters(start)) return 0;
    std::int64_t size = 1;
    visit(start);
    walkStack.assign(1, start);
    while (!walkStack.empty()) {
        const Pixel here = walkStack.back();
        walkStack.pop_back();
        const Pixel neighbours[] = {
            {here.x + 1, here.y}, {here.x - 1, here.y}, {here.x, here.y + 1}, {here.x, here.y - 1}};
        for (const Pixel next : neighbours) {
            if (!enters(next)) {
                edge(next);
            } else if (isInner(next)) {
                visit(next);
                walkStack.push_back(next);
                size += 2;
            }
        }
    }
    return size;
}

// Paints the area around the drawing white and gives the soft edges of outlines their final colour.
void ColouringSheet::paintOutlineEdges() {
    Image& canvas = *displayImage;
    for (int y = 0; y < pictureHeight; ++y)
        for (int x = 0; x < pictureWidth; ++x) {
            const Pixel point{x, y};
            if (alphaAt(colorMap, point) == 0) {
                paint(canvas, point, paper);
            } else if (const std::uint8_t ink = alphaAt(canvas, point); ink != 0 && ink != opaque) {
                paint(canvas, point, colorMap);
                paint(thumbnailImage, point, colorMap);
            }
        }
}

void ColouringSheet::findFields(Image scanPixels) {
    const auto isUnseen = [&](Pixel point) {
        return alphaAt(colorMap, point) != 0 &&
               (alphaAt(scanPixels, point) == 0 || colorAt(scanPixels, point) == fieldBlue);
    };
    const auto whiten = [&](Pixel point) {
        paint(scanPixels, point, paper);
        paint(*displayImage, point, paper);
    };
    for (int y = 0; y < pictureHeight; ++y)
        for (int x = 0; x < pictureWidth; ++x) {
            const Pixel point{x, y};
            if (colorAt(scanPixels, point) != fieldBlue) continue;
            const std::int64_t size = walk(point, isUnseen, whiten, doNothing);
            if (size >= smallestField) keepColor(colorAt(colorMap, point), point, size);
        }
}

void ColouringSheet::keepColor(Color3B color, Pixel point, std::int64_t size) {
    auto entry = std::ranges::find(colorNums, color, &ColorNum::color);
    if (entry == colorNums.end()) {
        entry = colorNums.emplace(entry);
        entry->number = static_cast<int>(colorNums.size());
        entry->color = color;
    }
    entry->insertPointScale(point, std::sqrt(static_cast<float>(size)) * labelScalePerSide);
    totalCount += size;
}

void ColouringSheet::markColor(Color3B color) {
    whitenTransparent(*displayImage);
    for (const ColorNum& entry : colorNums)
        if (entry.color == color)
            for (const Pixel point : entry.points) colorEmptyFill(point);
}

void ColouringSheet::colorEmptyFill(Pixel start) {
    Image& canvas = *displayImage;
    const auto isOpen = [&](Pixel point) {
        return alphaAt(colorMap, point) != 0 && alphaAt(canvas, point) != 0 &&
               colorAt(canvas, point) == white;
    };
    const auto mark = [&](Pixel point) { paint(canvas, point, marked); };
    walk(start, isOpen, mark, doNothing);
}

std::int64_t ColouringSheet::colorFloodFill(Pixel start) {
    Image& canvas = *displayImage;
    const auto isMarked = [&](Pixel point) {
        return alphaAt(canvas, point) == 0 && alphaAt(colorMap, point) != 0;
    };
    const auto finish = [&](Pixel point) { paint(canvas, point, colorMap); };
    const auto finishBoth = [&](Pixel point) {
        finish(point);
        paint(thumbnailImage, point, colorMap);
    };
    return walk(start, isMarked, finishBoth, finish);
}

// Identifies the filled field by comparing which numbers were marked before and after. The colour isn't
// enough, because a white field looks finished from the start.
std::optional<Pixel> ColouringSheet::fill(Pixel start) {
    std::vector<std::pair<ColorNum*, std::size_t>> candidates;
    for (ColorNum& entry : colorNums)
        for (std::size_t index = 0; index < entry.points.size(); ++index)
            if (alphaAt(*displayImage, entry.points[index]) == 0) candidates.emplace_back(&entry, index);
    const std::int64_t size = colorFloodFill(start);
    for (const auto& [entry, index] : candidates) {
        const Pixel point = entry->points[index];
        if (alphaAt(*displayImage, point) == 0) continue;
        filledCount += size;
        entry->removeAt(index);
        return point;
    }
    return std::nullopt;
}

void ColouringSheet::showFinished() {
    displayImage->pixels = colorMap.pixels;
    whitenTransparent(*displayImage);
}

bool ColouringSheet::isComplete() const {
    return std::ranges::all_of(colorNums, &ColorNum::isCompleted);
}
