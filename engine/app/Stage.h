// The frame loop: sizes of the window, the running scene, and the order in which a frame happens.
//
// One frame: input and host events; actions; per-frame updates, then interval timers; functions posted before
// this frame; physics; drawing; freeing of removed objects; texture purge.
#pragma once

#include <functional>

#include "engine/core/Geometry.h"

namespace engine {

class Node;
class Scene;

namespace Stage {

// --- sizes, in points (one point is one pixel) ---
Size windowSize();
Size visibleSize();
Rect safeArea();
void setWindow(Size size, Rect safeArea);  // by the platform, before the launch or on a resize
// How a scene comes into the window: set by the platform once it has a context. Without it nothing is drawn.
void setDrawing(std::function<void(Scene&)> drawing);

// --- scenes ---
Scene* runningScene();
void runScene(Scene* scene);  // at once, without a transition; also from inside any callback
void setPaused(bool paused);  // in the background actions, timers and drawing stand still
bool paused();
// While `question` is open, the node and all that it holds stand still: no actions, timers or physics.
void hold(Node& node, Node& question);
bool holds(const Node& node);
void end();  // asks the program to end after this frame
bool ending();

// --- the loop, called by the platform, scripts and tests ---
// `seconds`: measured time since the last frame. The first frame after launch, return and scene change counts
// as 1/60, no frame counts as more than 0.1.
void frame(float seconds);
void draw();  // shows the running scene, as frame() does
// Three frames of 0.1 s are a little less than 0.3 s: what is due within this time is due now.
inline constexpr double roundingError = 1e-5;
// Called once at the end of this frame, after removed nodes are freed.
void atFrameEnd(std::function<void()> function);
// Ends everything: scene, actions, pools, posted functions. For tests and at exit, never from a
// callback.
void reset();

}  // namespace Stage

}  // namespace engine
