// The root of what is on screen. One scene runs at a time.
#pragma once

#include "engine/scene/Node.h"

namespace engine {

class PhysicsWorld;

class Scene : public Node {
public:
    Scene();
    static Scene* create();
    static Scene* createWithPhysics();  // a world whose automatic stepping is off
    PhysicsWorld* physicsWorld() const { return world.get(); }

    // The stage's side; everybody else calls Stage::runScene.
    void start();
    void stop();

protected:
    ~Scene() override;

private:
    std::unique_ptr<PhysicsWorld> world;
};

}  // namespace engine
