// A short burst of icons for a reward that was just revealed, towards a point in world coordinates. Start
// counting up the bar's amount after `flightDuration`.
#pragma once

#include "game/ui/Layout.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/ResourceFlight.h"

class ResourceClaimAnimation : public ResourceFlight {
public:
    static constexpr float flightDuration = 1;

    // `start` is in the parent's space.
    static ResourceClaimAnimation* create(int resource, int count, Vec2 start, Vec2 worldTarget) {
        return make<ResourceClaimAnimation>(resource, count, start, worldTarget);
    }
    bool init(int resource, int count, Vec2 start, Vec2 worldTarget) {
        setPosition(start);
        end = worldTarget;
        return ResourceFlight::init(ResourceChip::pictureOf(resource), count,
                                    {deviceScale(), scaled(50, 100)});
    }

private:
    Vec2 target() const override { return toNode(end); }
    Vec2 end;
};
