// Brings fingers and keys to the listeners of the running scene, topmost first: the reverse drawing order of
// the whole tree. Called by the platform, by scripts and by tests.
#pragma once

#include <memory>
#include <set>
#include <vector>

#include "engine/core/Geometry.h"

namespace engine {

class Node;
struct ListenerOfTouches;

class TouchDispatcher {
public:
    // World points, y up. Several fingers at once by their id.
    static void began(int finger, Vec2 world);
    static void moved(int finger, Vec2 world);
    static void ended(int finger, Vec2 world);
    static void cancelled(int finger);
    static void cancelAll();  // the app goes to the background
    // The frame loop reports each frame's length: a touch that follows another one closely, in the same place, counts
    // only for what could already be pressed there (TappedPlace.h).
    static void passTime(float seconds);
    static void backKeyReleased();
    // While this node is in the scene, nobody outside of it hears a key.
    static void keepKeysIn(Node& node);

    // For scripts: whether a tap at this point would reach the node (or a part of it) before anything else
    // takes it.
    static bool reaches(const Node& node, Vec2 world);
    // The node that keeps such a tap from all that lies below; null when the tap goes through.
    static const Node* takerAt(Vec2 world);
    // The panel or alert that holds the node: the nearest that takes every touch. Null on the open island.
    static const Node* windowAround(const Node& node);

private:
    // Where a finger is taken to land: on the nearest button when it hits nothing exactly.
    static Vec2 aimed(Vec2 world);
    // All that a finger which lands in one of these places would press.
    static std::set<Node*> reachableFrom(const std::vector<Vec2>& places);
    // Whether something above this node, and no part of it, takes a touch there; who declined it once doesn't count.
    static bool isCovered(const Node& claimer, Vec2 world,
                          const std::vector<std::weak_ptr<ListenerOfTouches>>& declined);
    // Without a point (keys) clips hold nothing back.
    template <class Visit>
    static void walkFromTop(Node& node, const Vec2* world, const Visit& visit);
    // Visits what would hear of a tap, down to the one that takes it.
    template <class Visit>
    static void walkHeard(Vec2 world, const Visit& visit);
};

}  // namespace engine
