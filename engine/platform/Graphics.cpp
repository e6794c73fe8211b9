#include "engine/platform/Graphics.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <array>
#include <cstddef>
#include <cstring>
#include <unordered_map>
#include <utility>
#include <vector>

#include "engine/core/Log.h"
#include "engine/files/Image.h"

namespace engine::Graphics {

namespace {

constexpr std::string_view vertexStage = R"(#version 300 es
layout(location = 0) in vec2 at;
layout(location = 1) in vec2 inPicture;
layout(location = 2) in vec4 inTint;
uniform vec2 toScreen;
out vec2 place;
flat out vec4 tint;
out vec4 gradualTint;
void main() {
    place = inPicture;
    tint = gradualTint = inTint;
    gl_Position = vec4(at * toScreen - 1.0, 0.0, 1.0);
}
)";

// Uses high precision, because at a lower one the software renderer would convert every value to half floats
// and back.
constexpr std::string_view fragmentOpening = R"(#version 300 es
precision highp float;
uniform highp sampler2D picture;
in vec2 place;
flat in vec4 tint;
in vec4 gradualTint;
out vec4 color;
)";

// The default fragment shaders, indexed by Tinting.
constexpr std::string_view defaultFragments[] = {
    "void main() { color = texture(picture, place); }",
    "void main() { color = texture(picture, place) * tint; }",
    "void main() { color = texture(picture, place) * gradualTint; }", "void main() { color = tint; }"};

struct Driver {
    GLuint vertexArray = 0, vertices = 0, indices = 0;
    std::uint32_t indexedQuads = 0;
    std::array<unsigned, std::size(defaultFragments)> defaultPrograms{};
    std::unordered_map<unsigned, GLint> toScreen;  // for each program, the location of its uniform `toScreen`
    GLint largestTexture = 0;
    PixelArea windowArea;
    std::unordered_map<unsigned, unsigned> timesWritten;  // for each texture, how often it was written
    // The retained picture of the window, and the stencil of its changed parts.
    GLuint kept = 0, keptColors = 0, keptMask = 0;
    PixelArea keptArea;
    std::vector<Vertex> blackQuads;  // cover the changed parts; kept to reuse the memory
};
Driver driver;
bool running = false;
unsigned contexts = 0, keptPictures = 0;  // created so far; each count identifies the latest
std::function<void()> makeContextLater;   // see startWhenNeeded

// Spreads a pixel's four channels to 16 bits each, so that the sum of four pixels doesn't overflow.
std::uint64_t spread(const std::uint8_t* pixel) {
    std::uint32_t channels = 0;
    std::memcpy(&channels, pixel, sizeof channels);
    return (channels | std::uint64_t{channels} << 24) & 0x00ff'00ff'00ff'00ff;
}

// Averages blocks of four pixels; an odd last column or row is dropped.
std::vector<std::uint32_t> halved(const std::uint8_t* pixels, int width, int height) {
    const int halfWidth = std::max(1, width / 2), halfHeight = std::max(1, height / 2);
    std::vector<std::uint32_t> result(static_cast<std::size_t>(halfWidth) *
                                      static_cast<std::size_t>(halfHeight));
    std::uint32_t* to = result.data();
    for (int y = 0; y < halfHeight; ++y) {
        const std::uint8_t* upper = pixels + static_cast<std::ptrdiff_t>(y) * 2 * width * 4;
        const std::uint8_t* lower = height > 1 ? upper + static_cast<std::ptrdiff_t>(width) * 4 : upper;
        for (int x = 0; x < halfWidth; ++x) {
            const int left = x * 8, right = width > 1 ? left + 4 : left;
            const std::uint64_t sum =
                spread(upper + left) + spread(upper + right) + spread(lower + left) + spread(lower + right);
            const std::uint64_t mean = (sum + 0x0002'0002'0002'0002) >> 2 & 0x00ff'00ff'00ff'00ff;
            *to++ = static_cast<std::uint32_t>(mean | mean >> 24);
        }
    }
    return result;
}

GLuint compile(GLenum stage, std::string_view source, std::string& errorText) {
    const GLuint shader = glCreateShader(stage);
    const char* text = source.data();
    const auto length = static_cast<GLint>(source.size());
    glShaderSource(shader, 1, &text, &length);
    glCompileShader(shader);
    GLint good = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
    if (good) return shader;
    char message[1024] = "";
    glGetShaderInfoLog(shader, sizeof message, nullptr, message);
    errorText = message;
    glDeleteShader(shader);
    return 0;
}

// All quads have the same index pattern, so one buffer serves all draw calls.
void indexQuads(std::uint32_t quads) {
    if (quads <= driver.indexedQuads) return;
    driver.indexedQuads = std::max(quads, std::max(4096u, driver.indexedQuads * 2));
    std::vector<std::uint32_t> indices;
    indices.reserve(driver.indexedQuads * 6);
    for (std::uint32_t first = 0; first < driver.indexedQuads * 4; first += 4)
        for (const std::uint32_t corner : {0, 1, 2, 2, 1, 3}) indices.push_back(first + corner);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof indices[0]),
                 indices.data(), GL_STATIC_DRAW);
}

