#include "engine/platform/Window.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/app/Stage.h"
#include "engine/core/Log.h"
#include "engine/draw/Screen.h"
#include "engine/files/Image.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/platform/Graphics.h"
#include "engine/platform/SdlStart.h"
#include "engine/scene/Scene.h"
#include "engine/widget/ScrollView.h"
#include "engine/widget/TextField.h"

namespace engine::Window {

namespace {

SDL_Window* window = nullptr;
SDL_GLContext context = nullptr;

Rect stageArea;  // as a share of the window
bool opened = false, inBackground = false;
// Whether SDL's video subsystem and the graphics driver are loaded. They are never unloaded, because
// unloading drivers leaks memory.
bool isVideoLoaded = false;

Size sizeInPixels() {
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(window, &width, &height);
    return {static_cast<float>(std::max(1, width)), static_cast<float>(std::max(1, height))};
}

// Scales the stage as large as possible and centres it between black bars.
void fitStage() {
    const Size pixels = sizeInPixels(), stage = Stage::windowSize();
    const Size shown = stage * std::min(pixels.width / stage.width, pixels.height / stage.height);
    const Vec2 bars = pixels.middle() - shown.middle();
    stageArea = {bars.x / pixels.width, bars.y / pixels.height, shown.width / pixels.width,
                 shown.height / pixels.height};
    const auto whole = [](float length) { return static_cast<int>(std::lround(length)); };
    Graphics::setWindowArea({whole(bars.x), whole(bars.y), whole(shown.width), whole(shown.height)});
}

// Shrinks the window if the screen has no room for it beside the taskbar and a title bar, because its lower
// buttons would be hidden. Also centres it.
void fitToScreen(SDL_Rect& area) {
    SDL_Rect screen;
    if (SDL_GetDisplayUsableBounds(0, &screen) != 0) return;
    constexpr double usedPart = 0.92;
    const double factor = std::min({1., usedPart * screen.w / area.w, usedPart * screen.h / area.h});
    area.w = static_cast<int>(area.w * factor);
    area.h = static_cast<int>(area.h * factor);
    area.x = screen.x + (screen.w - area.w) / 2;
    area.y = screen.y + (screen.h - area.h) / 2;
}

// --- fingers: the mouse counts as a finger, and its wheel simulates two more ---

constexpr int mouseFinger = 0, firstFinger = 1, leftWheelFinger = 101, rightWheelFinger = 102;

// Converts a position in the window (0 to 1, y down) to world points.
Vec2 worldOf(float x, float y) {
    const Size size = Stage::windowSize();
    return {(x - stageArea.x) / stageArea.width * size.width,
            (1 - y - stageArea.y) / stageArea.height * size.height};
}

Vec2 worldOfMouse(int x, int y) {
    int width = 1, height = 1;
    SDL_GetWindowSize(window, &width, &height);
    return worldOf(static_cast<float>(x) / static_cast<float>(width),
                   static_cast<float>(y) / static_cast<float>(height));
}

// Replaces SDL's finger ids, which are long numbers, by the lowest free ones.
int fingerOf(SDL_FingerID id, bool lifts) {
    static std::vector<SDL_FingerID> down;
    constexpr SDL_FingerID none = -1;
    auto slot = std::find(down.begin(), down.end(), id);
    if (slot == down.end()) slot = std::find(down.begin(), down.end(), none);
    if (slot == down.end()) slot = down.insert(down.end(), none);
    *slot = lifts ? none : id;
    return firstFinger + static_cast<int>(slot - down.begin());
}

// Zooms with two simulated fingers, which start 20 points to the left and right of the middle.
void pinch(Vec2 middle, float turns) {
    const Vec2 start{20, 0}, end = start * std::exp2(turns * 0.15f);
    middle.x = std::clamp(middle.x, start.x, std::max(start.x, Stage::windowSize().width - start.x));
    TouchDispatcher::began(leftWheelFinger, middle - start);
    TouchDispatcher::began(rightWheelFinger, middle + start);
    TouchDispatcher::moved(leftWheelFinger, middle - end);
    TouchDispatcher::moved(rightWheelFinger, middle + end);
    // Cancelled instead of lifted, so that nothing below them is tapped.
    TouchDispatcher::cancelled(leftWheelFinger);
    TouchDispatcher::cancelled(rightWheelFinger);
}

// Collects the scroll views that a finger would drag at this place, topmost first.
void findScrollViews(Node& node, Vec2 place, std::vector<ScrollView*>& found) {
    if (!node.visible()) return;
    const auto& children = node.children();
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        findScrollViews(**child, place, found);
    auto* view = dynamic_cast<ScrollView*>(&node);
    if (view && view->covers(place) && TouchDispatcher::reaches(*view, place)) found.push_back(view);
}

// Scrolls the list at this place, or zooms when there is none. If a horizontal row of cards is part of a
// vertical list, vertical turns scroll the list.
void turnWheel(Vec2 place, float turns, bool isSideways) {
    std::vector<ScrollView*> views;
    if (Scene* scene = Stage::runningScene()) findScrollViews(*scene, place, views);
    const auto list = std::ranges::find_if(views, &ScrollView::scrollsVertically);
    ScrollView* view = views.empty() ? nullptr : isSideways || list == views.end() ? views.front() : *list;
    if (view && !view->zooms())
        view->scrollByWheel(turns);
    else
        pinch(place, turns);
}

void handleMouse(const SDL_Event& event) {
    static bool pressed = false;
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: {
            // Some systems report each touch a second time as a mouse event.
            if (event.button.which == SDL_TOUCH_MOUSEID || event.button.button != SDL_BUTTON_LEFT) return;
            const Vec2 place = worldOfMouse(event.button.x, event.button.y);
            const bool down = event.type == SDL_MOUSEBUTTONDOWN;
            if (down && !pressed) TouchDispatcher::began(mouseFinger, place);
            if (!down && pressed) TouchDispatcher::ended(mouseFinger, place);
            pressed = down;
            return;
        }
        case SDL_MOUSEMOTION:
            if (event.motion.which != SDL_TOUCH_MOUSEID && pressed)
                TouchDispatcher::moved(mouseFinger, worldOfMouse(event.motion.x, event.motion.y));
            return;
        default: {
            int x = 0, y = 0;
            SDL_GetMouseState(&x, &y);
            const float up = event.wheel.preciseY, right = event.wheel.preciseX;
            turnWheel(worldOfMouse(x, y), up - right, std::abs(right) > std::abs(up));
        }
    }
}

void handleFinger(const SDL_TouchFingerEvent& event) {
    const int finger = fingerOf(event.fingerId, event.type == SDL_FINGERUP);
    const Vec2 place = worldOf(event.x, event.y);
    if (event.type == SDL_FINGERDOWN) TouchDispatcher::began(finger, place);
    if (event.type == SDL_FINGERMOTION) TouchDispatcher::moved(finger, place);
    if (event.type == SDL_FINGERUP) TouchDispatcher::ended(finger, place);
}

// --- keys, text, life cycle ---

void handleKey(const SDL_KeyboardEvent& event) {
    const SDL_Keycode key = event.keysym.sym;
    if (event.type == SDL_KEYUP) {
        if (key == SDLK_ESCAPE || key == SDLK_AC_BACK) handleBackKey();
        return;
    }
    TextField* field = TextField::focused();
    if (!field) return;
    if (key == SDLK_BACKSPACE) field->deleteBackward();
    if (key == SDLK_RETURN || key == SDLK_KP_ENTER) field->closeKeyboard();
}

// Returns the node's box in the window, in the units of the mouse.
SDL_Rect placeInWindow(const Node& node) {
    const Rect box = node.worldBox();
    const Size stage = Stage::windowSize();
    int width = 0, height = 0;
    SDL_GetWindowSize(window, &width, &height);
    const float right = static_cast<float>(width), bottom = static_cast<float>(height),
                scale = stageArea.width * right / stage.width;
    return {static_cast<int>(stageArea.x * right + box.x * scale),
            static_cast<int>((1 - stageArea.y) * bottom - box.top() * scale),
            static_cast<int>(box.width * scale), static_cast<int>(box.height * scale)};
}

// Shows the system's keyboard while a text field has the focus.
void updateKeyboard() {
    const TextField* field = TextField::focused();
    const bool wanted = field != nullptr, open = SDL_IsTextInputActive();
    if (wanted && !open) {
        const SDL_Rect place = placeInWindow(*field);
        SDL_SetTextInputRect(&place);
        SDL_StartTextInput();
    }
    if (!wanted && open) SDL_StopTextInput();
}

void setInBackground(bool away) {
    if (away == inBackground) return;
    inBackground = away;
    if (away) TouchDispatcher::cancelAll();
    Application* application = Application::instance();
    if (!application) return;
    if (away)
        application->applicationDidEnterBackground();
    else
        application->applicationWillEnterForeground();
}

void handleWindow(const SDL_WindowEvent& event) {
    if (event.event == SDL_WINDOWEVENT_MINIMIZED) setInBackground(true);
    if (event.event == SDL_WINDOWEVENT_RESTORED) setInBackground(false);
    if (event.event == SDL_WINDOWEVENT_SIZE_CHANGED) fitStage();
}

// Whether SDL found no screen and chose a driver that shows nothing, although the user didn't ask for it.
bool hasNoScreen() {
    const char* driver = SDL_GetCurrentVideoDriver();
    return driver && !SDL_GetHint(SDL_HINT_VIDEODRIVER) &&
           (std::string_view(driver) == "offscreen" || std::string_view(driver) == "dummy");
}

bool makeWindow(Size size, const char* title, bool visible) {
    const std::lock_guard lock(sdlStartMutex);
    const auto fail = [&](const std::string& reason) {
        logLine("{}", reason);
        close();
        if (visible) showMessage(title, reason);
        return false;
    };
    SDL_SetHint(SDL_HINT_OPENGL_ES_DRIVER, "1");
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");    // until the game turns the screen saver off
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");   // a click that activates the window also counts
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");  // otherwise long unfinished words come in pieces
    if (!isVideoLoaded) {
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return fail(std::string("No video: ") + SDL_GetError());
    }
    if (visible && hasNoScreen())
        return fail("No screen was found to open a window on. Is DISPLAY or WAYLAND_DISPLAY set rightly?");
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    for (const SDL_GLattr channel : {SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE, SDL_GL_ALPHA_SIZE})
        SDL_GL_SetAttribute(channel, 8);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 24);
    SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
    SDL_GL_SetAttribute(SDL_GL_MULTISAMPLEBUFFERS, 0);
    // After setting the attributes, because they decide which library X11 needs.
    if (!std::exchange(isVideoLoaded, true)) SDL_GL_LoadLibrary(nullptr);

