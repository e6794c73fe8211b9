// Icons of a resource that fly one after another on curves to a target and fade there. The node is placed at
// their start and removes itself after the last one. Only an animation: grant the resource before.
//
// Derived classes differ in their parameters and in how they determine the target.
#pragma once

#include <string>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class ResourceFlight : public Node {
protected:
    static constexpr float launchGap = 0.05f, scatterSeconds = 0.5f, restSeconds = 0.2f, curveSeconds = 0.8f;

    struct Style {
        float iconScale = 1;
        Vec2 bend;              // maximum sideways deviation of a curve, in points
        float scatter = 0;      // how far the icons spread around the start before they fly
        bool vibrates = false;  // vibrates for each icon that arrives
    };
    bool init(std::string picture, int count, const Style& style);
    virtual Vec2 target() const = 0;  // position of the target, in the node's space

private:
    void launch(float);

    std::string picture;
    Style style;
    int count = 0, launched = 0;
};