void attribute(GLuint index, GLint count, GLenum type, GLboolean normalized, std::size_t offset) {
    glEnableVertexAttribArray(index);
    glVertexAttribPointer(index, count, type, normalized, sizeof(Vertex), reinterpret_cast<void*>(offset));
}

// The part of a render target, in its pixels, to which a picture of this size is scaled.
PixelArea areaOf(unsigned target, Size size) {
    if (target == 0 && driver.windowArea.width > 0) return driver.windowArea;
    if (target != 0 && target == driver.kept) return {0, 0, driver.keptArea.width, driver.keptArea.height};
    return {0, 0, static_cast<int>(size.width), static_cast<int>(size.height)};
}

void bindTarget(unsigned target, Size size) {
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    const PixelArea area = areaOf(target, size);
    glViewport(area.x, area.y, area.width, area.height);
}

void clipTo(PixelArea clip, unsigned target, Size size) {
    const PixelArea area = areaOf(target, size);
    const auto scaledX = [&](int x) { return x * area.width / std::max(1, static_cast<int>(size.width)); };
    const auto scaledY = [&](int y) { return y * area.height / std::max(1, static_cast<int>(size.height)); };
    glScissor(area.x + scaledX(clip.x), area.y + scaledY(clip.y), scaledX(clip.width), scaledY(clip.height));
}

void freeKept() {
    glDeleteFramebuffers(1, &driver.kept);
    for (const GLuint buffer : {driver.keptColors, driver.keptMask}) glDeleteRenderbuffers(1, &buffer);
    driver.kept = 0;
}

}  // namespace

bool ready() {
    return running;
}

void startWhenNeeded(std::function<void()> makeContext) {
    makeContextLater = std::move(makeContext);
}

bool ensureContext() {
    if (const auto makeContext = std::exchange(makeContextLater, nullptr)) makeContext();
    return running;
}

unsigned context() {
    return running ? contexts : 0;
}

void start() {
    driver = {};
    running = true;
    ++contexts;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &driver.largestTexture);
    glGenVertexArrays(1, &driver.vertexArray);
    glBindVertexArray(driver.vertexArray);
    glGenBuffers(1, &driver.vertices);
    glGenBuffers(1, &driver.indices);
    glBindBuffer(GL_ARRAY_BUFFER, driver.vertices);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, driver.indices);
    attribute(0, 2, GL_FLOAT, GL_FALSE, offsetof(Vertex, place));
    attribute(1, 2, GL_FLOAT, GL_FALSE, offsetof(Vertex, picture));
    attribute(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Vertex, tint));
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glDisable(GL_DITHER);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    for (std::size_t i = 0; i < driver.defaultPrograms.size(); ++i) {
        std::string errorText;
        driver.defaultPrograms[i] = makeProgram(defaultFragments[i], errorText);
        if (!driver.defaultPrograms[i]) logLine("The graphics driver refuses a plain shader: {}", errorText);
    }
}

