// The base of both pin games: physics at six times normal speed, walls, coins and the animation of a pulled
// pin. Physics is only for display; the result depends on the order in which pins are pulled.
#pragma once

#include "engine/physics/PhysicsShape.h"
#include "game/minigames/frame/Minigame.h"

class PinGame : public Minigame {
public:
    void update(float seconds) override;

protected:
    bool initPinGame(const std::string& className, const std::string& backgroundPicture);
    // Adds `stage`, the parent of all objects. Positions on it are in design points.
    void loadStage(Vec2 origin, float scale);

    Sprite* addPicture(const std::string& file, Vec2 place, float scale, int z);
    static void makeSolid(Node& node, PhysicsShape shape);
    Node* addSolid(PhysicsShape shape, Vec2 place = {});
    // Makes a round object fall. `inset` is the distance of its body from the picture's edge.
    static void makeRoll(Sprite& thing, float inset, float density);
    void loadGold(int coins, Vec2 place);
    // Moves a pin and its collider by `way` and fades out the pin. `collider` may be the pin itself.
    static void slideOut(Node& pin, Node& collider, Vec2 way, float seconds);

    WeakPtr<Node> stage;
};
