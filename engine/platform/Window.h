// The window, real or off-screen, with its drawing context and its input events. The program calls open, then
// pump, Stage::frame and present for every frame, and finally close. Without a screen, set
// SDL_VIDEODRIVER=offscreen.
#pragma once

#include <limits>
#include <string>

#include "engine/app/Application.h"
#include "engine/core/Geometry.h"

namespace engine {

class Image;

namespace Window {

inline constexpr float anyWidth = std::numeric_limits<float>::infinity();

// A visible window is scaled down to fit the screen. When the player resizes it, the stage keeps its size and
// the picture is scaled. Returns false and logs the reason when there is no window or no OpenGL ES 3. A
// window wider than `widest` times its height shows bars at the sides.
bool open(Size size, const char* title, bool visible, float widest = anyWidth);
// Opens an off-screen stage that doesn't draw its frames. The graphics driver is loaded only when the first
// picture is needed, because that is slow.
void openUnseen(Size size, float widest = anyWidth);
void setIcon(const Image& icon);
// Dispatches the events since the last call. Returns false once the player has closed the window.
bool pump();
// Handles the phone's back key or Escape: closes the keyboard if it is open, otherwise notifies the game.
void handleBackKey();
void present();  // shows the drawn frame
void close();
bool isOpen();

// A system message box, for a program that can't even start. Blocks until the player closes it.
void showMessage(const char* title, const std::string& text);

// Draws the running scene and returns the picture.
Image screenshot();

// This machine's language, browser and screen saver; the program adds its version and passes them to
// Application::setDevice.
Application::Device device();

}  // namespace Window

}  // namespace engine