void stop() {
    makeContextLater = nullptr;
    if (!running) return;
    for (const unsigned program : driver.defaultPrograms) glDeleteProgram(program);
    glDeleteBuffers(1, &driver.vertices);
    glDeleteBuffers(1, &driver.indices);
    glDeleteVertexArrays(1, &driver.vertexArray);
    freeKept();
    running = false;
}

unsigned makeTexture(int width, int height) {
    GLuint texture = 0;
    glGenTextures(1, &texture);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexStorage2D(GL_TEXTURE_2D, std::max(width, height) > 1 ? 2 : 1, GL_RGBA8, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
    return texture;
}

void writeTexture(unsigned texture, int x, int y, int width, int height, const std::uint8_t* premultiplied) {
    ++driver.timesWritten[texture];
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, premultiplied);
    if (std::max(width, height) < 2) return;
    glTexSubImage2D(GL_TEXTURE_2D, 1, x / 2, y / 2, std::max(1, width / 2), std::max(1, height / 2), GL_RGBA,
                    GL_UNSIGNED_BYTE, halved(premultiplied, width, height).data());
}

void freeTexture(unsigned texture) {
    if (running) glDeleteTextures(1, &texture);
}

unsigned timesWritten(unsigned texture) {
    return driver.timesWritten[texture];
}

int largestTexture() {
    return driver.largestTexture;
}

void setWindowArea(PixelArea area) {
    driver.windowArea = area;
}

unsigned makeTarget(unsigned texture) {
    GLuint target = 0;
    glGenFramebuffers(1, &target);
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    return target;
}

void freeTarget(unsigned target) {
    if (running) glDeleteFramebuffers(1, &target);
}

void clear(unsigned target, Size size, Color4B color) {
    bindTarget(target, size);
    glDisable(GL_SCISSOR_TEST);
    glClearColor(color.r / 255.f, color.g / 255.f, color.b / 255.f, color.a / 255.f);
    glClear(GL_COLOR_BUFFER_BIT);
}

unsigned makeProgram(std::string_view fragment, std::string& errorText) {
    const GLuint vertexShader = compile(GL_VERTEX_SHADER, vertexStage, errorText);
    const GLuint fragmentShader =
        compile(GL_FRAGMENT_SHADER, std::string(fragmentOpening).append(fragment), errorText);
    GLuint program = 0;
    if (vertexShader && fragmentShader) {
        program = glCreateProgram();
        glAttachShader(program, vertexShader);
        glAttachShader(program, fragmentShader);
        glLinkProgram(program);
        GLint good = 0;
        glGetProgramiv(program, GL_LINK_STATUS, &good);
        if (!good) {
            char message[1024] = "";
            glGetProgramInfoLog(program, sizeof message, nullptr, message);
            errorText = message;
            glDeleteProgram(program);
            program = 0;
        }
    }
    glDeleteShader(vertexShader);
    glDeleteShader(fragmentShader);
    if (program) driver.toScreen[program] = glGetUniformLocation(program, "toScreen");
    return program;
}

void freeProgram(unsigned program) {
    if (!running) return;
    driver.toScreen.erase(program);
    glDeleteProgram(program);
}

void draw(unsigned target, Size size, std::span<const Vertex> vertices, std::span<const Run> runs) {
    if (runs.empty()) return;
    bindTarget(target, size);
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(vertices.size_bytes()), vertices.data(),
                 GL_STREAM_DRAW);
    indexQuads(static_cast<std::uint32_t>(vertices.size() / 4));

    unsigned program = 0, texture = 0;
    for (const Run& run : runs) {
        const unsigned wanted =
            run.program ? run.program : driver.defaultPrograms[static_cast<std::size_t>(run.tinting)];
        if (wanted != program) {
            program = wanted;
            glUseProgram(program);
            glUniform2f(driver.toScreen[program], 2 / size.width, 2 / size.height);
        }
        if (run.texture != texture) {
            texture = run.texture;
            glBindTexture(GL_TEXTURE_2D, texture);
        }
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                        run.reduced ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
        if (run.clipped) {
            glEnable(GL_SCISSOR_TEST);
            clipTo(run.clip, target, size);
        } else {
            glDisable(GL_SCISSOR_TEST);
        }
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(run.quads * 6), GL_UNSIGNED_INT,
                       reinterpret_cast<void*>(run.firstQuad * 6 * sizeof(std::uint32_t)));
    }
}

