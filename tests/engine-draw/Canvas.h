// A small off-screen window with a running scene. Tests can read the colours of its pixels.
#pragma once

#include <gtest/gtest.h>

#include <cstdlib>
#include <ostream>

#include "engine/app/Stage.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Texture.h"
#include "engine/files/Files.h"
#include "engine/files/Image.h"
#include "engine/platform/Window.h"
#include "engine/scene/Scene.h"
#include "tests/TemporaryFolder.h"

namespace engine {

inline void PrintTo(const Color4B& color, std::ostream* out) {
    *out << int(color.r) << ' ' << int(color.g) << ' ' << int(color.b) << ' ' << int(color.a);
}

inline constexpr Color4B red{255, 0, 0}, green{0, 255, 0}, blue{0, 0, 255}, nothing{0, 0, 0};

// The folder for pictures written by this run.
inline const TemporaryFolder folder;

inline Color4B colorAt(const Image& image, int x, int y) {
    const std::uint8_t* pixel = image.pixel(x, y);
    return {pixel[0], pixel[1], pixel[2], pixel[3]};
}

class Canvas : public testing::Test {
protected:
    void SetUp() override {
        setenv("SDL_VIDEODRIVER", "offscreen", 0);
        ASSERT_TRUE(Window::open({100, 100}, "test", false));
        scene = Scene::create();
        Stage::runScene(scene.get());
        Files::setWritableFolder(folder.path);
    }
    void TearDown() override {
        scene = nullptr;
        Stage::reset();
        Window::close();
    }

    template <class T>
    T* add(T* node, float x, float y) {
        node->setPosition(x, y);
        scene->addChild(node);
        return node;
    }
    // Returns the colour at a point of the window, from its lower left corner, after one more frame.
    Color4B at(int x, int y) {
        show();
        return colorAt(shot, x, 99 - y);
    }
    void show() {
        Stage::frame(1 / 60.f);
        shot = Window::screenshot();
    }

    RefPtr<Scene> scene;
    Image shot;
};

// Creates a picture from rows of letters, the upper row first: r, g, b, w (white), h (half transparent red),
// anything else for a transparent pixel. Each letter becomes a square of `scale` x `scale` pixels.
inline std::shared_ptr<Image> imageOf(std::initializer_list<std::string_view> rows, int scale = 1) {
    const int width = static_cast<int>(rows.begin()->size()), height = static_cast<int>(rows.size());
    auto image = std::make_shared<Image>(width * scale, height * scale);
    for (int y = 0; y < image->height; ++y)
        for (int x = 0; x < image->width; ++x) {
            const char letter = rows.begin()[y / scale][static_cast<std::size_t>(x / scale)];
            const Color4B color = letter == 'r'   ? red
                                  : letter == 'g' ? green
                                  : letter == 'b' ? blue
                                  : letter == 'w' ? Color4B{255, 255, 255}
                                  : letter == 'h' ? Color4B{255, 0, 0, 128}
                                                  : Color4B{0, 0, 0, 0};
            std::uint8_t* pixel = image->pixel(x, y);
            pixel[0] = color.r, pixel[1] = color.g, pixel[2] = color.b, pixel[3] = color.a;
        }
    return image;
}

// Writes the picture to a file and returns its path, for classes that load by path.
inline std::string pictureFile(const std::string& name, const Image& image) {
    const std::string path = folder.path + name;
    EXPECT_TRUE(image.writePng(path));
    return path;
}

}  // namespace engine
