// What both pin games share: the world that runs six times faster than the clock, walls, coins and the way a pin slides
// out. Physics only shows what happens; winning and losing follow from the order of the pins.
#pragma once

#include "engine/physics/PhysicsShape.h"
#include "game/minigames/frame/Minigame.h"

class PinGame : public Minigame {
public:
    void update(float seconds) override;

protected:
    bool initPinGame(const std::string& className, const std::string& backgroundPicture);
    // Everything stands on the stage, in points of the design.
    void loadStage(Vec2 origin, float scale);

    Sprite* addPicture(const std::string& file, Vec2 place, float scale, int z);
    static void makeSolid(Node& node, PhysicsShape shape);
    Node* addSolid(PhysicsShape shape, Vec2 place = {});
    // A round thing that falls; its body is so much smaller than its picture.
    static void makeRoll(Sprite& thing, float inset, float density);
    void loadGold(int coins, Vec2 place);
    // The collider may be the pin itself.
    static void slideOut(Node& pin, Node& collider, Vec2 way, float seconds);

    WeakPtr<Node> stage;
};
