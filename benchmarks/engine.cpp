// Measures the engine's own share of a frame. Prints one result per line: name, value, unit.
//
// The engine's share is the thread's processor time for actions, timers, transforms and batching, without the
// driver; the median of many frames. Also compares the drawing of 10,000 sprites with a bare loop that draws
// the same quads from a ready buffer.
#include <cstdlib>
#include <new>

#include "benchmarks/Measures.h"
#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/draw/Batch.h"
#include "engine/draw/Screen.h"
#include "engine/files/Image.h"
#include "engine/platform/Window.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"

using namespace engine;

namespace {
thread_local long allocations = 0;
}

void* operator new(std::size_t size) {
    ++allocations;
    if (void* memory = std::malloc(size)) return memory;
    throw std::bad_alloc();
}
void operator delete(void* memory) noexcept {
    std::free(memory);
}
void operator delete(void* memory, std::size_t) noexcept {
    std::free(memory);
}

namespace {

constexpr Size window{720, 1280};
constexpr int pictureSide = 32;

// `change` changes the scene before each frame, as the game does. The result includes its time.
double engineShare(const std::function<void(int)>& change = nullptr) {
    static Batch batch;
    Stage::setDrawing([](Scene& scene) {
        batch.begin(0, window);
        scene.visit(batch, {}, {});
    });
    std::vector<double> times;
    for (int frame = 0; frame < 400; ++frame) {
        const Stopwatch watch;
        if (change) change(frame);
        Stage::frame(1 / 60.f);
        if (frame >= 100) times.push_back(watch.passed().threadTime);
    }
    return median(times);
}

void drawForReal() {
    Stage::setDrawing([](Scene& scene) { Screen::draw(scene, window); });
}

long allocationsOfFrames(int frames) {
    const long before = allocations;
    for (int i = 0; i < frames; ++i) Stage::frame(1 / 60.f);
    return allocations - before;
}

Scene* newScene() {
    Scene* scene = Scene::create();
    Stage::runScene(scene);
    return scene;
}

Texture* disc(int side) {
    const auto image = std::make_shared<Image>(side, side);
    const int middle = side / 2, radius = middle * 17 / 16;
    for (int y = 0; y < side; ++y)
        for (int x = 0; x < side; ++x) {
            const int alpha = radius * radius - (x - middle) * (x - middle) - (y - middle) * (y - middle);
            const std::uint8_t color[4] = {255, static_cast<std::uint8_t>(x * 255 / side), 80,
                                           static_cast<std::uint8_t>(std::clamp(alpha, 0, 255))};
            std::copy(color, color + 4, image->pixel(x, y));
        }
    return Texture::fromImage(image);
}

Vec2 randomPlace() {
    const auto fraction = [] { return static_cast<float>(std::rand()) / static_cast<float>(RAND_MAX); };
    return {fraction() * window.width, fraction() * window.height};
}

// Draws the same quads from a buffer that is written only once.
class BareLoop {
public:
    BareLoop(const std::vector<Node*>& sprites, const Texture::Place& inPage) : texture(inPage.texture) {
        std::vector<float> corners;
        std::vector<unsigned> indices;
        for (const Node* sprite : sprites) {
            const auto first = static_cast<unsigned>(corners.size() / 4);
            for (const unsigned corner : {0, 1, 2, 2, 1, 3}) indices.push_back(first + corner);
            for (const Vec2 corner : {Vec2{0, 0}, {1, 0}, {0, 1}, {1, 1}}) {
                const Vec2 place = sprite->toWorld(corner * pictureSide);
                const Vec2 pixel{inPage.corner.x + corner.x * pictureSide * inPage.pixel.x,
                                 inPage.corner.y + (1 - corner.y) * pictureSide * inPage.pixel.y};
                for (const float value :
                     {place.x / window.width * 2 - 1, place.y / window.height * 2 - 1, pixel.x, pixel.y})
                    corners.push_back(value);
            }
        }
        count = static_cast<GLsizei>(indices.size());
        glGenVertexArrays(1, &array);
        glBindVertexArray(array);
        GLuint buffers[2];
        glGenBuffers(2, buffers);
        glBindBuffer(GL_ARRAY_BUFFER, buffers[0]);
        glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(corners.size() * sizeof(float)), corners.data(),
                     GL_STATIC_DRAW);
        glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, buffers[1]);
        glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof(unsigned)),
                     indices.data(), GL_STATIC_DRAW);
        glEnableVertexAttribArray(0);
        glVertexAttribPointer(0, 4, GL_FLOAT, GL_FALSE, 0, nullptr);
        program = glCreateProgram();
        attach(GL_VERTEX_SHADER,
               "#version 300 es\nlayout(location = 0) in vec4 corner;\nout vec2 place;\n"
               "void main() { place = corner.zw; gl_Position = vec4(corner.xy, 0.0, 1.0); }");
        attach(GL_FRAGMENT_SHADER,
               "#version 300 es\nprecision mediump float;\nuniform sampler2D picture;\n"
               "in highp vec2 place;\nout vec4 color;\n"
               "void main() { color = texture(picture, place); }");
        glLinkProgram(program);
    }

    void draw() const {
        glBindVertexArray(array);
        glUseProgram(program);
        glBindTexture(GL_TEXTURE_2D, texture);
        glDisable(GL_SCISSOR_TEST);
        glClear(GL_COLOR_BUFFER_BIT);
        glDrawElements(GL_TRIANGLES, count, GL_UNSIGNED_INT, nullptr);
    }

