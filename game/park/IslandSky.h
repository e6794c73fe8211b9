// The sea around the islands and the sky beyond it. The sea moves with the map, and the horizon lies north of all land.
// Water is drawn only where the ground lets it through: the island fills most of the screen most of the time.
#pragma once

#include <vector>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

// Stands in the scene as it is, so its points are the window's.
class IslandSky : public Node {
public:
    static IslandSky* create(bool isDay) { return make<IslandSky>(isDay); }
    bool init(bool isDay);
    void lieBehind(Node* map, std::vector<WeakPtr<Sprite>> pictures);
    void draw(Painter& painter, const Affine& toWorld, Color4B looks) override;

private:
    void drawSea(Painter& painter, const Affine& toWorld, float horizon) const;
    void drawSky(Painter& painter, const Affine& toWorld, float horizon) const;
    static bool isBehind(const Sprite& ground, const Rect& world);

    RefPtr<Sprite> sky, sea;  // for their pictures
    WeakPtr<Node> island;
    std::vector<WeakPtr<Sprite>> ground;
};