unsigned keptPicture(Size size) {
    const PixelArea area = areaOf(0, size);
    if (driver.kept && area == driver.keptArea) return keptPictures;
    freeKept();
    driver.keptArea = area;
    const auto makeBuffer = [&](GLenum format, GLenum attachment) {
        GLuint buffer = 0;
        glGenRenderbuffers(1, &buffer);
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        glRenderbufferStorage(GL_RENDERBUFFER, format, area.width, area.height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, attachment, GL_RENDERBUFFER, buffer);
        return buffer;
    };
    glGenFramebuffers(1, &driver.kept);
    glBindFramebuffer(GL_FRAMEBUFFER, driver.kept);
    driver.keptColors = makeBuffer(GL_RGBA8, GL_COLOR_ATTACHMENT0);
    driver.keptMask = makeBuffer(GL_DEPTH24_STENCIL8, GL_DEPTH_STENCIL_ATTACHMENT);
    clear(driver.kept, size, Color4B(black));
    return ++keptPictures;
}

void paintChanges(Size size, std::span<const Rect> changed, std::span<const Vertex> vertices,
                  std::span<const Run> runs) {
    std::vector<Vertex>& blackQuads = driver.blackQuads;
    blackQuads.clear();
    for (const Rect& part : changed)
        for (const Vec2 corner :
             {Vec2{part.x, part.y}, {part.right(), part.y}, {part.x, part.top()}, {part.right(), part.top()}})
            blackQuads.push_back({corner, {}, Color4B(black)});
    Run blackRun{.quads = static_cast<std::uint32_t>(changed.size()), .tinting = Tinting::tintOnly};

    bindTarget(driver.kept, size);
    glDisable(GL_SCISSOR_TEST);
    glClear(GL_STENCIL_BUFFER_BIT);
    glEnable(GL_STENCIL_TEST);
    glStencilFunc(GL_ALWAYS, 1, 1);
    glStencilOp(GL_KEEP, GL_KEEP, GL_REPLACE);
    draw(driver.kept, size, blackQuads, {&blackRun, 1});
    glStencilFunc(GL_EQUAL, 1, 1);
    glStencilOp(GL_KEEP, GL_KEEP, GL_KEEP);
    draw(driver.kept, size, vertices, runs);
    glDisable(GL_STENCIL_TEST);

    const auto [x, y, width, height] = driver.keptArea;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, driver.kept);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glDisable(GL_SCISSOR_TEST);
    glBlitFramebuffer(0, 0, width, height, x, y, x + width, y + height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

Image read(unsigned target, int width, int height) {
    const PixelArea area = areaOf(target, {static_cast<float>(width), static_cast<float>(height)});
    width = area.width;
    height = area.height;
    Image image(width, height);
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glReadPixels(area.x, area.y, width, height, GL_RGBA, GL_UNSIGNED_BYTE, image.pixels.data());
    const auto row = static_cast<std::ptrdiff_t>(width) * 4;
    for (int low = 0, high = height - 1; low < high; ++low, --high)
        std::swap_ranges(image.pixels.begin() + low * row, image.pixels.begin() + (low + 1) * row,
                         image.pixels.begin() + high * row);
    for (std::size_t i = 0; i < image.pixels.size(); i += 4) {
        const int alpha = image.pixels[i + 3];
        if (alpha == 0 || alpha == 255) continue;
        for (std::size_t channel = i; channel < i + 3; ++channel)
            image.pixels[channel] =
                static_cast<std::uint8_t>(std::min(255, (image.pixels[channel] * 255 + alpha / 2) / alpha));
    }
    return image;
}

}  // namespace engine::Graphics
