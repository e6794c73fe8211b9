// Delivers touches and keys to the listeners of the running scene, topmost first (reverse drawing order).
// Called by the platform, scripts and tests.
#pragma once

#include <memory>
#include <set>
#include <vector>

#include "engine/core/Geometry.h"

namespace engine {

class Node;
struct TouchListenerEntry;

class TouchDispatcher {
public:
    // `finger` is the finger's id, `world` its position in world coordinates, y up.
    static void began(int finger, Vec2 world);
    static void moved(int finger, Vec2 world);
    static void ended(int finger, Vec2 world);
    static void cancelled(int finger);
    static void cancelAll();  // for example, when the app goes to the background
    static bool isTouched();  // whether a finger is down
    // For the frame loop: advances the time for double taps (see TappedPlace.h).
    static void passTime(float seconds);
    static void backKeyReleased();
    // While this node is in the scene, only its subtree receives keys.
    static void restrictKeysTo(Node& node);

    // Whether a tap at this point would press the node or a part of it.
    static bool reaches(const Node& node, Vec2 world);
    // The node that would swallow a tap at this point; null when nothing would.
    static const Node* touchTargetAt(Vec2 world);
    // The panel or alert that contains the node: its nearest ancestor that swallows every touch. Null when
    // there is none.
    static const Node* windowAround(const Node& node);

private:
    // Returns the point on the nearest button for a touch that just misses it, or else the point itself.
    static Vec2 aimed(Vec2 world);
    // Returns all nodes that touches at these points would press.
    static std::set<Node*> reachableFrom(const std::vector<Vec2>& places);
    // Whether a node above this one, and not part of it, takes a touch at this point. Ignores
    // the `declined` listeners, which didn't claim the touch.
    static bool isCovered(const Node& claimer, Vec2 world,
                          const std::vector<std::weak_ptr<TouchListenerEntry>>& declined);
    // Visits the nodes that have listeners, in reverse drawing order. Skips children that are clipped away at
    // the point `world`, or none when it is null.
    template <class Visit>
    static void walkFromTop(Node& node, const Vec2* world, const Visit& visit);
    // Visits the nodes that a tap at this point would press, down to the first that swallows it.
    template <class Visit>
    static void visitPressedNodes(Vec2 world, const Visit& visit);
};

}  // namespace engine
