// The root node of everything on screen. One scene runs at a time.
#pragma once

#include "engine/scene/Node.h"

namespace engine {

class PhysicsWorld;

class Scene : public Node {
public:
    Scene();
    static Scene* create();
    static Scene* createWithPhysics();  // see PhysicsWorld::configure
    PhysicsWorld* physicsWorld() const { return world.get(); }

    // For the stage; all other code calls Stage::runScene.
    void start();
    void stop();

protected:
    ~Scene() override;

private:
    std::unique_ptr<PhysicsWorld> world;
};

}  // namespace engine
