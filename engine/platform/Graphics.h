// A thin layer over the graphics driver, the only place that uses its API. Call it on the engine thread only,
// with a context made by Window.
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
    Color4B tint;  // premultiplied; alpha 0 means additive blending
};

struct ClipPixels {
    int x = 0, y = 0, width = 0, height = 0;  // from the lower left
    bool operator==(const ClipPixels&) const = default;
};

// How the default shader applies the tints of a run. `even` (one colour for each quad) is slower than `none`,
// `gradual` (interpolated) slower than both. `alone` draws tints without a texture and is by far the fastest.
enum class Tinting : std::uint8_t { none, even, gradual, alone };

// Quads drawn in one draw call.
struct Run {
    unsigned texture = 0;  // 0: none, only tints
    unsigned program = 0;  // 0: the default shader
    std::uint32_t firstQuad = 0, quads = 0;
    bool clipped = false;
    ClipPixels clip;
    // Contains pictures drawn much smaller than their size, which costs a little more per pixel.
    bool reduced = false;
    Tinting tinting = Tinting::none;
};

bool ready();        // whether there is a context
unsigned context();  // its number, 0 without one; a new context has lost the objects of the old one
void start();        // call it after creating the context
void stop();         // call it before destroying the context

// Defers creating the context until the first need(), for runs that may never draw. need() returns the same
// as ready().
void startWhenNeeded(std::function<void()> makeContext);
bool need();

// Each texture has a half-size copy for pictures that are drawn small. Therefore write only at even
// positions.
unsigned makeTexture(int width, int height);
void writeTexture(unsigned texture, int x, int y, int width, int height, const std::uint8_t* premultiplied);
void freeTexture(unsigned texture);
unsigned timesWritten(unsigned texture);  // how often its pixels have changed
int largestTexture();

// The area of the window, in pixels, that the picture is scaled to. Without a width, the picture's own size.
void setWindowArea(ClipPixels area);

unsigned makeTarget(unsigned texture);  // a render target that draws into this texture
void freeTarget(unsigned target);
void clear(unsigned target, Size size, Color4B color);  // target 0 is the window

// `fragment` contains the fragment shader's functions, which read `picture`, `place` and `tint` and write
// `color`. On failure, returns 0 and stores the compiler's message in `errorText`.
unsigned makeProgram(std::string_view fragment, std::string& errorText);
void freeProgram(unsigned program);

// Four vertices for each quad: lower left, lower right, upper left, upper right.
void draw(unsigned target, Size size, std::span<const Vertex> vertices, std::span<const Run> runs);

// The id of the picture that is retained from frame to frame. A new id means a new, black picture.
unsigned keptPicture(Size size);
// Repaints only the `changed` parts of the retained picture and shows it in the window.
void paintChanges(Size size, std::span<const Rect> changed, std::span<const Vertex> vertices,
                  std::span<const Run> runs);

// The content of a target, upright, with straight alpha.
Image read(unsigned target, int width, int height);

}  // namespace Graphics

}  // namespace engine
