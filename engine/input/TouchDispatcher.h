// Delivers touches and keys to the listeners of the running scene, topmost first (reverse drawing order).
// Called by the platform, scripts and tests.
#pragma once

#include <memory>
#include <vector>

#include "engine/core/Geometry.h"

namespace engine {

class Node;
struct TapTarget;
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
    // Whether the tap that is being reported is the second one of a double tap on the same button. Buttons whose
    // second press undoes or confirms the first one ignore it, because players who always tap twice don't mean
    // that.
    static bool isRepeatedTap();
    // Whether the tap that is being reported presses something that has just appeared where the player was tapping,
    // so that he may not have seen it. Payments ignore it.
    static bool isSurprisingTap();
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
    struct Layer;
    using Layers = std::vector<Layer>;
    // Returns the running scene's listeners, topmost first, which is the reverse drawing order.
    static Layers listeningLayers();
    // Returns what a tap at this point presses.
    static TapTarget targetAt(const Layers& layers, Vec2 world);
    // Returns the point on the nearest button for a touch that just misses it, or else the point itself.
    static Vec2 aimed(const Layers& layers, Vec2 world);
    static bool reaches(const Layers& layers, const Node& node, Vec2 world);
    // Whether a node above this one, and not part of it, takes a touch at this point. Ignores
    // the `declined` listeners, which didn't claim the touch.
    static bool isCovered(const Node& claimer, Vec2 world,
                          const std::vector<std::weak_ptr<TouchListenerEntry>>& declined);
    // Visits the nodes that have listeners, in reverse drawing order.
    template <class Visit>
    static void walkFromTop(Node& node, const Visit& visit);
};

}  // namespace engine
