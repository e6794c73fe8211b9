#include "engine/platform/Window.h"

#include <SDL.h>

#include "Canvas.h"
#include "engine/scene/ColorLayer.h"
#include "engine/widget/ScrollView.h"
#include "engine/widget/TextField.h"

namespace engine {

namespace {

class WindowTest : public Canvas {
protected:
    static void send(Uint32 type, const std::function<void(SDL_Event&)>& fill = {}) {
        SDL_Event event{};
        event.type = type;
        if (fill) fill(event);
        SDL_PushEvent(&event);
    }
    static void mouse(Uint32 type, int x, int y) {
        send(type, [=](SDL_Event& event) {
            if (type == SDL_MOUSEMOTION) {
                event.motion.x = x, event.motion.y = y;
            } else {
                event.button.button = SDL_BUTTON_LEFT;
                event.button.x = x, event.button.y = y;
            }
        });
    }
    // Sets both pairs of numbers, because SDL 2 on top of SDL 3 ignores the precise ones in a sent event.
    static void wheel(int right, int up) {
        send(SDL_MOUSEWHEEL, [=](SDL_Event& event) {
            event.wheel.x = right, event.wheel.y = up;
            event.wheel.preciseX = static_cast<float>(right), event.wheel.preciseY = static_cast<float>(up);
        });
    }
    static void key(Uint32 type, SDL_Keycode code) {
        send(type, [=](SDL_Event& event) { event.key.keysym.sym = code; });
    }
};

struct Program : Application {
    bool applicationDidFinishLaunching() override { return true; }
    void applicationDidEnterBackground() override { log += "away "; }
    void applicationWillEnterForeground() override { log += "back "; }
    std::string log;
};

}  // namespace

TEST_F(WindowTest, MouseFingersAndBackKeyReachTheScene) {
    std::string log;
    const auto record = [&](const char* what) {
        return [&log, what](Touch* touch, Event*) {
            log += what + std::to_string(int(touch->location().x)) + ',' +
                   std::to_string(int(touch->location().y)) + ' ';
        };
    };
    TouchListener listener;
    listener.began = [&](Touch* touch, Event* event) { return record("began ")(touch, event), true; };
    listener.moved = record("moved ");
    listener.ended = record("ended ");
    listener.cancelled = record("cancelled ");
    scene->addTouchListener(listener);
    scene->addBackKeyListener(
        [&](EventKeyboard::KeyCode code) { log += code == EventKeyboard::KeyCode::back ? "key " : "?"; });

    mouse(SDL_MOUSEMOTION, 5, 5);  // without a pressed button it isn't a touch
    mouse(SDL_MOUSEBUTTONDOWN, 10, 20);
    mouse(SDL_MOUSEMOTION, 30, 20);
    mouse(SDL_MOUSEBUTTONUP, 30, 90);
    EXPECT_TRUE(Window::pump());
    EXPECT_EQ(log, "began 10,80 moved 30,80 ended 30,10 ");

    log.clear();
    send(SDL_FINGERDOWN, [](SDL_Event& event) {
        event.tfinger.fingerId = 77, event.tfinger.x = 0.5f, event.tfinger.y = 0.25f;
    });
    key(SDL_KEYUP, SDLK_ESCAPE);
    send(SDL_WINDOWEVENT, [](SDL_Event& event) { event.window.event = SDL_WINDOWEVENT_MINIMIZED; });
    EXPECT_TRUE(Window::pump());
    EXPECT_EQ(log, "began 50,75 key cancelled 50,75 ");

    send(SDL_QUIT);
    EXPECT_FALSE(Window::pump());
}

TEST_F(WindowTest, TheWheelZoomsWhatLiesUnderTheMouse) {
    ScrollView* view = ScrollView::create({100, 100});
    view->setContainerSize({400, 400});
    view->setZoomLimits(0.5f, 2);
    scene->addChild(view);
    wheel(0, 1);
    Window::pump();
    EXPECT_GT(view->zoom(), 1.05f);
}

TEST_F(WindowTest, TheWheelScrollsAListToItsEndAndNoFurther) {
    ScrollView* list = ScrollView::create({100, 100});
    list->setDirection(ScrollView::Direction::vertical);
    list->setContainerSize({100, 400});
    list->scrollToStart();
    scene->addChild(list);
    for (const auto& [turns, offset] : {std::pair{-2, -270.f}, {-100, 0.f}, {100, -300.f}}) {
        wheel(0, turns);
        Window::pump();
        EXPECT_NEAR(list->offset().y, offset, 0.01f);
    }
}

TEST_F(WindowTest, TheWheelScrollsAListAlsoOverARowOfCardsInIt) {
    ScrollView *list = ScrollView::create({100, 100}), *row = ScrollView::create({100, 100});
    list->setDirection(ScrollView::Direction::vertical);
    list->setContainerSize({100, 400});
    list->scrollToStart();
    row->setDirection(ScrollView::Direction::horizontal);
    row->setContainerSize({400, 100});
    row->setSwallowsTouches(false);
    row->setPosition(0, 300);
    list->addChild(row);
    scene->addChild(list);
    for (const bool isSideways : {false, true}) {
        isSideways ? wheel(1, 0) : wheel(0, -1);
        Window::pump();
        EXPECT_NEAR(list->offset().y, -285, 0.01f);
        EXPECT_NEAR(row->offset().x, isSideways ? -15 : 0, 0.01f);
    }
}

TEST_F(WindowTest, AResizedWindowKeepsItsStageAndFindsTheMouseOnIt) {
    Vec2 touched;
    scene->addTouchListener(
        {.began = [&](Touch* touch, Event*) { return touched = touch->location(), true; }});
    const auto resize = [](int width, int height) {
        SDL_SetWindowSize(SDL_GL_GetCurrentWindow(), width, height);
        Window::pump();
    };
    resize(400, 200);  // shows the stage twice as large, between two bars 100 wide
    mouse(SDL_MOUSEBUTTONDOWN, 120, 40);
    mouse(SDL_MOUSEBUTTONUP, 120, 40);
    Window::pump();
    EXPECT_EQ(Stage::windowSize().width, 100);
    EXPECT_LT(touched.distance({10, 80}), 0.01f);
    resize(100, 100);
}

TEST_F(WindowTest, AWideWindowHasBarsBesideItsStage) {
    ASSERT_TRUE(Window::open({200, 100}, "test", false, 0.5f));
    EXPECT_EQ(Stage::windowSize(), (Size{50, 100}));
    Stage::runScene(Scene::create());
    Vec2 touched;
    Stage::runningScene()->addTouchListener(
        {.began = [&](Touch* touch, Event*) { return touched = touch->location(), true; }});
    mouse(SDL_MOUSEBUTTONDOWN, 80, 40);
    mouse(SDL_MOUSEBUTTONUP, 80, 40);
    Window::pump();
    EXPECT_LT(touched.distance({5, 60}), 0.01f);
}

TEST_F(WindowTest, TypedTextGoesToTheOpenField) {
    TextField* field = add(TextField::create("name", "sans-serif", 20), 50, 50);
    show();
    field->openKeyboard();
    for (const char* letters : {"D", "ü"}) {
        // From this patch level on, SDL 2 runs on top of SDL 3 and crashes when a program sends text.
        if (SDL_PATCHLEVEL >= 50)
            field->type(letters);
        else
            send(SDL_TEXTINPUT, [letters](SDL_Event& event) {
                SDL_strlcpy(event.text.text, letters, sizeof event.text.text);
            });
    }
    Window::pump();
    EXPECT_EQ(field->text(), "Dü");
    key(SDL_KEYDOWN, SDLK_BACKSPACE);
    Window::pump();
    EXPECT_EQ(field->text(), "D");
    key(SDL_KEYDOWN, SDLK_RETURN);
    Window::pump();
    EXPECT_EQ(TextField::focused(), nullptr);

    int backKeys = 0;
    scene->addBackKeyListener([&](auto) { ++backKeys; });
    field->openKeyboard();
    key(SDL_KEYUP, SDLK_ESCAPE);
    Window::pump();
    EXPECT_EQ(TextField::focused(), nullptr);
    EXPECT_EQ(backKeys, 0) << "it has ended the typing";
}

TEST_F(WindowTest, TheScreenSleepsUnlessItIsKeptAwake) {
    EXPECT_TRUE(SDL_IsScreenSaverEnabled());
    const auto keepScreenOn = Window::device().keepScreenOn;
    keepScreenOn(true);
    EXPECT_FALSE(SDL_IsScreenSaverEnabled());
    keepScreenOn(false);
    EXPECT_TRUE(SDL_IsScreenSaverEnabled());
}

TEST_F(WindowTest, TheApplicationIsNotifiedOfBackgroundAndForegroundOnce) {
    Program program;
    for (const Uint8 change :
         {SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_RESTORED})
        send(SDL_WINDOWEVENT, [change](SDL_Event& event) { event.window.event = change; });
    Window::pump();
    EXPECT_EQ(program.log, "away back ");
}

}  // namespace engine
