// A thin layer over the graphics driver, the only place that uses the driver's API. Call it on the engine
// thread only, with a context created by Window.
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
    Vec2 picture;  // in the texture, 0 to 1, from its top left
    Color4B tint;  // premultiplied; alpha 0 means additive blending
};

struct PixelArea {
    int x = 0, y = 0, width = 0, height = 0;  // relative to the target's lower left
    bool operator==(const PixelArea&) const = default;
};

// How the default shaders apply the vertices' tints: `none` ignores them, `even` uses one colour for each
// quad, `gradual` interpolates the corners' colours; each of these is slower than the one before. `tintOnly`
// fills quads with their tint, without a texture, and is by far the fastest.
enum class Tinting : std::uint8_t { none, even, gradual, tintOnly };

// A run of consecutive quads, drawn in one draw call.
struct Run {
    unsigned texture = 0;  // 0: no texture, only tints
    unsigned program = 0;  // 0: the default shader
    std::uint32_t firstQuad = 0, quads = 0;
    bool clipped = false;
    PixelArea clip;  // scaled to the window area like the quads
    // Uses the textures' half-size copies, for pictures drawn much smaller than their size. Costs a little
    // more per pixel.
    bool reduced = false;
    Tinting tinting = Tinting::none;
};

bool ready();        // whether there is a context
unsigned context();  // the context's number, or 0; a change means that all textures are lost
void start();        // call it after creating the context
void stop();         // call it before destroying the context

// startWhenNeeded defers creating the context until ensureContext() is called, for programs that may never
// draw. ensureContext() returns the same as ready().
void startWhenNeeded(std::function<void()> makeContext);
bool ensureContext();

// Each texture has a half-size copy (its mipmap) for pictures that are drawn small. Therefore `x` and `y`
// must be even in writeTexture.
unsigned makeTexture(int width, int height);
void writeTexture(unsigned texture, int x, int y, int width, int height, const std::uint8_t* premultiplied);
void freeTexture(unsigned texture);
unsigned timesWritten(unsigned texture);  // how often its pixels have changed
int largestTexture();                     // the greatest width and height, in pixels

// Sets the area of the window, in pixels, to which pictures drawn into the window are scaled. If its width is
// 0, they aren't scaled.
void setWindowArea(PixelArea area);

unsigned makeTarget(unsigned texture);  // a render target that draws into this texture
void freeTarget(unsigned target);
void clear(unsigned target, Size size, Color4B color);  // target 0 is the window

// `fragment` contains the fragment shader's functions. They read `picture` (the texture), `place` (the place
// in it) and `tint`, and write `color`. On failure, returns 0 and stores the compiler's message in
// `errorText`.
unsigned makeProgram(std::string_view fragment, std::string& errorText);
void freeProgram(unsigned program);

// `size` is the target's size in points. Each quad has four vertices: lower left, lower right, upper left,
// upper right.
void draw(unsigned target, Size size, std::span<const Vertex> vertices, std::span<const Run> runs);

// Returns the id of the window's picture that is retained from frame to frame. Creates it if needed. A new id
// means that the picture was created again and is black.
unsigned keptPicture(Size size);
// Repaints only the `changed` parts of the retained picture and shows it in the window.
void paintChanges(Size size, std::span<const Rect> changed, std::span<const Vertex> vertices,
                  std::span<const Run> runs);

// Reads the content of a target: rows from the top, colours not premultiplied. `width` and `height` are in
// points; the picture of the window has the size of its area (see setWindowArea).
Image read(unsigned target, int width, int height);

}  // namespace Graphics

}  // namespace engine
