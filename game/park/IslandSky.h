// The sea around the islands and the sky above it. The sea moves with the map, and the horizon is north of
// all land. Water is drawn only where the ground doesn't cover it, because the island usually fills most of
// the screen.
#pragma once

#include <vector>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

// Added directly to the scene, so it uses window points.
class IslandSky : public Node {
public:
    static IslandSky* create(bool isDay) { return make<IslandSky>(isDay); }
    bool init(bool isDay);
    void setIsland(Node* map, std::vector<WeakPtr<Sprite>> pictures);
    void draw(Painter& painter, const Affine& toWorld, Color4B tint) override;

private:
    void drawSea(Painter& painter, const Affine& toWorld, float horizon) const;
    void drawSky(Painter& painter, const Affine& toWorld, float horizon) const;
    static bool isHiddenBy(const Sprite& ground, const Rect& world);

    RefPtr<Sprite> sky, sea;  // only used for their textures
    WeakPtr<Node> island;
    std::vector<WeakPtr<Sprite>> ground;
};
