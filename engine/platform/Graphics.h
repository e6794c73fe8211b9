// The graphics driver behind a few calls: the only place that names it.
// All calls belong to the engine thread and need a context, which Window makes.
#pragma once

#include <cstdint>
#include <functional>
#include <span>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"

namespace engine {

class Image;

namespace Graphics {

struct Vertex {
    Vec2 place;    // in points of the target, from its lower left
    Vec2 picture;  // 0 to 1, from the picture's top left
    Color4B tint;  // premultiplied; alpha 0 adds to what lies behind
};

struct ClipPixels {
    int x = 0, y = 0, width = 0, height = 0;  // from the lower left
    bool operator==(const ClipPixels&) const = default;
};

// What the tints of a run ask of the plain program; each costs more for a pixel than the one before. The last draws them
// alone, which costs far less, because no picture is read.
enum class Tinting : std::uint8_t { none, even, gradual, alone };

// Quads that go to the driver in one call.
struct Run {
    unsigned texture = 0;  // 0: none, for tints alone
    unsigned program = 0;  // 0: the plain one
    std::uint32_t firstQuad = 0, quads = 0;
    bool clipped = false;
    ClipPixels clip;
    // Holds pictures drawn much smaller than they are, which costs a little more for each pixel.
    bool reduced = false;
    Tinting tinting = Tinting::none;
};

bool ready();        // a context is there
unsigned context();  // its number; what an earlier one held is lost. 0 without any
void start();        // after the context was made
void stop();         // before it goes

// A run that may never draw puts the making of its context off until the first call of need(), which answers like ready().
void startWhenNeeded(std::function<void()> makeContext);
bool need();

// Each texture has a second one of half the size, from which pictures drawn small are taken. Parts are therefore
// written at even places.
unsigned makeTexture(int width, int height);
void writeTexture(unsigned texture, int x, int y, int width, int height, const std::uint8_t* premultiplied);
void freeTexture(unsigned texture);
unsigned timesWritten(unsigned texture);  // so often its pixels have changed
int largestTexture();

// The pixels of the window that its picture is stretched over; without a width, the picture's own.
void setWindowArea(ClipPixels area);

unsigned makeTarget(unsigned texture);  // draws into this texture
void freeTarget(unsigned target);
void clear(unsigned target, Size size, Color4B color);  // target 0 is the window

// From the fragment stage's functions, which see `picture`, `place` and `tint` and write `color`;
// 0 and the driver's words when it doesn't compile.
unsigned makeProgram(std::string_view fragment, std::string& complaint);
void freeProgram(unsigned program);

// Four vertices a quad: lower left, lower right, upper left, upper right.
void draw(unsigned target, Size size, std::span<const Vertex> vertices, std::span<const Run> runs);

// The window's picture may be kept from frame to frame. This gives its number; a new one stands for a new, black picture.
unsigned keptPicture(Size size);
// Paints the kept picture anew, but only where `changed` says, and shows it in the window.
void paintChanges(Size size, std::span<const Rect> changed, std::span<const Vertex> vertices,
                  std::span<const Run> runs);

// What a target shows, upright, with straight alpha.
Image read(unsigned target, int width, int height);

}  // namespace Graphics

}  // namespace engine