    SDL_Rect area{SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, static_cast<int>(size.width),
                  static_cast<int>(size.height)};
    if (visible) fitToScreen(area);
    const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI |
                         (visible ? SDL_WINDOW_SHOWN | SDL_WINDOW_RESIZABLE : SDL_WINDOW_HIDDEN);
    window = SDL_CreateWindow(title, area.x, area.y, area.w, area.h, flags);
    if (!window) return fail(std::string("No window can be opened: ") + SDL_GetError());
    context = SDL_GL_CreateContext(window);
    if (!context) return fail(std::string("The graphics driver offers no OpenGL ES 3: ") + SDL_GetError());
    SDL_GL_SetSwapInterval(visible ? 1 : 0);
    SDL_StopTextInput();
    Graphics::start();
    return true;
}

void beginStage(Size size, float widest) {
    opened = true;
    inBackground = false;
    stageArea = {0, 0, 1, 1};
    size.width = std::min(size.width, std::floor(size.height * widest));
    Stage::setWindow(size, Rect::of(size));
}

}  // namespace

bool open(Size size, const char* title, bool visible, float widest) {
    if (opened) close();
    if (!makeWindow(size, title, visible)) return false;
    beginStage(sizeInPixels(), widest);
    fitStage();
    Stage::setDrawing([](Scene& scene) { Screen::draw(scene, Stage::windowSize()); });
    return true;
}