private:
    void attach(GLenum stage, const char* source) const {
        const GLuint shader = glCreateShader(stage);
        glShaderSource(shader, 1, &source, nullptr);
        glCompileShader(shader);
        glAttachShader(program, shader);
    }
    const unsigned texture;
    GLuint array = 0, program = 0;
    GLsizei count = 0;
};

void compareWithBareLoop(const Scene& scene, const Texture& texture) {
    GLint engineArray = 0, engineBuffer = 0;
    glGetIntegerv(GL_VERTEX_ARRAY_BINDING, &engineArray);
    glGetIntegerv(GL_ARRAY_BUFFER_BINDING, &engineBuffer);
    const BareLoop bare(scene.children(), texture.place());
    drawForReal();
    // Alternately, so that both are measured under the same conditions.
    std::vector<double> bareTimes, times;
    for (int frame = 0; frame < 20; ++frame) {
        const Stopwatch watch;
        bare.draw();
        glFinish();
        bareTimes.push_back(watch.passed().threadTime);
        glBindVertexArray(static_cast<GLuint>(engineArray));
        glBindBuffer(GL_ARRAY_BUFFER, static_cast<GLuint>(engineBuffer));
        times.push_back(durationOf(drawFrame).threadTime);
    }
    const double bareTime = median(bareTimes), time = median(times);
    report("sprites.bare_ms", bareTime, "ms");
    report("sprites.frame_ms", time, "ms");
    report("sprites.vs_bare", time / bareTime, "x");
    report("sprites.draw_calls", Screen::drawCalls(), "calls");
}

long sprites() {
    Scene* scene = newScene();
    Texture* texture = disc(pictureSide);
    for (int i = 0; i < 10000; ++i) {
        Sprite* sprite = Sprite::create(texture);
        sprite->setPosition(randomPlace());
        sprite->setRotation(static_cast<float>(i % 360));
        sprite->run(forever(rotateBy(2, 360)));
        scene->addChild(sprite);
    }
    report("sprites.engine_ms", engineShare(), "ms");
    compareWithBareLoop(*scene, *texture);
    return allocationsOfFrames(100);
}

void labels() {
    Scene* scene = newScene();
    std::vector<Label*> all;
    for (int i = 0; i < 200; ++i) {
        all.push_back(Label::create("0", "DejaVu Sans", 20));
        all.back()->setPosition(randomPlace());
        scene->addChild(all.back());
    }
    report("labels.engine_ms", engineShare([&](int frame) {
               for (std::size_t i = 0; i < all.size(); ++i)
                   all[i]->setText(std::to_string(frame * 7919 + static_cast<int>(i) * 104729));
           }),
           "ms");
}

ActionPtr wobble(ActionPtr there, ActionPtr back) {
    return forever(sequence(std::move(there), delay(0.05f), std::move(back)));
}

// A dragon of jointed parts, each moved, turned, scaled and faded by a sequence of its own.
Node* dragon(Texture* texture) {
    Node* body = Node::create();
    std::vector<Node*> parts{body};
    for (int i = 0; i < 20; ++i) {
        Sprite* part = Sprite::create(texture);
        part->setPosition(10, 10);
        parts[static_cast<std::size_t>(i / 2)]->addChild(part, i % 3 - 1);
        parts.push_back(part);
        part->run(wobble(moveBy(0.2f, {3, 1}), moveBy(0.2f, {-3, -1})));
        part->run(wobble(rotateTo(0.3f, 10), rotateTo(0.3f, -10)));
        part->run(wobble(scaleTo(0.25f, 1.1f), scaleTo(0.25f, 1)));
        part->run(wobble(fadeTo(0.4f, 200), fadeTo(0.4f, 255)));
    }
    return body;
}

long island() {
    Scene* scene = newScene();
    Node* land = Node::create();
    land->setScale(0.8f);
    scene->addChild(land);
    Texture *texture = disc(pictureSide), *house = disc(200);
    for (int i = 0; i < 150; ++i) {
        Node* building = Node::create();
        building->setPosition(randomPlace());
        for (int child = 0; child < 5; ++child)
            building->addChild(Sprite::create(child == 0 ? house : texture), child - 1);
        land->addChild(building, i % 50);
    }
    for (int i = 0; i < 20; ++i) {
        Node* figure = dragon(texture);
        figure->setPosition(randomPlace());
        land->addChild(figure, 100);
    }
    report("island.engine_ms", engineShare(), "ms");
    drawForReal();
    allocationsOfFrames(100);
    return allocationsOfFrames(300);
}

}  // namespace

int main() {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    // Makes the software renderer draw on this thread, whose processor time doesn't depend on how busy the
    // machine is.
    setenv("LP_NUM_THREADS", "0", 0);
    if (!Window::open(window, "bench", false)) return 1;
    const long allocated = sprites() + island();
    report("frame.allocations", static_cast<double>(allocated), "allocations");
    labels();
    Stage::reset();
    Window::close();
}
