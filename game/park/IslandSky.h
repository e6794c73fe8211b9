// The sky and sea behind the island. It stands still, and is drawn only where the ground lets it through: the island fills
// most of the screen most of the time.
#pragma once

#include <vector>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class IslandSky : public Sprite {
public:
    static IslandSky* create(std::string_view picture);
    void lieBehind(std::vector<WeakPtr<Sprite>> pictures) { ground = std::move(pictures); }
    void draw(Painter& painter, const Affine& toWorld, Color4B looks) override;

private:
    static bool isBehind(const Sprite& ground, const Rect& world);

    std::vector<WeakPtr<Sprite>> ground;
};
