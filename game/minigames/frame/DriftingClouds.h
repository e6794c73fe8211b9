// Clouds that move across a game's sky endlessly. `lift` moves them up, in points.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"
#include "game/app/Constants.h"

inline void addDriftingClouds(Node& sky,
                              const std::string& picture = imagesMinigameTowerMinigamePath + "cloud.png",
                              float lift = 0) {
    struct Way {
        float from, to;  // in widths of the sky, from its left edge
        float rise;      // points above the sky's middle
        float wait;      // seconds
    };
    constexpr Way ways[] = {{-0.5f, 1.2f, 150, 0}, {1.2f, -0.7f, 0, 5}, {1.2f, -0.7f, 350, 0}};
    constexpr float crossingSeconds = 40, roundSeconds = 45;
    for (const Way& way : ways) {
        const float width = sky.size().width, y = sky.middle().y + way.rise + lift;
        const Vec2 start{way.from * width, y};
        Sprite* cloud = sky.add(Sprite::create(picture), start, 1);
        cloud->setScale(0.8f);
        cloud->run(forever(sequence(delay(way.wait), moveTo(crossingSeconds, {way.to * width, y}),
                                    delay(roundSeconds - crossingSeconds - way.wait), moveTo(0, start))));
    }
}
