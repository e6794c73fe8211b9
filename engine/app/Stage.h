// The frame loop, the window's size and the running scene.
//
// Order of a frame: input and host events; actions; per-frame updates, then interval timers; functions posted
// with runOnEngineThread; physics; drawing; destruction of removed objects; functions given to atFrameEnd.
#pragma once

#include <functional>

#include "engine/core/Geometry.h"

namespace engine {

class Node;
class Scene;

namespace Stage {

// --- sizes, in points (one point is one pixel) ---
Size windowSize();
Size visibleSize();                        // always equal to windowSize()
Rect safeArea();                           // the part that isn't cut off by notches and round corners
void setWindow(Size size, Rect safeArea);  // called by the platform before the launch
// Sets the function that draws a scene into the window; called by the platform once it has a drawing context.
// Until then nothing is drawn.
void setDrawing(std::function<void(Scene&)> drawing);

// --- scenes ---
Scene* runningScene();
void runScene(Scene* scene);  // immediately, without a transition; also from callbacks
// Stops actions, timers, physics and drawing while the app is in the background.
void setPaused(bool paused);
bool paused();
// Pauses actions and timers of the node and its subtree, and physics everywhere, while `question`, such as an
// alert, is open.
void pauseWhileOpen(Node& node, Node& question);
bool isPausedByQuestion(const Node& node);
void end();  // asks the program to end after this frame
bool ending();

// --- the loop, called by the platform, scripts and tests ---
// `seconds`: time since the last frame, limited to 0.1 for everything but double taps (see TappedPlace.h).
// The first frame after the launch, a return to the foreground or a scene change always counts as 1/60.
void frame(float seconds);
void draw();  // draws the running scene without advancing the game
// Tolerance for timers: three frames of 0.1 s add up to slightly less than 0.3 s.
inline constexpr double roundingError = 1e-5;
// Calls the function once at the end of this frame, after removed nodes were destroyed.
void atFrameEnd(std::function<void()> function);
// Removes the scene and all actions, timers and posted functions. For tests and at exit; never call it from a
// callback.
void reset();

}  // namespace Stage

}  // namespace engine
