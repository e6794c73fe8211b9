// A reward that flies to a bar in the same panel: the icons spread first, and the phone vibrates for each one
// that arrives. Start counting up the bar's amount after `flightDuration`.
#pragma once

#include "game/app/Constants.h"
#include "game/ui/Layout.h"
#include "game/ui/ResourceChip.h"
#include "game/ui/ResourceFlight.h"

class ResourceFlyAnimation : public ResourceFlight {
public:
    static constexpr float flightDuration = 1.7f;
    static constexpr float firstArrival = launchGap + scatterSeconds + restSeconds + curveSeconds;
    static constexpr int battlePassCoin = 5;

    // Both positions are in the parent's space.
    static ResourceFlyAnimation* create(int resource, int count, Vec2 from, Vec2 to) {
        return make<ResourceFlyAnimation>(resource, count, from, to);
    }
    bool init(int resource, int count, Vec2 from, Vec2 to) {
        setPosition(from);
        targetOffset = to - from;
        const bool isPassCoin = resource == battlePassCoin;
        return ResourceFlight::init(
            isPassCoin ? challengeRoyalPassPath + "r-royal-pass-coin.png" : ResourceChip::pictureOf(resource),
            count, {deviceScale(), scaled(50, 100), scaled(87), true});
    }

private:
    Vec2 target() const override { return targetOffset; }
    Vec2 targetOffset;
};
