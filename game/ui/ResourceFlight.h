// Icons of a resource that leave one place one after another, curve to a target, spinning, and fade there; the node stands
// where they start and removes itself after the last. It only shows: the resource is granted before.
//
// The forms of it differ by their numbers and by how they name their target.
#pragma once

#include <string>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class ResourceFlight : public Node {
protected:
    static constexpr float launchGap = 0.05f, scatterSeconds = 0.5f, restSeconds = 0.2f, curveSeconds = 0.8f;

    struct Manner {
        float iconScale = 1;
        Vec2 bend;            // the most that a curve leans out, in points
        float scatter = 0;    // first the icons spread around their start as far as this
        bool isFelt = false;  // the phone ticks for each that arrives
    };
    bool init(std::string picture, int count, const Manner& manner);
    virtual Vec2 target() const = 0;  // in the node's space

private:
    void launch(float);

    std::string picture;
    Manner manner;
    int count = 0, launched = 0;
};
