#include "engine/platform/Window.h"

#include <SDL.h>

#include "engine/app/Stage.h"
#include "engine/core/Log.h"
#include "engine/draw/Screen.h"
#include "engine/files/Image.h"
#include "engine/platform/Graphics.h"
#include "engine/scene/Scene.h"

namespace engine::Window {

namespace {

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;

bool fail(const char* what) {
    logLine("{}: {}", what, SDL_GetError());
    close();
    return false;
}

}  // namespace

bool open(Size size, const char* title, bool visible) {
    if (window) close();
    SDL_SetHint(SDL_HINT_OPENGL_ES_DRIVER, "1");
    SDL_SetHint(SDL_HINT_VIDEO_HIGHDPI_DISABLED, "0");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return fail("No video");
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    for (const SDL_GLattr channel : {SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE, SDL_GL_ALPHA_SIZE})
        SDL_GL_SetAttribute(channel, 8);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
    SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
    SDL_GL_SetAttribute(SDL_GL_MULTISAMPLEBUFFERS, 0);

    const Uint32 flags =
        SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI | (visible ? SDL_WINDOW_SHOWN : SDL_WINDOW_HIDDEN);
    window = SDL_CreateWindow(title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                              static_cast<int>(size.width), static_cast<int>(size.height), flags);
    if (!window) return fail("No window");
    context = SDL_GL_CreateContext(window);
    if (!context) return fail("No OpenGL ES 3 context");
    SDL_GL_SetSwapInterval(visible ? 1 : 0);
    Graphics::start();
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(window, &width, &height);
    const Size pixels{static_cast<float>(width), static_cast<float>(height)};
    Stage::setWindow(pixels, {0, 0, pixels.width, pixels.height});
    Stage::setDrawing([](Scene& scene) { Screen::draw(scene, Stage::windowSize()); });
    return true;
}

bool pump() {
    SDL_Event event;
    bool open = true;
    while (SDL_PollEvent(&event))
        if (event.type == SDL_QUIT) open = false;
    return open;
}

void present() {
    if (window) SDL_GL_SwapWindow(window);
}

void close() {
    Graphics::stop();
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
    context = nullptr;
    window = nullptr;
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

bool isOpen() {
    return window != nullptr;
}

Image screenshot() {
    if (!window) return {};
    Stage::draw();
    return Screen::read(Stage::windowSize());
}

}  // namespace engine::Window