void openUnseen(Size size, float widest) {
    if (opened) close();
    beginStage({std::floor(size.width), std::floor(size.height)}, widest);
    Graphics::startWhenNeeded([size = Stage::windowSize()] { makeWindow(size, "", false); });
}

void setIcon(const Image& icon) {
    std::vector<std::uint8_t> pixels = icon.pixels;
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), icon.width, icon.height, 32,
                                                              4 * icon.width, SDL_PIXELFORMAT_RGBA32);
    if (window && surface) SDL_SetWindowIcon(window, surface);
    SDL_FreeSurface(surface);
}

bool pump() {
    if (!window) return opened;
    updateKeyboard();
    bool staysOpen = true;
    SDL_Event event;
    while (SDL_PollEvent(&event)) switch (event.type) {
            case SDL_QUIT:
                staysOpen = false;
                break;
            case SDL_MOUSEBUTTONDOWN:
            case SDL_MOUSEBUTTONUP:
            case SDL_MOUSEMOTION:
            case SDL_MOUSEWHEEL:
                handleMouse(event);
                break;
            case SDL_FINGERDOWN:
            case SDL_FINGERMOTION:
            case SDL_FINGERUP:
                handleFinger(event.tfinger);
                break;
            case SDL_KEYDOWN:
            case SDL_KEYUP:
                handleKey(event.key);
                break;
            case SDL_TEXTINPUT:
                if (TextField* field = TextField::focused()) field->type(event.text.text);
                break;
            case SDL_TEXTEDITING:
                if (TextField* field = TextField::focused()) field->compose(event.edit.text);
                break;
            case SDL_TEXTEDITING_EXT:
                if (TextField* field = TextField::focused()) field->compose(event.editExt.text);
                SDL_free(event.editExt.text);
                break;
            case SDL_APP_DIDENTERBACKGROUND:
                setInBackground(true);
                break;
            case SDL_APP_WILLENTERFOREGROUND:
                setInBackground(false);
                break;
            case SDL_WINDOWEVENT:
                handleWindow(event.window);
                break;
            default:
                break;
        }
    return staysOpen;
}

