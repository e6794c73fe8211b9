// The window, real or off-screen, with its drawing context, and the way in for fingers and keys.
// The program that owns the loop calls open, then pump, Stage::frame and present for every frame, then close.
// Without a screen, set SDL_VIDEODRIVER=offscreen; everything else is the same.
#pragma once

#include <limits>
#include <string>

#include "engine/app/Application.h"
#include "engine/core/Geometry.h"

namespace engine {

class Image;

namespace Window {

inline constexpr float anyWidth = std::numeric_limits<float>::infinity();

// A visible window becomes smaller, in proportion, where the screen is. When the player resizes it, the stage keeps its
// size and the picture is scaled. False, with the reason in the log, when there is
// no window or no OpenGL ES 3.
// In a window that is wider than `widest` times its height, bars stand at the stage's sides.
bool open(Size size, const char* title, bool visible, float widest = anyWidth);
// Off-screen, and its frames draw nothing. Driver and context, which take long, come with the first picture that is asked for.
void openUnseen(Size size, float widest = anyWidth);
void setIcon(const Image& icon);
// Events since the last call, to the touch dispatcher, the text field and the application. False once the player
// has closed the window.
bool pump();
// The back key of a phone, Escape elsewhere: ends the typing, and only then reaches the game.
void releaseBackKey();
void present();
void close();
bool isOpen();

// A plain box of the system, for a program that can't even start. Waits for the player.
void showMessage(const char* title, const std::string& text);

// Draws the running scene and reads it back.
Image screenshot();

// This machine's language, browser and screen saver; the program adds its version and hands it to Application.
Application::Device device();

}  // namespace Window

}  // namespace engine