void handleBackKey() {
    if (const RefPtr<TextField> field = TextField::focused()) return field->closeKeyboard();
    TouchDispatcher::backKeyReleased();
}

void present() {
    if (window) SDL_GL_SwapWindow(window);
}

void close() {
    Stage::setDrawing(nullptr);
    Graphics::stop();
    if (context) SDL_GL_DeleteContext(context);
    if (window) SDL_DestroyWindow(window);
    context = nullptr;
    window = nullptr;
    opened = false;
}

void showMessage(const char* title, const std::string& text) {
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title, text.c_str(), nullptr);
}

bool isOpen() {
    return opened;
}

Image screenshot() {
    if (!Graphics::ensureContext()) return {};
    // Draws even if the program has turned off drawing of frames.
    if (Scene* scene = Stage::runningScene()) Screen::draw(*scene, Stage::windowSize());
    return Screen::read(Stage::windowSize());
}

Application::Device device() {
    Application::Device result;
    if (SDL_Locale* locales = SDL_GetPreferredLocales()) {
        if (locales->language) result.language = locales->language;
        SDL_free(locales);
    }
    result.openAddress = [](const char* address) {
        if (SDL_OpenURL(address) != 0) logLine("No browser opens {}: {}", address, SDL_GetError());
    };
    result.keepScreenOn = [](bool on) { on ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver(); };
    return result;
}

}  // namespace engine::Window
